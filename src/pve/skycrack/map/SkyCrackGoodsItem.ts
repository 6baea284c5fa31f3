import type { sky_crack } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { price } from '../../../ui/cost/price';
import { CmnBuyView } from '../../../ui/buy/CmnBuyView';
import { onPaper, rowBack, small } from '../../../ui/kit/look';
import { SkyCrackCtrl } from '../SkyCrackCtrl';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 136 },
  imgBack: rowBack,
  icon: { is: 'BasePropItem', left: 16, midY: 0 },
  labName: { is: 'Label', ...onPaper.heading, left: 130, top: 16 },
  labLeft: { is: 'Label', ...onPaper.note, size: 20, left: 130, top: 54 },
  costs: { is: 'CostRows', left: 130, bottom: 14 },
  btnBuy: { is: 'GreenButton', ...small, right: 18, midY: 0, label: '购买' },
  imgSold: { is: 'Badge', right: 42, midY: 0, colour: 'gold', text: '已售罄' },
} satisfies Parts;

/** Something in the shop of the sky crack. */
export class SkyCrackGoodsItem extends BaseItemRender<sky_crack.Goods, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnBuy, () => {
      const { item_idx, item_no: buyNo, cnt: buyNum, price: costNum, left: limit } = this.data;
      if (this.ui.costs.firstShort()) return;
      const buy = (count: number) => SkyCrackCtrl.ins().sendShopBuy(item_idx, count);
      CmnBuyView.openCmnBuy({ buyNo, buyNum, costNo: 'skycash', costNum, limit }, buy, this);
    });
  }

  protected override dataChanged(): void {
    const { icon, labName, labLeft, costs, btnBuy, imgSold } = this.ui, { item_no, cnt, price: each, left } = this.data;
    const info = PropItemInfo.createCfgItem(item_no, cnt)!;
    icon.data = info;
    labName.text = PropItemInfo.getPropData(info).name;
    labLeft.text = StringUtils.format(Lang.CRACK_SHOP_LEFT, left);
    costs.show([price('skycash', each)]);
    btnBuy.visible = left > 0;
    imgSold.visible = left <= 0;
  }
}
