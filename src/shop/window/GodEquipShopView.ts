import { ShopView } from './ShopView';

const SHOP = 1031;

/** The shops, beginning with the one for holy dress. */
export class GodEquipShopView extends ShopView {
  override open(): void {
    super.open(SHOP);
  }
}
