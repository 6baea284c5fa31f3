import { FashionSkinShopItem } from './FashionSkinShopItem';

/** The same without what comes with it. */
export class FashionSkinShopItem1 extends FashionSkinShopItem {
  constructor() {
    super();
    this.state = 'simple';
  }
}
