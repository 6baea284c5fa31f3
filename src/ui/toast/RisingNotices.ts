/*
 * Queues items and shows each in a pooled view. `add` starts `next` unless a pause runs; `next`
 * then repeats by timer until nothing waits, while the tweens lead each view through `settle` to
 * `end`, which gives it back.
 */
import { Tween, type Visual } from '../../engine';
import { ObjectPool } from '../../framework/event/ObjectPool';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { StageUtils } from '../../framework/view/StageUtils';

interface Notice<T> extends Visual {
  /** Answers itself as it is to begin with that item. */
  reset(item: T): this;
}

const POP = 160;
const RISE = 1200;
const FADE = 800;

/** Notices of one kind: they begin some time apart, rise, and fade. One that has risen ends the one before. */
export class RisingNotices<T> {
  private readonly waiting: T[] = [];
  private isPaused = false;
  private stays: Notice<T> | null = null;

  constructor(
    private readonly apart: number,
    private readonly way: number,
    private readonly view: new () => Notice<T>,
  ) {}

  add(item: T): void {
    this.waiting.push(item);
    if (!this.isPaused) this.next();
  }

  /**
   * A lone item is followed by a pause too: the timer then finds nothing waiting and lets the next
   * `add` begin at once.
   */
  private next() {
    this.isPaused = this.waiting.length > 0;
    if (!this.isPaused) return;
    TimerMgr.ins().delayTimer(this.apart, this.next, this);
    this.show(ObjectPool.pop(this.view).reset(this.waiting.shift()!));
  }

  private show(notice: Notice<T>) {
    StageUtils.ins().addToStage(notice);
    Tween.of(notice).set({ scale: 0.8 }).to({ scale: 1 }, POP, 'backOut');
    Tween.of(notice)
      .to({ offsetY: -this.way }, RISE, 'quintOut')
      .call(() => this.settle(notice))
      .to({ alpha: 0 }, FADE, 'quintIn')
      .call(() => this.end(notice));
  }

  private settle(notice: Notice<T>) {
    // This must come before the assignment, since `end` clears `stays`.
    if (this.stays) this.end(this.stays);
    this.stays = notice;
  }

  private end(notice: Notice<T>) {
    // A notice ended early still has its fade ahead, whose last call would put it into the pool a
    // second time.
    Tween.stop(notice);
    notice.removeSelf();
    ObjectPool.push(notice);
    this.stays = null;
  }
}
