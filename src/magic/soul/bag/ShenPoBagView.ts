/*
 * Lists the soul pieces nobody wears in a grid five cells wide, with a label for the room used.
 * The `filter` part owns the choice of element and hands the matching pieces to `fill`, which
 * rebuilds the whole list each time. No choice or count is kept here between calls.
 */
import { BagModel } from '../../../bag/BagModel';
import { BagView } from '../../../bag/BagView';
import { ITEM_HEIGHT } from '../../../bag/bagConstants';
import { withBlanks } from '../../../bag/withBlanks';
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { ItemKind } from '../../../records/itemKinds';
import { onPaper } from '../../../ui/kit/look';

const COLUMNS = 5;

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  filter: { is: 'ShenPoTab', top: 0 },
  inset: {
    is: 'Inset', left: 0, top: 74, width: 210, height: 44, parts: {
      labRoom: { is: 'Label', ...onPaper.note, left: 18, midY: 0, text: '容量' },
      labNum: { is: 'Label', ...onPaper.strong, left: 76, midY: 0 },
    },
  },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 130, bottom: 0, empty: '这里还没有神魄', parts: {
      list: { is: 'List', rowClass: 'BagItemRenderer', grid: { columns: COLUMNS, gap: 26, gapY: 17, alignX: 'middle', pad: { top: 4, bottom: 8 } } },
    },
  },
} satisfies Parts;

/** The soul pieces that nobody wears. */
export class ShenPoBagView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    // How many cells are seen is known only then.
    this.settle();
    // Registering runs `fill` at once, and `fill` divides by the scroll height, so the layout must
    // be settled first. `true` leaves worn pieces out.
    this.ui.filter.setClickCallBackFun(this.fill, true);
  }

  private readonly fill = (pieces: BagItemInfo[]) => {
    // `pieces` holds one element only, so the total is asked from the bag without a sub kind and
    // stays the same under every filter.
    const { labNum, scroll, list } = this.ui, free = BagModel.ins().getBagArrByGoodsKindAndSubKind([ItemKind.SOUL], undefined, true);
    labNum.text = `${free.length}/${Conf.GodInitData.bagNum}`;
    const cells = withBlanks(pieces.sort(BagView.sortFunc), COLUMNS, Math.ceil(scroll.height / ITEM_HEIGHT));
    // Without pieces the list gets no rows at all, not even blank ones.
    list.rows.replaceAll(pieces.length ? cells : []);
  };
}
