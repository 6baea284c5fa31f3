import { frames, type List, Tween } from '../../engine';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { apartOf, landInTurn } from '../kit/arriveNow';
import type { PropItemInfo } from '../../records/PropItemInfo';

/** Lets the rewards of a list land one after another, each in sight. */
export class GiftBagEffect4List {
  /** While this is false it waits before the next one. */
  running = false;
  private rewards: readonly PropItemInfo[] = [];
  private shown = 0;
  private due = 0;

  constructor(
    private readonly list: List<PropItemInfo>,
    /** Called when one is there. */
    private readonly onOne: (reward: PropItemInfo) => void = () => {},
    /** Called when all are there. */
    private readonly onAll: () => void = () => {},
  ) {
    list.parent?.on('down', () => Tween.stop(list));
  }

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
    this.due = frames.now;
    this.landDue();
  }

  /** The player has seen enough: all are there. */
  finish(): void {
    this.endPlayEffect();
    this.runActionCallBack();
  }

  /** Shows all at once. */
  endPlayEffect(): void {
    this.stop();
    this.shown = this.rewards.length;
    this.list.rows.replaceAll(this.rewards);
  }

  /** What follows when all are there: it goes back to the best ones. */
  runActionCallBack(): void {
    this.running = false;
    if (this.end > 0) Tween.of(this.list).wait(600).to({ scrollY: 0 }, 500, 'sineInOut');
    this.onAll();
  }

  stop(): void {
    this.running = false;
    TimerMgr.ins().removeAll(this);
  }

  /** One at a time; on a slow device all whose time has come. */
  private landDue() {
    const step = apartOf(this.rewards.length);
    while (this.running && this.isPlaying && this.due <= frames.now) {
      this.due += step;
      this.land();
    }
    if (!this.running) return;
    if (this.isPlaying) TimerMgr.ins().delayTimer(step, this.landDue, this);
    else this.runActionCallBack();
  }

  private land() {
    const { list } = this;
    const reward = this.rewards[this.shown++]!;
    list.rows.insert(reward);
    list.settle();
    const row = list.rowAt(list.rows.length - 1);
    if (row) landInTurn([row]);
    this.follow();
    this.onOne(reward);
  }

  /** How far the list can scroll. */
  private get end() {
    return this.list.contentHeight - (this.list.parent?.height ?? 0);
  }

  /** The one that lands can be seen. */
  private follow() {
    const { list, end } = this;
    if (end <= list.scrollY) return;
    Tween.stop(list);
    Tween.of(list).to({ scrollY: end }, 160, 'sineOut');
  }
}
