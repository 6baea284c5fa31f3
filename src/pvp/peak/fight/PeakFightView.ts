import { FightCtrl } from '../../../battle/flow/FightCtrl';
import type { Replay } from '../../../battle/flow/Mode';
import { LONGEST, QueueRecordView } from '../../../battle/view/replay/QueueRecordView';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { onSetback } from '../../../framework/net/setback';
import { Vclose } from '../../../framework/view/ViewMgr';
import { PEAK_FIGHT } from '../PeakCtrl';
import { PeakModel } from '../PeakModel';
import { PeakFightUI } from './PeakFightUI';

const RECORD = 115;

/** Battles of the championship, one after the other: all that wait in the model, also those that join them meanwhile. */
export class PeakFightView extends QueueRecordView {
  declare _UILayer: PeakFightUI;
  private readonly model = PeakModel.ins();
  private lWins = this.model.lWins ?? 0;
  private rWins = this.model.rWins ?? 0;
  /** The battle whose record is on its way. */
  private asked: string | undefined;

  protected override setFightUI(): PeakFightUI {
    return new PeakFightUI(this);
  }

  override initUI(): void {
    super.initUI();
    this._UILayer.refPoint(this.lWins, this.rWins);
    onSetback((refused) => refused === RECORD && this.isSeeking && this.seek(), this);
  }

  protected override get side() {
    return undefined;
  }

  /** Whoever is ahead, the last one is seen too. */
  protected override get isDecided(): boolean {
    return false;
  }

  protected override endConfirm(): void {
    if (this._recordData.isWinA) this.lWins++;
    else this.rWins++;
    this._UILayer.refPoint(this.lWins, this.rWins);
    super.endConfirm();
  }

  protected override seek(): void {
    this.asked = this.model.shiftFids();
    if (!this.asked) return this.conclude();
    this.isSeeking = true;
    TimerMgr.ins().delayTimer(LONGEST, this.seek, this);
    FightCtrl.ins().requestPveRecord(this.asked, PEAK_FIGHT);
  }

  /** What has come too late was passed over. */
  protected override hear(record: Replay | undefined): void {
    if (record?.fid !== this.asked) return;
    this.asked = undefined;
    super.hear(record);
  }

  override cutOutFight(cut: boolean): void {
    super.cutOutFight(cut);
    if (cut) Vclose(this);
  }

  override close(...args: unknown[]): void {
    super.close(...args);
    this.model.endReplay();
  }
}
