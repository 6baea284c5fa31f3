import { WON } from '../../../battle/sim/fightTypes';
import { Vopen } from '../../../framework/view/ViewMgr';
import { PVEFightRecordView } from '../../../battle/view/replay/PVEFightRecordView';

/** The trial for a guarded relic, which the server has fought. */
export class RelicGuardRecordView extends PVEFightRecordView {
  static override readonly result = 'RelicGuardRecordResultView';

  /** That window knows only winners. */
  protected override openResultView(): void {
    if (this.isCutOut || this.fightResult?.result === WON) super.openResultView();
    else Vopen('PVEFightResult', this, this._extParams);
  }
}
