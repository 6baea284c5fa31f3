/*
 * Draws what list rows for a good have in common: the icon, the name, and the price beside the
 * picture of its currency. The skin is exported so that a subclass can spread it into its own and
 * add a control, as `ShopTickRow` does; that class calls `super.dataChanged` and then fills its
 * own part.
 */
import type { Parts } from '../../engine';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../records/PropItemInfo';
import { onPaper, rowBack } from '../../ui/kit/look';
import { ShopHelp } from '../ShopHelp';
import type { Goods } from '../ShopModel';

export const goodsLineSkin = {
  self: { is: 'Self', percentWidth: 100, height: 124 },
  imgBack: rowBack,
  icon: { is: 'BasePropItem', left: 14, midY: 0, scale: 0.9 },
  labName: { is: 'Label', ...onPaper.heading, left: 122, top: 20 },
  grpPrice: {
    is: 'Group', left: 122, bottom: 18, row: { gap: 6, alignY: 'middle' }, parts: {
      imgMoney: { is: 'Picture', width: 36, height: 36 }, labPrice: { is: 'Label', ...onPaper.body },
    },
  },
} satisfies Parts;

/** A good of a shop in a list where it is chosen for something. */
export abstract class ShopGoodsLine extends BaseItemRender<Goods, typeof goodsLineSkin> {
  protected override dataChanged(): void {
    const { icon, labName, imgMoney, labPrice } = this.ui;
    const { price, price_type, price_itemNo } = this.data, item = ShopHelp.shopInfo(this.data);
    icon.data = item;
    labName.text = PropItemInfo.getPropData(item).name;
    // The item number goes along because a price can be in items as well as in money.
    imgMoney.source = ShopHelp.currencyImgStr(price_type, price_itemNo);
    labPrice.text = CommonUtils.transNum(price);
  }
}
