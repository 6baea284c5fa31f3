import type { Parts, Ui } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../records/PropItemInfo';
import { Cost, type CostInfo } from '../cost/Cost';
import { firstShort } from '../cost/firstShort';
import { colours, onPaper, rowBack, small } from '../kit/look';
import { CmnBuyView } from './CmnBuyView';

/** Something that is sold. */
export interface Offer {
  /** None where no table knows it. */
  readonly item: PropItemInfo | undefined;
  readonly price: CostInfo;
  /** How often the player can still buy it; nothing where he always can. */
  readonly left?: number;
  /** So many tenths of the price are asked for. */
  readonly discount?: number;
  /** Below its name. */
  readonly note?: string;
}

export const priced = {
  is: 'Group', row: { gap: 6, alignY: 'middle' }, parts: {
    imgMoney: { is: 'Picture', width: 38, height: 38 }, labPrice: { is: 'Label', ...onPaper.strong },
  },
} as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 136 },
  imgBack: rowBack,
  icon: { is: 'BasePropItem', left: 16, midY: 0 },
  labName: { is: 'Label', ...onPaper.heading, left: 130, top: 16 },
  labNote: { is: 'Label', ...onPaper.note, size: 20, left: 130, top: 54 },
  grpPrice: { ...priced, left: 130, bottom: 14 },
  btnBuy: { is: 'GreenButton', ...small, right: 18, midY: 0, label: '购买' },
  imgDiscount: { is: 'Badge', left: 8, top: -4, height: 30, colour: 'red' },
  imgSold: { is: 'Badge', right: 42, midY: 0, colour: 'blue', text: '已售罄' },
} satisfies Parts;

/** A row of a shop. It asks how many the player wants, and buys them. */
export abstract class GoodsRow<T> extends BaseItemRender<T> {
  static override skin: object = skin;

  protected abstract offer(): Offer;

  /** Asks the server for so many. */
  protected abstract buy(count: number): void;

  override get ui() {
    return super.ui as Ui<typeof skin>;
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnBuy, () => this.choose());
  }

  /** Shops with a window of their own open it here. */
  protected choose(): void {
    const { item, price, left } = this.offer();
    if (!item || firstShort([price])) return;
    const record = { buyNo: item.ItemNo, buyNum: item.Num, costNo: new Cost(price).key, costNum: price.needNum, limit: left };
    CmnBuyView.openCmnBuy(record, (count) => this.buy(count), this);
  }

  protected override dataChanged(): void {
    const { icon, labName, labNote, btnBuy, grpPrice, imgMoney, labPrice, imgDiscount, imgSold } = this.ui;
    const { item, price, left = Infinity, discount = 10, note = '' } = this.offer(), cost = new Cost(price), isSold = left <= 0;
    const { name = '', propCnf = null } = item ? PropItemInfo.getPropData(item) : {};
    // A newer server may sell what this client does not know: its place stays empty.
    this.visible = !!propCnf;
    if (!propCnf) return;
    icon.data = item;
    icon.greyed = isSold;
    labName.text = name;
    labNote.text = note;
    imgMoney.visible = imgMoney.inLayout = price.needNum > 0;
    imgMoney.source = cost.icon;
    labPrice.text = price.needNum ? CommonUtils.transNum(price.needNum) : '免费';
    labPrice.colour = cost.isEnough ? onPaper.strong.colour : colours.paper.bad;
    btnBuy.visible = grpPrice.visible = !isSold;
    imgSold.visible = isSold;
    imgDiscount.visible = discount < 10 && !isSold;
    imgDiscount.text = StringUtils.format(Lang.DUNGEON_FLOOR_DISCOUNT, discount);
  }
}
