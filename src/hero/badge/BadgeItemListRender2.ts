/*
 * Draws one rarity of the atlas: a heading with its name and count, and below it the badges in
 * rows of three. dataChanged cuts the flat itemList into rows and leaves out badges that the model
 * doesn't list.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper } from '../../ui/kit/look';
import { type BadgeGroup, BadgeModel } from './BadgeModel';
import type { MapPair } from './BadgeItemRender2';

const COLUMNS = 3;

const skin = {
  self: { is: 'Self', percentWidth: 100, touchable: false },
  paper: {
    is: 'Card', left: 0, right: 0, parts: {
      rareBg: { is: 'Picture', left: 10, top: 10, width: 672, height: 58 },
      rareName: { is: 'Label', ...onPaper.heading, left: 40, top: 20 },
      lblNum: { is: 'Label', ...onPaper.strong, right: 40, top: 23 },
      list: { is: 'List', rowClass: 'BadgeMapItem', reuse: false, midX: 0, top: 80, column: { gap: 14, pad: { bottom: 22 } } },
    },
  },
} satisfies Parts;

/** The badges of a rarity in the atlas, and how many of them the player has. */
export class BadgeItemListRender2 extends BaseItemRender<BadgeGroup, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { rareBg, rareName, lblNum, list } = this.ui, { rare, itemList } = this.data, model = BadgeModel.ins();
    // Rounded up, so 7 badges make 3 rows, the last with one.
    const rows = Array.from({ length: Math.ceil(itemList.length / COLUMNS) }, (): MapPair[] => []);
    // The row follows from the place in the full list, the column from how many are already in
    // that row. If the second of three isn't listed, the third moves to column 1 and the row stays
    // short; nothing moves up from the next row.
    itemList.forEach((no, i) => {
      const row = rows[Math.floor(i / COLUMNS)]!;
      if (model.isListed(no)) row.push([row.length, no]);
    });
    // img_bowuzhi_title_{4,6,8}_png
    rareBg.source = `img_bowuzhi_title_${rare}_png`;
    rareName.runs = TextFlow(Conf.GoldBadgeBase.RateName[rare] ?? '');
    // The total counts the listed badges only, as the rows hold no others.
    lblNum.text = `${Lang.ACTIVE_STATE_DONE}:${model.getNumByRare(rare)}/${rows.flat().length}`;
    list.rows.replaceAll(rows);
  }
}
