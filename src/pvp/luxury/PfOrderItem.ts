/*
 * Binds the shared order row to this order: its buttons claim from LuxuryGiftCtrl or open the
 * purchase window.
 */
import { Vopen } from '../../framework/view/ViewMgr';
import { OrderRowItem } from '../../ui/order/OrderRowItem';
import { LuxuryGiftCtrl } from './LuxuryGiftCtrl';
import { LuxuryGiftHelp } from './LuxuryGiftHelp';
import { LuxuryGiftModel } from './LuxuryGiftModel';

/** A level of the order of all platforms. */
export class PfOrderItem extends OrderRowItem {
  protected claim(): void {
    // The request names no level, so taking one reward takes all that are ready.
    this.claimAll();
  }

  protected claimAll(): void {
    LuxuryGiftCtrl.ins().getAllOrderReward();
  }

  protected unlock(): void {
    Vopen('PfOrderBuyWinView', LuxuryGiftModel.ins().rewList, LuxuryGiftHelp.type);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    // Replaces whatever the base class wrote with the bare level number, so it has to follow
    // super.
    this.ui.labScore.text = `${this.data.Id}`;
  }
}
