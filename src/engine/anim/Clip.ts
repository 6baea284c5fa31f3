import { frames as frameClock } from '../core/FrameClock';
import { CONTENT } from '../display/changes';
import type { Area } from '../display/geometry';
import type { Texture } from '../display/Picture';
import { Visual } from '../display/Visual';

/** The frames of a clip, as its file holds them. */
export interface ClipData {
  /** Frames a second. */
  rate: number;
  /** The field that all frames lie in. */
  width: number;
  height: number;
  /** Dots of the sheet for each pixel; 1 unless given. */
  density?: number;
  /** Where the pictures lie on the sheet. */
  pictures: { readonly [name: string]: readonly [x: number, y: number, width: number, height: number] };
  frames: readonly (readonly [picture: string, x: number, y: number])[];
  /** The first frame of each named part, counted from 1. A part goes on to where the next begins. */
  labels: { readonly [name: string]: number };
}

/** Shows pictures of one sheet one after the other. It plays while it is on the stage. */
export class Clip extends Visual {
  /** Frames a second. */
  rate = 0;
  private data: ClipData | null = null;
  private sheet: Texture | null = null;
  private running = false;
  private first = 1;
  private pass = 1;
  private times = 0;
  private passed = 0;
  private current = 1;

  /** Gives it its frames, and their sheet where it is in already. Nothing plays yet. */
  setData(data: ClipData | null, image: Texture | null = null): void {
    this.run(false);
    this.data = data;
    this.rate = data?.rate ?? 0;
    this.current = 1;
    this.image = image;
    this.$mark(CONTENT);
    this.$askMeasure();
  }

  /** The sheet; it may come while the clip plays. */
  get image() {
    return this.sheet;
  }
  set image(value: Texture | null) {
    if (this.sheet === value) return;
    if (this.$entered) {
      if (this.sheet) this.sheet.shown--;
      if (value) value.shown++;
    }
    this.sheet = value;
    this.$mark(CONTENT);
  }

  /** How many frames there are. */
  get count(): number {
    return this.data?.frames.length ?? 0;
  }

  get labels(): string[] {
    return Object.keys(this.data?.labels ?? {});
  }

  /** The frame that shows, counted from 1. */
  get frame(): number {
    return this.current;
  }

  get playing(): boolean {
    return this.running;
  }

  /** How many frames one pass from there has: those of the label, or all from that frame on. */
  passFrom(from: number | string): number {
    const first = this.find(from);
    return first ? this.endOf(from) - first + 1 : 0;
  }

  /** Plays from a frame or a label that many times, 0 for ever; each pass begins there again. */
  play(from: number | string = 1, times = 0): void {
    const first = this.find(from);
    if (!first) return;
    this.first = first;
    this.pass = this.passFrom(from);
    this.times = times;
    this.passed = 0;
    this.turnTo(first);
    this.run(true);
  }

  /** Shows a frame, or the first of a label, and stays there. */
  show(frame: number | string): void {
    const found = this.find(frame);
    if (!found) return;
    this.run(false);
    this.turnTo(found);
  }

  /** Stays at the frame that shows. */
  halt(): void {
    this.run(false);
  }

  /** Where the picture of the frame lies on the sheet. */
  get $part(): Area | null {
    const frame = this.data?.frames[this.current - 1];
    const area = frame && this.data?.pictures[frame[0]];
    return area ? { x: area[0], y: area[1], width: area[2], height: area[3] } : null;
  }

  /** Where it shows. */
  get $box(): Area | null {
    const frame = this.data?.frames[this.current - 1];
    const part = this.$part;
    if (!frame || !part) return null;
    const density = this.data!.density ?? 1;
    return { x: frame[1], y: frame[2], width: part.width / density, height: part.height / density };
  }

  /** Only where the picture of the frame lies. */
  override $hit(x: number, y: number): boolean {
    const box = this.$box;
    return !!box && x >= box.x && y >= box.y && x < box.x + box.width && y < box.y + box.height;
  }

  override $measure() {
    this.$measuredWidth = this.data?.width ?? 0;
    this.$measuredHeight = this.data?.height ?? 0;
  }

  protected override enteredStage() {
    if (this.sheet) this.sheet.shown++;
    if (this.running) frameClock.every(this.step, this);
  }

  protected override leftStage() {
    if (this.sheet) this.sheet.shown--;
    frameClock.drop(this.step, this);
  }

  private find(from: number | string): number {
    const frame = typeof from === 'number' ? from : (this.data?.labels[from] ?? 0);
    return frame >= 1 && frame <= this.count ? Math.floor(frame) : 0;
  }

  private endOf(from: number | string): number {
    if (typeof from === 'number') return this.count;
    const first = this.find(from);
    return Math.min(this.count, ...Object.values(this.data!.labels).flatMap((next) => (next > first ? [next - 1] : [])));
  }

  private run(on: boolean) {
    this.running = on;
    if (on && this.stage) frameClock.every(this.step, this);
    else frameClock.drop(this.step, this);
  }

  private step(ms: number) {
    this.passed += (ms * this.rate) / 1000;
    const frame = Math.floor(this.passed + 1e-6);
    if (this.times && frame >= this.pass * this.times) {
      this.run(false);
      this.turnTo(this.first + this.pass - 1);
    } else {
      this.turnTo(this.first + (frame % this.pass));
    }
  }

  private turnTo(frame: number) {
    if (this.current === frame) return;
    this.current = frame;
    this.$mark(CONTENT);
  }
}
