/*
 * Builds the suit section of a tip once, in the constructor: a title, the member badges and the
 * bonus lines. The mode decides how many bonuses count as reached and whether missing members are
 * greyed.
 */
import { type Parts, Widget } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { onInk } from '../../ui/kit/look';
import { BadgeShowType } from './BadgeInfo';
import { BadgeModel } from './BadgeModel';
import { membersOf, reachedOf, suitLines } from './suits';

const skin = {
  self: { is: 'Self', width: 560, column: { gap: 10 } },
  labTitle: { is: 'Label', ...onInk.strong, size: 26 },
  members: { is: 'List', rowClass: 'BadgeSuitMember', reuse: false, row: { gap: 10 } },
  list: { is: 'List', rowClass: 'BadgeLabItem', reuse: false, width: 560, column: { gap: 8 } },
} satisfies Parts;

/** The suit of a badge in a tip. `reached` says how many bonuses another player has; `colour` is for those that count. */
export class BadgeSuitCom extends Widget<typeof skin> {
  static override skin: object = skin;

  constructor(suitNo: number, mode: BadgeShowType, reached = 0, colour?: number) {
    super();
    // Suit numbers start at 1 and the table at 0, so suit 3 is read from place 2. An unknown suit
    // gives an empty name and no bonuses.
    const { labTitle, members, list } = this.ui, model = BadgeModel.ins(), { Name = '', Bonus = [] } = Conf.GoldBadgeSuit[suitNo - 1] ?? {};
    const isOwn = mode === BadgeShowType.own, own = () => reachedOf(suitNo, (no) => model.infoOf(no).star);
    labTitle.text = `套装 · ${Name}`;
    // Members are greyed in the player's own tip alone; in the other modes his collection says
    // nothing about the badge shown.
    members.rows.replaceAll(membersOf(suitNo).map((badgeNo) => ({ badgeNo, isMissing: isOwn && !model.data[badgeNo], isDark: true })));
    // The count comes from the player's stars in own mode, is the full number of bonuses in a
    // preview, and is the `reached` argument otherwise.
    list.rows.replaceAll(suitLines(suitNo, isOwn ? own() : mode === BadgeShowType.preview ? Bonus.length : reached, true, colour));
  }
}
