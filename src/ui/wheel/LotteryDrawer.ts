import { clamp, type Fits, frames, stage, type Touch, type Visual } from '../../engine';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { BaseView } from '../../framework/view/BaseView';

/** Longer steps would jump over cells. */
const STEP = 1 / 60;
const REST = 600;

/** A cell of a wheel. */
export interface WheelCell {
  setItemSelect(on: boolean): void;
}

/**
 * A wheel of prizes: it turns, slows down and stops on the prize that the server has drawn. A tap anywhere takes it
 * there at once. Those that derive from it bring the skin with an optional pointer `grpArrow`, and fill `itemList`.
 */
export class LotteryDrawer<S extends Fits<S> = any> extends BaseView<S> {
  /** The cells, and what lights each up, in their order round the wheel. */
  itemList: readonly WheelCell[] = [];
  selectList: readonly Visual[] = [];

  itemCount = 8;
  /** Full turns before the prize. */
  loopRun = 4;
  /** Speeds, in cells a second: at the start, the lowest and the highest. */
  vDefault = 60;
  minv = 8;
  maxv = 90;
  /** How it gains speed, in cells a second squared, for each equal share of the way. */
  aConfig: readonly number[] = [0, 0, 0, -240];
  /** Where cell 0 lies for the pointer, in degrees. */
  offect = 0;
  /** From the stop to the result, in milliseconds. */
  delayShowResult = 700;
  /** Does the light on the prize go out after the result? */
  clearRewardIndex = true;
  /** Does a light wander round while nobody draws, and how many cells a second? */
  playPolling = true;
  pollingSpeed = 2;

  isPlaying = false;
  isInFreshing = false;
  canPlayPolling = true;
  /** The cell that was drawn, and the one that is lit. */
  selectIndex = 0;
  preSelectIndex = 0;
  freshingIndex = 0;
  /** How many cells it has to travel, and has travelled. */
  s_total = 0;
  s_now = 0;
  v0 = 0;
  a = 0;
  onGetWardFunc: (() => void) | null = null;

  /** Called when the result is to be shown. */
  setGetWardFunc(call: (() => void) | null): void {
    this.onGetWardFunc = call;
  }

  showGetAward(): void {
    this.onGetWardFunc?.();
  }

  /** Turns to the cell that was drawn. */
  playLotteryResult({ index }: { index: number }): void {
    this.selectIndex = index;
    this.updateRemainCount();
    this.updateSelect(index);
    this.resetLotteryEffectParams();
  }

  /** Ends the turn; `snap` takes it to the prize at once. */
  lotteryFinish(arg?: unknown, snap = false): void {
    if (!this.isPlaying) return;
    this.isPlaying = false;
    if (snap) {
      this.updateSelect(this.preSelectIndex, this.selectIndex);
      this.preSelectIndex = this.selectIndex;
      this.turnArrow(this.selectIndex);
    }
    if (this.delayShowResult > 0) frames.after(this.delayShowResult, () => this.onLotteryFinishHandler(arg));
    else this.onLotteryFinishHandler(arg);
  }

  /** Plays the effect of each cell after the other, then calls. */
  playRefreshEffects(done?: () => void): void {
    this.isInFreshing = true;
    this.freshingIndex = 0;
    const next = () => {
      if (this.freshingIndex < this.itemCount) {
        this.runRefreshEffects(this.freshingIndex, () => {
          this.freshingIndex++;
          next();
        });
        return;
      }
      this.isInFreshing = false;
      done?.();
    };
    next();
  }

  start(): void {
    frames.every(this.onFrame, this);
    this.showArrow(true);
  }

  stop(): void {
    frames.drop(this.onFrame, this);
    this.showArrow(false);
  }

  // For those that derive from it.

  /** A turn begins. */
  updateRemainCount(): void {}

  /** The cells are to be shown: on entering the stage, and after each result. */
  updateLotteryItems(): void {}

  reset(): void {}

  /** Plays the effect of a cell, and calls `done` after it. */
  runRefreshEffects(_index: number, _done: () => void): void {}

  onTouchLottery(): void {}

  protected onLotteryFinishHandler(_arg?: unknown): void {
    frames.after(REST, () => (this.canPlayPolling = !this.isPlaying));
    this.showGetAward();
    this.updateLotteryItems();
    if (this.clearRewardIndex) TimerMgr.ins().setDelayFrame(3, this.onClearRewardIndex, this, []);
  }

  protected override enteredStage(): void {
    super.enteredStage();
    stage.on('tap', this.onTouchStage, this, { early: true, priority: 1 });
    this.updateLotteryItems();
    this.start();
  }

  protected override leftStage(): void {
    super.leftStage();
    stage.off('tap', this.onTouchStage, this);
    this.stop();
  }

  /** Moves the light from a cell to another one, or only puts it out. */
  protected updateSelect(from: number, to?: number, cellsOnly = false): void {
    const { selectList, itemList } = this;
    const light = (index: number, on: boolean) => {
      if (!cellsOnly && selectList[index]) selectList[index].visible = on;
      itemList[index]?.setItemSelect(on);
    };
    light(from, false);
    if (to !== undefined) light(to, true);
  }

  private resetLotteryEffectParams() {
    this.a = this.aConfig[0] ?? 0;
    this.v0 = this.vDefault;
    this.s_total = this.itemCount * this.loopRun + this.selectIndex;
    this.s_now = 0;
    this.isPlaying = true;
    this.canPlayPolling = false;
  }

  private onFrame(ms: number) {
    if (!this.isPlaying) return this.onPollingTick(ms / 1000);
    for (let rest = ms / 1000; rest > 0 && this.isPlaying; rest -= STEP) this.onTick(Math.min(rest, STEP));
  }

  private onPollingTick(seconds: number) {
    if (!this.playPolling || this.isInFreshing || !this.canPlayPolling) return;
    this.s_now += this.pollingSpeed * seconds;
    this.lightUp(true);
  }

  private onTick(seconds: number) {
    const { a, s_total: end, aConfig } = this;
    this.v0 = clamp(this.v0 + a * seconds, this.minv, this.maxv);
    const way = this.v0 * seconds + (a * seconds * seconds) / 2;
    if (way > 0.000001) this.s_now = Math.min(end, this.s_now + way);
    this.turnArrow(this.s_now);
    const isNext = this.lightUp();
    if (this.s_now >= end) this.lotteryFinish(true);
    else if (isNext) this.a = aConfig[Math.floor((this.s_now * aConfig.length) / end)] ?? 0;
  }

  /** Lights the cell that it has come to. False when that is lit already. */
  private lightUp(cellsOnly = false) {
    const at = Math.floor(this.s_now) % this.itemCount;
    if (at === this.preSelectIndex) return false;
    this.updateSelect(this.preSelectIndex, at, cellsOnly);
    this.preSelectIndex = at;
    return true;
  }

  private onTouchStage(touch: Touch) {
    if (!this.isPlaying) return;
    touch.stopNow();
    this.lotteryFinish(undefined, true);
  }

  private onClearRewardIndex() {
    if (!this.isPlaying) this.updateSelect(this.selectIndex);
  }

  private turnArrow(cells: number) {
    const arrow = this.part<Visual>('grpArrow');
    if (arrow) arrow.rotation = (cells / this.itemCount) * 360 + this.offect;
  }

  private showArrow(on: boolean) {
    const arrow = this.part<Visual>('grpArrow');
    if (arrow) arrow.visible = on;
  }
}
