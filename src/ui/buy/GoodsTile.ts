import type { Parts } from '../../engine';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../records/PropItemInfo';
import { Cost, type CostInfo } from '../cost/Cost';
import { fitWords } from '../kit/fitWords';
import { full, onPaper, onPicture } from '../kit/look';

/** Something for sale. */
export interface Goods {
  readonly thing: PropItemInfo;
  readonly price: CostInfo;
  /** How many are left, or what it wants: "限购 2/5". */
  readonly note?: string;
  /** On a flag in its corner: "-30%". */
  readonly flag?: string;
  readonly isSold?: boolean;
}

const NAME = 22;

const skin = {
  self: { is: 'Self', width: 206, height: 292 },
  imgShelf: { is: 'Picture', ...full, bottom: 116, source: 'kit/shelf' },
  labName: { is: 'Label', ...onPicture.strong, size: NAME, midX: 0, top: 10 },
  item: { is: 'BasePropItem', midX: 0, top: 50 },
  badge: { is: 'Badge', left: 6, top: 44, colour: 'red' },
  btnBuy: { is: 'GoldButton', midX: 0, bottom: 42, width: 170, height: 64 },
  labNote: { is: 'Label', ...onPaper.note, size: 20, midX: 0, bottom: 10 },
} satisfies Parts;

/** A good on its shelf, for a grid of three columns without gaps. */
export abstract class GoodsTile<T> extends BaseItemRender<T, typeof skin> {
  static override skin: object = skin;

  protected abstract goods(): Goods;

  /** The price was tapped. */
  protected abstract buy(): void;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnBuy, () => this.buy());
  }

  protected override dataChanged(): void {
    const { labName, item, badge, btnBuy, labNote } = this.ui, { thing, price, note = '', flag = '', isSold = false } = this.goods();
    labName.text = PropItemInfo.getPropData(thing).name;
    fitWords(labName, NAME, 190);
    item.data = thing;
    item.greyed = isSold;
    badge.visible = !!flag && !isSold;
    badge.text = flag;
    btnBuy.enabled = !isSold;
    btnBuy.icon = isSold || !price.needNum ? null : new Cost(price).icon;
    btnBuy.label = isSold ? '售 罄' : price.needNum ? CommonUtils.transNum(price.needNum) : '免 费';
    labNote.text = note;
  }
}
