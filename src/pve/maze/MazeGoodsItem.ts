/*
 * Draws one row of a shop: the goods, their name, their price and either a buy button or a
 * sold-out badge. The record brings its own `buy`, so the row needs no knowledge of which shop it
 * stands in.
 */
import type { maze } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../records/PropItemInfo';
import { RoleHelper } from '../../role/RoleHelper';
import { onPaper, rowBack, small } from '../../ui/kit/look';

/** Something in a shop, and what buying it does. */
export interface ShopPlace extends maze.Goods {
  /**
   * False hides the button even while the goods are still unsold; the row then shows neither
   * button nor badge.
   */
  mayBuy: boolean;
  buy(): void;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 124 },
  imgBack: rowBack,
  icon: { is: 'BasePropItem', left: 16, midY: 0 },
  labName: { is: 'Label', ...onPaper.heading, left: 130, top: 20 },
  costs: { is: 'CostRows', left: 130, bottom: 22 },
  btnBuy: { is: 'GreenButton', ...small, right: 18, midY: 0, label: '购买' },
  imgSold: { is: 'Badge', right: 42, midY: 0, colour: 'gold', text: '已售罄' },
} satisfies Parts;

export class MazeGoodsItem extends BaseItemRender<ShopPlace, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // `buy` runs only if `firstShort` returns something falsy, so a missing currency stops the
    // purchase here. The record is read at the tap, so a row that has been given other data buys
    // what it shows now.
    this.addTouchEvent(this.ui.btnBuy, () => this.ui.costs.firstShort() || this.data.buy());
  }

  protected override dataChanged(): void {
    const { icon, labName, costs, btnBuy, imgSold } = this.ui, { item, price, isSold, mayBuy } = this.data;
    // The `!` takes for granted that each record on sale yields an info; the name is read from it
    // below.
    const info = PropItemInfo.createInfo(item.tagtype, item.count, item.no)!;
    icon.data = info;
    labName.text = PropItemInfo.getPropData(info).name;
    costs.show([{ type: RoleHelper.getMoneyId(price.tagtype), needNum: price.count }]);
    btnBuy.visible = mayBuy && !isSold;
    imgSold.visible = !!isSold;
  }
}
