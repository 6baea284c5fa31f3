/*
 * Draws one place of a line-up from a PlaceEntry: a lock with the grade it still needs, the spirit
 * that stands there, or a hint that one can be put in. The state picked in dataChanged switches
 * the pictures through the skin, while the item and the label are filled by hand.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { full, onPaper } from '../../ui/kit/look';
import { SpiritHelper } from '../spirit/SpiritHelper';
import { Conf } from '../../framework/config/Conf';

export interface PlaceEntry {
  readonly pos: number;
  readonly bagInfo: BagItemInfo | null;
  /** The grade that the tree still needs for it; 0 for none. */
  readonly needs: number;
}

const skin = {
  self: { is: 'Self', width: 138, height: 166, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  item: { is: 'BasePropItem', midX: 0, top: 16 },
  imgSlot: { is: 'Picture', midX: 0, top: 16, width: 96, height: 96, source: 'kit/slot', in: { on: { visible: false } } },
  imgStatus: {
    is: 'Picture', midX: 0, top: 40, width: 48, height: 48, source: 'kit/plus', in: { on: { visible: false }, lock: { source: 'kit/lock' } },
  },
  label: { is: 'Label', ...onPaper.note, size: 20, midX: 0, bottom: 14 },
} satisfies Parts<'on' | 'lock'>;

/** A place of a line-up, with the spirit that stands there. */
export class SpiritPlace extends BaseItemRender<PlaceEntry, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { item, label } = this.ui, { bagInfo, needs } = this.data;
    // A needed grade wins over a spirit: with needs at 3 the state is 'lock' even if bagInfo is
    // set.
    this.state = needs ? 'lock' : bagInfo ? 'on' : '';
    // A place stands for a single spirit, so Num is forced to 1 however many copies the stack
    // holds.
    item.data = bagInfo ? Object.assign(SpiritHelper.ItemInfo(bagInfo), { Num: 1 }) : null;
    if (needs) label.runs = TextFlow(StringUtils.format(Lang.SPIRIT_TREE_LIM, needs));
    else label.text = bagInfo ? Conf.ItemData[bagInfo.ItemNo]!.ItemName : Lang.SPIRIT_PUT_TIPS;
  }
}
