/*
 * Draws one place for a star stone: either the stone with its name, or a plus with the kind of
 * stone that fits. All of it follows from the Place that is set as data, where itemNo 0 means
 * empty.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { fitWords } from '../../../ui/kit/fitWords';
import { onPaper } from '../../../ui/kit/look';
import { CORE_PLACE } from './starStones';

/**
 * Goes to fitWords as the room for the name, a little less than the 150 of the slot.
 */
const NAME = 140;

/** A place for a star stone. */
export interface Place {
  /** 1 to 7; the last one takes a core. */
  readonly pos: number;
  /** 0 for none. */
  readonly itemNo: number;
  readonly isRed?: boolean;
}

const skin = {
  self: { is: 'Self', width: 150, height: 156 },
  imgSlot: { is: 'Picture', midX: 0, top: 0, width: 112, height: 112, source: 'kit/slot' },
  imgPlus: { is: 'Picture', midX: 0, top: 34, width: 44, height: 44, source: 'kit/plus' },
  item: { is: 'BasePropItem', midX: 0, top: 4, touchable: false, childrenTouchable: false },
  labName: { is: 'Label', ...onPaper.strong, size: 20, midX: 0, top: 118 },
  imgRed: { is: 'RedDot', right: 16, top: -2, visible: false },
} satisfies Parts;

export class LegionStoneSlot extends BaseItemRender<Place, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgPlus, item, labName, imgRed } = this.ui, { pos, itemNo, isRed = false } = this.data;
    imgPlus.visible = !itemNo;
    item.visible = !!itemNo;
    // An emptied place skips this and only hides the item, which keeps its old data unseen.
    if (itemNo) item.data = PropItemInfo.createCfgItem(itemNo, 1)!;
    // A stone missing from the config gets an empty name. Of the empty places, number 7 asks for a
    // core and the others for a star stone.
    labName.text = itemNo ? (Conf.ItemData[itemNo]?.ItemName ?? '') : pos === CORE_PLACE ? '核心' : '星石';
    fitWords(labName, 20, NAME);
    imgRed.visible = isRed;
  }
}
