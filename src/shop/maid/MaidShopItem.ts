/*
 * Draws one good of the maid's shops and sends what the player changes about it. The count and the
 * mark are held here as well as in the data, so that quick taps build on each other before the
 * server has answered. Each tap sends both through MaidCtrl; the reply goes to MaidModel, and when
 * the row gets its new data, dataChanged overwrites the held values with those of the server.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../records/PropItemInfo';
import { full, onPaper } from '../../ui/kit/look';
import { ShopHelp } from '../ShopHelp';
import { MaidCtrl } from './MaidCtrl';
import type { MaidGood } from './MaidModel';

/**
 * As leftbuy_cnt it means no limit: btnPlus counts on, the good is not sold out, and no limit is
 * written behind its name.
 */
const ENDLESS = -1;

const MaidShopItemSkin = {
  self: { is: 'Self', percentWidth: 100, height: 140 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  icon: { is: 'BasePropItem', left: 16, midY: 0 },
  labName: { is: 'Label', ...onPaper.strong, left: 130, top: 18 },
  groupPrice: {
    is: 'Group', left: 130, bottom: 20, row: { gap: 6, alignY: 'middle' }, parts: {
      imgMoney: { is: 'Picture', width: 36, height: 36 }, labPrice: { is: 'Label', ...onPaper.strong },
    },
  },
  groupCost: {
    is: 'Group', left: 268, bottom: 24, row: { gap: 4, alignY: 'middle' }, parts: {
      labCostOf: { is: 'Label', ...onPaper.note, text: '共' }, labCost: { is: 'Label', ...onPaper.strong },
    },
  },
  groupCnt: {
    is: 'Group', right: 100, bottom: 16, row: { gap: 8, alignY: 'middle' }, parts: {
      btnMinus: { is: 'MinusButton' }, labCnt: { is: 'Label', ...onPaper.heading, width: 48, alignX: 'middle' }, btnPlus: { is: 'PlusButton' },
    },
  },
  imgTick: { is: 'Picture', right: 10, top: 10, bottom: 10, width: 72, source: 'kit/slot' },
  check: { is: 'Check', right: 12, midY: 0, touchable: false },
  imgDiscount: { is: 'Badge', left: 8, top: -4, height: 30, colour: 'red' },
  imgSold: { is: 'Badge', right: 42, midY: 0, colour: 'blue', text: '已售罄' },
} satisfies Parts;

/** Something that the maid can buy: the player marks it, and says how many. */
export class MaidShopItem extends BaseItemRender<{ shop_no: number; linfo: MaidGood }, typeof MaidShopItemSkin> {
  static override skin: object = MaidShopItemSkin;
  /**
   * May be ahead of data.linfo.cnt until the answer comes; count from this one, or a second quick
   * tap would be lost.
   */
  private cnt = 0;
  private isSelected = false;

  protected override addEvents(): void {
    const { btnMinus, btnPlus, imgTick } = this.ui;
    // At 0 nothing is changed and nothing is sent.
    this.addTouchEvent(btnMinus, () => this.cnt > 0 && this.change(this.cnt - 1));
    this.addTouchEvent(btnPlus, () => {
      const { leftbuy_cnt: left } = this.data.linfo;
      // With 5 left, the tap at 4 still counts and the one at 5 does nothing.
      if (left === ENDLESS || this.cnt < left) this.change(this.cnt + 1);
    });
    this.addTouchEvent(imgTick, () => {
      this.isSelected = !this.isSelected;
      this.send();
    });
  }

  protected override dataChanged(): void {
    const { icon, imgDiscount, labName, imgMoney, labPrice, groupCost, labCost, groupCnt, labCnt, imgTick, check, imgSold } = this.ui;
    const { item_no = 0, item_tag, item_cnt, price, price_type, price_itemNo, cnt, leftbuy_cnt: left } = this.data.linfo;
    const { discount = 0, is_select } = this.data.linfo;
    // A good with an item_tag is built from that tag, any other from its item_no.
    const item = item_tag ? PropItemInfo.createVirtualdItem(item_tag, item_cnt) : PropItemInfo.createCfgItem(item_no, item_cnt)!;
    // Sold out means 0 left; ENDLESS is -1 and so does not count as sold out.
    const { name, propCnf } = PropItemInfo.getPropData(item), isSold = !left;
    // What the server says replaces what was tapped here.
    this.cnt = cnt;
    this.isSelected = is_select === 1;
    icon.data = item;
    labName.runs = TextFlow(`|C=${ColorUtil.getColorByQuality(propCnf?.Rare ?? 0)}&T=${name}|${this.limit}`);
    imgSold.visible = isSold;
    // A good that is sold out can be neither counted nor marked.
    for (const part of [groupCnt, check, imgTick]) part.visible = !isSold;
    imgDiscount.visible = discount > 0;
    imgDiscount.text = StringUtils.format(Lang.DUNGEON_FLOOR_DISCOUNT, discount);
    imgMoney.source = ShopHelp.currencyImgStr(price_type, price_itemNo);
    labPrice.text = CommonUtils.transNum(price);
    check.selected = this.isSelected;
    labCnt.text = `${cnt}`;
    // The sum is shown from one piece on: 2 at a price of 100 give 200.
    groupCost.visible = cnt > 0 && !isSold;
    labCost.text = CommonUtils.transNum(cnt * price);
  }

  /** "(每日限购3/5)" */
  private get limit(): string {
    const { leftbuy_cnt: left, max_cnt: most, limit_buy_type: kind = 0 } = this.data.linfo;
    // Counts what is bought, not what is left: 2 left of 5 reads 3/5. Should more be left than
    // max_cnt, it reads 0. At 0 or ENDLESS there are no words.
    return left > 0 ? `(${Lang.MAID_SHOP_LIMIT[kind]}${Math.max(most - left, 0)}/${most})` : '';
  }

  private change(cnt: number) {
    this.cnt = cnt;
    this.send();
  }

  /** The words change with the answer. */
  private send() {
    // Sends the whole state of this good, not the difference, so a count goes along with a new
    // mark and the mark with a new count.
    const { data: { shop_no, linfo: { lib_no } }, cnt, isSelected } = this;
    MaidCtrl.ins().maidshopModifyReq([{ shop_no, siinfo: [{ lib_no, cnt, select: isSelected ? 1 : 0 }] }]);
  }
}
