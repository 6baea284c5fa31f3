import { Conf } from '../../framework/config/Conf';
import { Vopen } from '../../framework/view/ViewMgr';
import { TipGear } from './TipGear';

/** Says what a bone of a circle is. */
export class TipCircleEquip extends TipGear {
  protected override readonly road = ['menu_upgrade2', 'MYZLMainView'] as const;

  /** Temples have them, as long as their table says so. */
  override judgeMenuGetWay(): boolean {
    return !!this.bagItemInfo.Id && this.bagItemInfo.ItemNo in Conf.FateTempleDiaoluo;
  }

  override handleMenuGetWay(): void {
    Vopen('ItemGetWayViewMYZL', this.bagItemInfo.ItemNo);
  }
}
