import { assets, Clip, type ClipData, Group, type ImageTexture, type Texture } from '../../engine';
import { TimerMgr } from '../event/TimerMgr';

/** Plays the pictures of a sheet one after the other. Its two files have one path, and end in ".json" and ".png". */
export class MovieClip extends Group {
  /** Multiplies the speed that the file gives. */
  rate = 1;
  /** Does it leave its parent when it has played? */
  autoRemove = true;
  /** Did it play to its end? */
  $isPlayComplete = false;
  protected readonly reel = this.add(new Clip());
  protected source = '';
  private jsonData: ClipData | null = null;
  private startFrame: number | string = 1;
  private playCount = 1;
  private isPlay = true;

  constructor(private onComplete: (() => void) | null = null) {
    super();
  }

  /** Do touches on it reach nothing below it? */
  get useHitTest() {
    return this.reel.touchable;
  }
  set useHitTest(on: boolean) {
    this.reel.touchable = on;
  }

  get frameRate(): number {
    return Math.trunc((this.jsonData?.rate ?? 0) * this.rate);
  }

  setOnComplete(fn: (() => void) | null): this {
    this.onComplete = fn;
    return this;
  }

  /** Plays a file from a frame or a label on, so many times, below 0 for ever; with `play` off it shows the frame. */
  playFile(path: string, count = 1, startFrame: number | string = 1, play = true): void {
    this.startFrame = startFrame;
    this.playCount = count || 1;
    this.isPlay = play;
    this.$isPlayComplete = false;
    TimerMgr.ins().remove(this.complete, this);
    if (path === this.source && this.reel.image?.alive !== false) this.tryPlay();
    else {
      this.empty();
      this.source = path;
      if (path) void this.bring();
    }
  }

  /** Forgets what it plays and whom it tells. */
  override clear(): this {
    TimerMgr.ins().remove(this.complete, this);
    this.empty();
    this.onComplete = null;
    this.$isPlayComplete = false;
    return this;
  }

  /** Changes the sheet. */
  setTexture(texture: Texture | null): void {
    this.reel.image = texture;
  }

  /** The sheet may have been cleaned away while it was not shown. */
  protected override enteredStage(): void {
    if (this.reel.image?.alive === false && !this.$isPlayComplete) void this.bringSheet();
  }

  private empty() {
    this.source = '';
    this.jsonData = null;
    this.reel.setData(null);
  }

  private async bring() {
    const { source } = this;
    const data = await assets.fetch(`${source}.json`, 'json').catch(() => null);
    if (!data || source !== this.source || this.jsonData) return;
    this.jsonData = data as ClipData;
    this.reel.setData(this.jsonData);
    this.tryPlay();
    await this.bringSheet();
  }

  private async bringSheet() {
    const { source } = this;
    const sheet: ImageTexture | null = await assets.fetch(`${source}.png`, 'image').catch(() => null);
    if (!sheet || source !== this.source) return;
    this.setTexture(sheet);
    if (!this.$isPlayComplete) this.tryPlay();
  }

  private tryPlay() {
    const { reel, startFrame, playCount, frameRate } = this;
    if (!this.jsonData) return;
    reel.rate = frameRate;
    if (!this.isPlay) return reel.show(startFrame);
    reel.play(startFrame, Math.max(0, playCount));
    if (playCount < 0) return;
    const lasts = (1000 * reel.passFrom(startFrame) * playCount) / frameRate;
    if (lasts > 0) TimerMgr.ins().delayTimer(lasts, this.complete, this, null, null, true);
    else this.complete();
  }

  private complete() {
    this.$isPlayComplete = true;
    if (this.stage) this.onComplete?.();
    if (this.autoRemove) this.removeSelf();
  }
}
