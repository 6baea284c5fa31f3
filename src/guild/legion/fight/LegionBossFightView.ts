import { Vopen } from '../../../framework/view/ViewMgr';
import { QueueRecordView } from '../../../battle/view/replay/QueueRecordView';
import { BossFight } from '../boss/LegionBossCtrl';

/** The teams of a legion against its boss. */
export class LegionBossFightView extends QueueRecordView {
  static override readonly needsAll = true;
  static override readonly isTold = true;

  get isBigBoss(): boolean {
    return this.getFightType() === BossFight.BOSS;
  }

  /** Against the great boss counts what he has lost. */
  protected override openResultView(): void {
    const finish = this.fightResult?.['msg'];
    if (this.isBigBoss && !this.isCutOut && finish) Vopen('LegionBossResultView', finish, this.getFightType());
    else super.openResultView();
  }
}
