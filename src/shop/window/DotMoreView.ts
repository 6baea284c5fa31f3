import { CmnBuyView } from '../../ui/buy/CmnBuyView';

/** The row of `ShopQuickBuyData` that sells gold. */
const GOLD = 3;

/** Sells gold for diamonds. */
export class DotMoreView extends CmnBuyView {
  override open(): void {
    super.open(CmnBuyView.getQuickData(GOLD));
  }
}
