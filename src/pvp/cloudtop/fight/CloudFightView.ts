/*
 * Plays a ladder battle from its record and then either opens the result window or just closes.
 * `openResultView` decides which and notes it in `isTold`, and `close` reads that, so the decision
 * must come before `Vclose`.
 */
import { FightModel } from '../../../battle/flow/FightModel';
import { PVEFightRecordView } from '../../../battle/view/replay/PVEFightRecordView';
import { Vclose, Vopen } from '../../../framework/view/ViewMgr';
import { CLOUD_FIGHT, CloudTopModel } from '../CloudTopModel';
import { CloudTopFightResultView } from './CloudTopFightResultView';

/** A battle on the ladder. Its result was there before it. */
export class CloudFightView extends PVEFightRecordView {
  static override readonly fightType = CLOUD_FIGHT;
  /** Does the player see the result? What follows waits until he has. */
  private isTold = false;

  override initUI(): void {
    // Added before `super.initUI`, so that what is built there already finds it.
    this._extParams = { ...this._extParams, hidePause: true };
    super.initUI();
  }

  protected override openResultView(): void {
    const result = FightModel.ins().getFightResult(CLOUD_FIGHT);
    // A stored result counts only if it belongs to this very battle and carries no `rank_bone`.
    this.isTold = result?.fid === this.fid && !result!['rank_bone'];
    if (this.isTold) {
      Vopen(CloudTopFightResultView, { ...this.outcome(), type: CLOUD_FIGHT, resultData: result, extData: this._extParams });
    }
    Vclose(this);
  }

  override close(...args: unknown[]): void {
    super.close(...args);
    FightModel.ins().cleanFightResult(CLOUD_FIGHT);
    // If the result window was opened, its own `close` posts this instead, so what waits for it
    // does not start under the window.
    if (!this.isTold) CloudTopModel.ins().postCloudTopBattleFinish();
  }
}
