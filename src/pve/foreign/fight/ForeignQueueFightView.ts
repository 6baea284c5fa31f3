import type { Replay } from '../../../battle/flow/Mode';
import { QueueRecordView } from '../../../battle/view/replay/QueueRecordView';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { Vclose, Vopen } from '../../../framework/view/ViewMgr';
import { ForeignModel } from '../ForeignModel';
import { ForeignQueueFightUIView } from './ForeignQueueFightUIView';
import { ForeignRewComView } from '../ForeignRewComView';
import { resultOf } from '../resultOf';

/** The next pass comes by then, or not at all. */
const LONGEST = 15_000;

/** The teams fight for a pass of the foreign land, one after the other. The next pass goes on in its place. */
export class ForeignQueueFightView extends QueueRecordView {
  static override readonly needsAll = true;
  static override readonly result = 'ForeignResultView';
  private readonly rewards = Object.assign(new ForeignRewComView(), { midX: 0, y: 185 });

  override initData(): void {
    super.initData();
    this._fightModel.onEv('EVENT_AWAIT_FOREIGN', () => TimerMgr.ins().delayTimer(LONGEST, this.giveUp, this), this);
  }

  private giveUp() {
    Vclose(this);
  }

  override open(record: Replay): void {
    super.open(record);
    this._UILayer.add(this.rewards, 0);
    this.rewards.refView();
  }

  protected override setFightUI() {
    return new ForeignQueueFightUIView(this, this._extParams);
  }

  /** Each battle is announced by its number: there are always several. */
  protected override get round(): number {
    return this.seen.length;
  }

  protected override hear(record: Replay | undefined): void {
    super.hear(record);
    this.rewards.refView();
  }

  /** The server keeps what has been seen: it need not stay here. */
  override nextFight(record: Replay): void {
    const { cmd } = this._recordData;
    TimerMgr.ins().remove(this.giveUp, this);
    super.nextFight(record);
    if (cmd !== record.cmd) cmd.length = 0;
  }

  protected override openResultView(): void {
    ForeignModel.ins().fids = this.getFids();
    const { result, foreignlandResult } = this.fightResult ?? {};
    if (this.isCutOut) Vopen('CmnCutOutView', resultOf(result, foreignlandResult));
    else super.openResultView();
  }
}
