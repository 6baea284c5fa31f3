import type { battle } from '../../../build/types/messages';
import { AbattoirArrayView } from '../platform/AbattoirArrayView';
import { AbattoirModel } from '../platform/AbattoirModel';
import { CloudTopCtrl } from './CloudTopCtrl';

/** The line-up against who holds a place of the ladder, or the one that defends the player's own. */
export class CloudTopArrayView extends AbattoirArrayView {
  protected override addEvents(): void {
    super.addEvents();
    const model = AbattoirModel.ins();
    this.observe(model.onMainInfo, () => this.isArena || model.open() || this.closeSelf());
  }

  protected override attack(lineup: battle.unit[], assistId?: number): void {
    CloudTopCtrl.ins().sendCloudTopBattle(Number(this._displayData.param), lineup, assistId);
  }
}
