/*
 * Adds a check box to the row of a good, set from `quickList` in the model. A tap sends the whole
 * list of ticked goods, not just the change.
 */
import type { Parts } from '../../engine';
import type { Check } from '../../ui/kit/Check';
import { ShopCtrl } from '../ShopCtrl';
import { ShopModel } from '../ShopModel';
import { goodsLineSkin, ShopGoodsLine } from './ShopGoodsLine';

const skin = { ...goodsLineSkin, cbxBuy: { is: 'Check', right: 24, midY: 0, width: 64 } } satisfies Parts;

/** A good that can be bought by itself. */
export class ShopTickRow extends ShopGoodsLine {
  static override skin: object = skin;

  private get cbxBuy(): Check {
    return this.part('cbxBuy')!;
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.cbxBuy, () => {
      // The own number is taken out first, so it cannot stand in the list twice: from [1, 2],
      // unticking 2 sends [1].
      const { idx } = this.data, others = ShopModel.ins().quickList.filter((one) => one !== idx);
      ShopCtrl.ins().sendQuickBuySet(this.cbxBuy.selected ? [...others, idx] : others);
    });
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.cbxBuy.selected = ShopModel.ins().quickList.includes(this.data.idx);
  }
}
