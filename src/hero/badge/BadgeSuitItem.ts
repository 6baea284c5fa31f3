/*
 * Draws one suit as the player has it: its name, its members with the missing ones greyed, and its
 * bonus lines according to the stars reached. The model is read when the row gets its data; the
 * row doesn't listen for changes itself, so whoever owns the list has to refresh it.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPaper } from '../../ui/kit/look';
import { BadgeModel } from './BadgeModel';
import { membersOf, reachedOf, suitLines } from './suits';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 196, touchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  labName: { is: 'Label', ...onPaper.strong, left: 20, top: 12 },
  list: { is: 'List', rowClass: 'BadgeSuitMember', reuse: false, left: 12, top: 54, row: { gap: 2 } },
  lines: { is: 'List', rowClass: 'BadgeLabItem', reuse: false, left: 256, right: 14, top: 60, column: { gap: 10 } },
} satisfies Parts;

/** A suit, by its place in the table: its badges, and what it brings. */
export class BadgeSuitItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // The data is a place counted from 0, while the suit helpers take a number counted from 1:
    // place 0 is suit 1.
    const { labName, list, lines } = this.ui, model = BadgeModel.ins(), suitNo = this.data + 1;
    labName.text = Conf.GoldBadgeSuit[this.data]?.Name ?? '';
    list.rows.replaceAll(membersOf(suitNo).map((badgeNo) => ({ badgeNo, isMissing: !model.data[badgeNo] })));
    // For a badge that isn't owned, infoOf() makes a separate record, so the callback can read a
    // star without checking ownership and nothing is added to the player's data.
    lines.rows.replaceAll(suitLines(suitNo, reachedOf(suitNo, (no) => model.infoOf(no).star)));
  }
}
