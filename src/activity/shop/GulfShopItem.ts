import type { Visual } from '../../engine';
import { Vopen } from '../../framework/view/ViewMgr';
import type { Cost } from '../../ui/cost/Cost';
import { JiZiShopItem } from './JiZiShopItem';

/** The same in the shop by the gulf: the whole shelf can be tapped, and who has too few coins learns where there are more. */
export class GulfShopItem extends JiZiShopItem {
  protected override addEvents(): void {
    super.addEvents();
    this.addTouchEvent(this.part<Visual>('imgShelf')!, () => this.ui.btnBuy.visible && this.choose());
  }

  protected override tellShort(cost: Cost): void {
    Vopen('ItemGetWayView', cost.key);
    super.tellShort(cost);
  }
}
