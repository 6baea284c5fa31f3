/*
 * Lists the packs of the shop page and draws them again when the look, the page or a purchase
 * comes in.
 */
import type { Parts } from '../../engine';
import { eventList } from './eventSkin';
import { MergeType } from './MergeHelper';
import { MergeWinBase } from './MergeWinBase';

const skin = { backRect: { is: 'Veil' }, groupBg: eventList('合服特卖', 'MergeShopItem') } satisfies Parts;

/** Sells packs while servers celebrate that they were merged. */
export class MergeShopView extends MergeWinBase<typeof skin> {
  static override skin: object = skin;
  override background = true;
  override showStyle = 3;
  protected readonly type = MergeType.SHOP;

  override initUI(): void {
    super.initUI();
    this.setHelpId = 227;
    this.refreshOn(this.showPage, this.model.postViews, this.model.postShop, this.model.postShopBuy);
  }

  private showPage() {
    const { shop } = this.model;
    // Page and look arrive separately; whichever comes first ends here, and the other one draws.
    if (!shop || !this.showFrame()) return;
    // Sorts a copy, so the model's page keeps its own order. A page without packs gives an empty
    // list.
    this.fillList(this.ui.list, (shop.iinfo ?? []).toSorted((a, b) => a.sort_no - b.sort_no));
  }
}
