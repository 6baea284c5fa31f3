import { BaseFightResult } from './BaseFightResult';
import type { ReplayParams } from '../view/replay/PVEFightRecordView';
import type { FightRecordView } from '../view/replay/FightRecordView';

/** The result of a battle that the server has fought. */
export class PVEFightResult extends BaseFightResult {
  override open(view: FightRecordView, _params?: ReplayParams): void {
    super.open(view);
  }

  protected override doInitUI(): void {
    super.doInitUI();
    this.ui.btnData.visible = false;
  }
}
