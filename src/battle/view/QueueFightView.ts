import type { Group } from '../../engine';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { FightCtrl } from '../flow/FightCtrl';
import type { Battle } from '../sim/Battle';
import type { StartRecord } from '../sim/data/StartRecord';
import { WON } from '../sim/fightTypes';
import { FightView } from './FightView';

/** So long the winners stand before the next battle is announced. */
const REST = 1000;

/** Battles that begin together: each one that is won leads straight into the next. */
export class QueueFightView extends FightView {
  static override readonly fightType: number | undefined = 0;
  /** The place of the battle that is fought. */
  protected _curRound = 0;
  /** Those that follow, made with the first one: who grows meanwhile does so for later battles. */
  private coming: Battle[] = [];
  /** The next one is being loaded, or announced. */
  private next: Battle | undefined;

  constructor(parent: Group | null, protected _dataQueue: readonly StartRecord[]) {
    super(parent, _dataQueue[0]!);
  }

  protected override setFightData(): void {
    super.setFightData();
    this.makeComing();
  }

  private makeComing() {
    this.coming = this._dataQueue.slice(1).map((start) => this.makeBattle(start, this.displayOf(start)));
  }

  /** The ids of all its battles, in their order. */
  getFids(): string[] {
    return this._dataQueue.map(({ fid = '' }) => fid);
  }

  protected override displayOf(start: StartRecord) {
    return FightCtrl.ins().getDisplayOf(start, this._dataQueue[0]!.battle_type);
  }

  /** Is the next one still to begin? */
  protected get isBetween(): boolean {
    return !!this.next;
  }

  protected override get round(): number {
    return this._curRound + 1;
  }

  /** The number comes before the fighters: they begin as soon as they stand. */
  protected override onEntranceComplete(): void {
    if (this._curRound) this.onStartEffComplete();
    else super.onEntranceComplete();
  }

  protected override onFightResult(): void {
    if (!this.setNextRound()) super.onFightResult();
  }

  /** Goes on to the next battle; false where there is none, or this one is lost. */
  protected setNextRound(): boolean {
    const next = this.coming[this._curRound];
    if (this.fightResult?.result !== WON || !next) return false;
    this._curRound++;
    this.next = next;
    void this.art.preload(next);
    TimerMgr.ins().delayTimer(REST, this.dealNextFight, this);
    return true;
  }

  private dealNextFight() {
    this.announce(() => this.beginNext());
  }

  private beginNext() {
    const { next } = this;
    if (!next) return;
    this.next = undefined;
    TimerMgr.ins().removeAll(this);
    this.endStart();
    this.nextFightStart(this._dataQueue[this._curRound]!, next);
  }

  /** Other battles take the place of those that were fought. */
  protected beginQueue(starts: readonly StartRecord[]): void {
    this._dataQueue = starts;
    this._curRound = 0;
    this.next = undefined;
    this.nextFightCleanRecord();
    this.nextFightStart(starts[0]!);
    this.makeComing();
  }

  /** Between two battles it is the next one that the player wants to skip. */
  override skipFight(): void {
    this.beginNext();
    super.skipFight();
  }

  override close(...args: unknown[]): void {
    TimerMgr.ins().removeAll(this);
    this.next = undefined;
    super.close(...args);
  }
}
