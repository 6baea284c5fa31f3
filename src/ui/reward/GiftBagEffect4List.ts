import { type List, Tween } from '../../engine';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { landInTurn } from '../kit/arriveNow';
import type { PropItemInfo } from '../records/PropItemInfo';

/** Between two rewards, and for all of them together. */
const STEP = 110;
const LONGEST = 1800;

/** Lets the rewards of a list land one after another, each in sight. */
export class GiftBagEffect4List {
  /** While this is false it waits before the next one. */
  running = false;
  private rewards: readonly PropItemInfo[] = [];
  private shown = 0;

  constructor(
    private readonly list: List<PropItemInfo>,
    /** Called when one is there. */
    private readonly onOne: (reward: PropItemInfo) => void = () => {},
    /** Called when all are there. */
    private readonly onAll: () => void = () => {},
  ) {}

  /** Are there some that still have to land? */
  get isPlaying(): boolean {
    return this.shown < this.rewards.length;
  }

  updateSource(rewards: readonly PropItemInfo[]): void {
    this.rewards = rewards;
    this.shown = 0;
    this.list.rows.items = [];
    this.running = true;
    this.runNextEffect();
  }

  /** Goes on with the next one. */
  runNextEffect(): void {
    const { list, rewards } = this;
    if (!this.running || !this.isPlaying) return;
    const reward = rewards[this.shown++]!;
    list.rows.insert(reward);
    list.settle();
    const row = list.rowAt(list.rows.length - 1);
    if (row) landInTurn([row]);
    this.follow();
    this.onOne(reward);
    if (!this.isPlaying) this.runActionCallBack();
    else if (this.running) TimerMgr.ins().delayTimer(Math.min(STEP, LONGEST / rewards.length), this.runNextEffect, this);
  }

  /** Shows all at once. */
  endPlayEffect(): void {
    this.stop();
    this.shown = this.rewards.length;
    this.list.rows.replaceAll(this.rewards);
  }

  /** What follows when all are there. */
  runActionCallBack(): void {
    this.running = false;
    this.onAll();
  }

  stop(): void {
    this.running = false;
    TimerMgr.ins().removeAll(this);
  }

  /** The one that lands can be seen. */
  private follow() {
    const { list } = this;
    const end = list.contentHeight - (list.parent?.height ?? 0);
    if (end <= list.scrollY) return;
    Tween.stop(list);
    Tween.of(list).to({ scrollY: end }, 160, 'sineOut');
  }
}
