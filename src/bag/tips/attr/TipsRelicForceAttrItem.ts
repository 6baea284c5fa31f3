import type { TipAttr } from './TipAttr';
import { TipsEleAttrItem_1 } from './TipsEleAttrItem_1';

/** An attribute of a relic; its value stands apart from the name. */
export class TipsRelicForceAttrItem extends TipsEleAttrItem_1 {
  protected override numberOf(data: TipAttr): string {
    return `   ${super.numberOf(data)}`;
  }
}
