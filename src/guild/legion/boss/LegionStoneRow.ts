/*
 * Draws one star stone of a list with its suits, its attributes and a single button. Whoever
 * builds the StoneChoice decides what the button does; the row only words it by isHere and calls
 * choose.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { full, onPaper, small } from '../../../ui/kit/look';
import { attrsOf, suitsOf } from './starStones';

/** A star stone to choose. */
export interface StoneChoice {
  readonly itemNo: number;
  /** It lies in that place now. */
  readonly isHere: boolean;
  /** It lies in another one. */
  readonly isElsewhere: boolean;
  /**
   * Called for putting in and for taking out alike, so it has to know which of them is meant.
   */
  readonly choose: () => void;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 132 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  item: { is: 'BasePropItem', left: 16, midY: 0 },
  labName: { is: 'Label', ...onPaper.strong, left: 132, top: 16 },
  labSuit: { is: 'Label', ...onPaper.note, left: 132, top: 50 },
  labAttr: { is: 'Label', ...onPaper.good, size: 20, bold: false, left: 132, top: 86 },
  btnChoose: { is: 'GreenButton', ...small, width: 128, right: 16, midY: 0 },
} satisfies Parts;

export class LegionStoneRow extends BaseItemRender<StoneChoice, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnChoose, () => this.data.choose());
  }

  protected override dataChanged(): void {
    const { item, labName, labSuit, labAttr, btnChoose } = this.ui, { itemNo, isHere, isElsewhere } = this.data;
    item.data = PropItemInfo.createCfgItem(itemNo, 1)!;
    labName.text = Conf.ItemData[itemNo]!.ItemName;
    // A core has no suits, so the joined text is empty and the word for a core stands in. Two
    // suits are joined by a dot.
    const suits = suitsOf(itemNo).map((suit) => Conf.ArmyItemName[suit]!.Name).join(' · ') || '核心';
    // Only a stone in another place gets the note that it is set already; for the one in this
    // place the button's label says it.
    labSuit.text = isElsewhere ? `${suits}（已镶嵌）` : suits;
    labAttr.text = attrsOf(itemNo).join('　');
    btnChoose.label = isHere ? '卸 下' : '镶 嵌';
  }
}
