/*
 * Builds a short extract of a badge's milestones for a tip: at most two lines, chosen around the
 * first marked one, under a title that opens the full view. All of it is done once in the
 * constructor, so a change of the badge needs a new widget.
 */
import { type Parts, Widget } from '../../engine';
import { Vopen } from '../../framework/view/ViewMgr';
import { onInk } from '../../ui/kit/look';
import { type BadgeInfo, BadgeShowType } from './BadgeInfo';
import { milestones } from './milestones';

const skin = {
  self: { is: 'Self', width: 560, column: { gap: 10 } },
  grpHead: {
    is: 'Group', width: 560, height: 34, parts: {
      labTitle: { is: 'Label', ...onInk.strong, size: 26 },
      btnMore: { is: 'Label', ...onInk.note, right: 0, top: 4, underline: true, touchable: true, text: '查看全部' },
    },
  },
  list: { is: 'List', rowClass: 'BadgeLabItem', reuse: false, width: 560, column: { gap: 8 } },
} satisfies Parts;

/** What a badge has won by its levels in a tip, and what comes next. */
export class BadgeLvAttrCom extends Widget<typeof skin> {
  static override skin: object = skin;

  constructor(info: BadgeInfo, mode: BadgeShowType, isLevel = true) {
    super();
    const { labTitle, btnMore, list } = this.ui, best = isLevel ? info.lvMax : info.starMax;
    // A preview is treated as fully raised, whatever the record holds.
    const at = mode === BadgeShowType.preview ? best : isLevel ? info.lv : info.star;
    const rows = milestones(info, isLevel, at, true), now = rows.findIndex(({ marked }) => marked);
    labTitle.text = isLevel ? '等级特性' : '星级特性';
    // With five rows and row 2 marked, this takes rows 2 and 3. If the last one, row 4, is marked,
    // the start moves back to 3 so that two lines remain. With none marked, `now` is -1 and the
    // first two are taken.
    list.rows.replaceAll(rows.slice(Math.max(0, Math.min(now, rows.length - 2)), Math.max(0, now) + 2));
    btnMore.on('tap', () => Vopen('BadgeAttrView', info, mode, isLevel));
  }
}
