import type { Signal } from '../core/Emitter';
import { CONTENT } from '../display/changes';
import { Visual } from '../display/Visual';
import type { Action } from './Action';
import type { Body, Piece } from './Body';

declare module '../core/Emitter' {
  interface Signals {
    /** An action was played through once; `data` is its name. */
    pass: Signal<string>;
    /** A playing action came to a frame that has a name. */
    cue: Signal<string>;
  }
}

/** What lies in a slot now: a piece, stretched from a square of one pixel by a, b, c, d, x, y. */
export class Slot {
  piece: Piece | null = null;
  alpha = 1;
  tint = 0xffffff;
  a = 0;
  b = 0;
  c = 0;
  d = 0;
  x = 0;
  y = 0;

  constructor(
    readonly bone: number,
    readonly glow: boolean,
  ) {}
}

const RADIANS = Math.PI / 180;
/** Frames are added up in parts: this much may be missing at the last. */
const SLACK = 1e-3;

/** The skeletons on the stage that play. */
export const playing = new Set<Skeleton>();

/** A body of bones and pictures that moves while it is on the stage. It stands on its x and y; no touch hits it. */
export class Skeleton extends Visual {
  /** How fast it plays; 1 is as drawn. */
  speed = 1;
  private action: Action | null = null;
  private running = false;
  private ended = true;
  private times = 0;
  private passesLeft = 0;
  private frame = 0;
  private nextCue = 0;
  /** Counts what it was told to do, so that a step sees when a listener told it something else. */
  private orders = 0;
  private posed = false;
  private readonly local: Float32Array;
  private readonly world: Float32Array;
  private readonly slots: readonly Slot[];
  private readonly sorted: Slot[];

  constructor(readonly $body: Body) {
    super();
    this.touchable = false;
    this.local = new Float32Array($body.standing.length);
    this.world = new Float32Array($body.parents.length * 6);
    this.slots = $body.glows.map((glow, i) => new Slot($body.slotBones[i]! * 6, glow));
    this.sorted = [...this.slots];
  }

  /** The name that it was made by. */
  get bodyName(): string {
    return this.$body.name;
  }

  /** Width and height of the body as it stands, before any scale. */
  get bodyWidth(): number {
    return this.$body.width;
  }
  get bodyHeight(): number {
    return this.$body.height;
  }

  /** The names of all it can do. */
  get actions(): string[] {
    return [...this.$body.actions.keys()];
  }

  get playing(): boolean {
    return this.running;
  }

  /** How many milliseconds an action takes as it is played now. */
  lengthOf(action: string): number {
    return ((this.$body.actions.get(action)?.frames ?? 0) * 1000) / (this.$body.rate * this.speed);
  }

  /** What it costs to move and to draw. */
  get load(): { bones: number; slots: number; triangles: number } {
    const slots = this.slots.length;
    return { bones: this.$body.bones.length, slots, triangles: slots * 2 };
  }

  /** Plays an action from its start that many times, 0 for ever. Does nothing when there is no such action. */
  play(action: string, times = 0): void {
    if (!this.begin(action, 0)) return;
    this.times = times;
    this.passesLeft = times;
    this.ended = false;
    this.run(true);
  }

  /** Ends the action; the body stays as it is. */
  halt(): void {
    this.ended = true;
    this.run(false);
  }

  /** Holds the action until `go`. */
  hold(): void {
    this.run(false);
  }

  /** Goes on with the action that was held, or plays the last one anew when it had ended. */
  go(): void {
    if (this.running || !this.action) return;
    if (this.ended) this.play(this.action.name, this.times);
    else this.run(true);
  }

  /** Shows an action as it is at that time, and stands still. */
  showAt(action: string, seconds = 0): void {
    if (!this.begin(action, seconds * this.$body.rate)) return;
    this.ended = true;
    this.run(false);
  }

  /** Ends it for good. */
  dispose(): void {
    this.halt();
    this.removeSelf();
    this.offAll();
  }

  $step(seconds: number) {
    const action = this.action;
    if (!this.running || !action) return;
    const { orders } = this;
    const { cues, frames } = action;
    let frame = this.frame + Math.max(0, seconds * this.$body.rate * this.speed);
    this.$mark(CONTENT);
    for (;;) {
      const until = Math.min(frame, frames) + SLACK;
      while (this.nextCue < cues.length && cues[this.nextCue]!.frame <= until) {
        const cue = cues[this.nextCue++]!;
        this.turnTo(cue.frame);
        this.raise('cue', cue.name);
        if (orders !== this.orders) return;
      }
      if (frame + SLACK < frames) break;
      if (!frames || (this.times && --this.passesLeft <= 0)) {
        this.turnTo(frames);
        this.ended = true;
        this.running = false;
        playing.delete(this);
        this.raise('pass', action.name);
        return;
      }
      frame = Math.max(0, frame - frames);
      this.turnTo(0);
      this.nextCue = 0;
      this.raise('pass', action.name);
      if (orders !== this.orders) return;
    }
    this.turnTo(frame);
  }

  /** What to draw, back to front. */
  get $slots(): readonly Slot[] {
    if (!this.posed) this.pose();
    return this.sorted;
  }

  /** Where a bone is now: a, b, c, d, x, y. */
  $bone(name: string): readonly number[] {
    if (!this.posed) this.pose();
    const at = this.$body.bones.indexOf(name) * 6;
    return at < 0 ? [] : [...this.world.subarray(at, at + 6)];
  }

  override $hit(): boolean {
    return false;
  }

  protected override enteredStage() {
    for (const page of this.$body.pages) page.image.shown++;
    if (this.running) playing.add(this);
  }

  protected override leftStage() {
    for (const page of this.$body.pages) page.image.shown--;
    playing.delete(this);
  }

  private begin(name: string, frame: number): boolean {
    const action = this.$body.actions.get(name);
    if (!action) return false;
    this.action = action;
    this.turnTo(Math.min(frame, action.frames));
    this.nextCue = 0;
    this.$mark(CONTENT);
    return true;
  }

  private turnTo(frame: number) {
    this.frame = frame;
    this.posed = false;
  }

  private run(on: boolean) {
    this.orders++;
    this.running = on;
    if (on && this.stage) playing.add(this);
    else playing.delete(this);
  }

  private pose() {
    this.posed = true;
    const { action, frame, local, $body: body } = this;
    local.set(body.standing);
    if (action) {
      for (const track of action.bones) {
        if (track.factor) local[track.at]! *= track.valueAt(frame);
        else local[track.at]! += track.valueAt(frame);
      }
    }
    this.placeBones();
    this.fillSlots(action);
    this.placeSlots();
  }

  private placeBones() {
    const { local, world } = this;
    const { parents } = this.$body;
    for (let i = 0, n = parents.length; i < n; i++) {
      const l = i * 5;
      const w = i * 6;
      const x = local[l]!;
      const y = local[l + 1]!;
      const angle = local[l + 2]! * RADIANS;
      const cos = Math.cos(angle);
      const sin = Math.sin(angle);
      const a = cos * local[l + 3]!;
      const b = sin * local[l + 3]!;
      const c = -sin * local[l + 4]!;
      const d = cos * local[l + 4]!;
      const p = parents[i]! * 6;
      if (p < 0) {
        world[w] = a;
        world[w + 1] = b;
        world[w + 2] = c;
        world[w + 3] = d;
        world[w + 4] = x;
        world[w + 5] = y;
        continue;
      }
      const pa = world[p]!;
      const pb = world[p + 1]!;
      const pc = world[p + 2]!;
      const pd = world[p + 3]!;
      world[w] = pa * a + pc * b;
      world[w + 1] = pb * a + pd * b;
      world[w + 2] = pa * c + pc * d;
      world[w + 3] = pb * c + pd * d;
      world[w + 4] = pa * x + pc * y + world[p + 4]!;
      world[w + 5] = pb * x + pd * y + world[p + 5]!;
    }
  }

  private fillSlots(action: Action | null) {
    const { slots, sorted, frame, $body: body } = this;
    for (let i = 0; i < slots.length; i++) {
      const slot = slots[i]!;
      slot.piece = body.pieces[i]![body.slotShows[i]!] ?? null;
      slot.alpha = body.slotAlphas[i]!;
      slot.tint = 0xffffff;
      sorted[i] = slot;
    }
    if (!action) return;
    for (const track of action.shows) slots[track.at]!.piece = body.pieces[track.at]![track.valueAt(frame)] ?? null;
    for (const track of action.alphas) slots[track.at]!.alpha = track.valueAt(frame);
    for (const track of action.tints) slots[track.at]!.tint = track.colourAt(frame);
    for (const order of action.order) {
      if (order.frame <= frame) order.slots.forEach((slot, i) => (sorted[i] = slots[slot]!));
    }
  }

  private placeSlots() {
    const { slots, world } = this;
    for (const slot of slots) {
      if (!slot.piece) continue;
      const m = slot.piece.matrix;
      const w = slot.bone;
      const a = world[w]!;
      const b = world[w + 1]!;
      const c = world[w + 2]!;
      const d = world[w + 3]!;
      slot.a = a * m[0]! + c * m[1]!;
      slot.b = b * m[0]! + d * m[1]!;
      slot.c = a * m[2]! + c * m[3]!;
      slot.d = b * m[2]! + d * m[3]!;
      slot.x = a * m[4]! + c * m[5]! + world[w + 4]!;
      slot.y = b * m[4]! + d * m[5]! + world[w + 5]!;
    }
  }
}
