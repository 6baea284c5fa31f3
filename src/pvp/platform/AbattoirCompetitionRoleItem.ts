/*
 * Draws one side of a finished battle: result picture, name with server, standing, power and the
 * heads of the team. The parent row calls setData once per side and decides who has won. The
 * standing is either a rank or a number of cups, and the cup picture follows that choice.
 */
import type { platform_league } from '../../../build/types/messages';
import { type Parts, Widget } from '../../engine';
import { headsOfSent } from '../../hero/formation/PlayerLineup';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { RoleHelper } from '../../role/RoleHelper';
import { fitWords } from '../../ui/kit/fitWords';
import { colours, onPaper } from '../../ui/kit/look';

const NAME = 22;
const HEADS = 0.56;

const skin = {
  self: { is: 'Self', width: 318, height: 168 },
  imgState: { is: 'Picture', left: 6, top: 4, width: 44, height: 44 },
  labName: { is: 'Label', ...onPaper.strong, size: NAME, left: 58, top: 12 },
  grpCups: {
    is: 'Group', left: 10, top: 52, row: { gap: 6, alignY: 'middle' }, parts: {
      imgCup: { is: 'Picture', width: 26, height: 26, source: 'icon_swjjc_jifen_png' },
      labCups: { is: 'Label', ...onPaper.strong, size: 20, colour: colours.paper.gold },
    },
  },
  labPower: { is: 'Label', ...onPaper.note, size: 20, right: 10, top: 54 },
  list: { is: 'List', rowClass: 'AvatarItemView', left: 8, top: 90, scale: HEADS, row: { gap: 10 } },
} satisfies Parts;

/** A side of a battle that others have fought, with those who stood there. */
export class AbattoirCompetitionRoleItem extends Widget<typeof skin> {
  static override skin: object = skin;

  setData(side: platform_league.MatchSide, team: platform_league.Team, hasWon: boolean): void {
    const { imgState, labName, imgCup, labCups, labPower, list } = this.ui, { o_rank_no: place, after_cnt } = side;
    imgState.source = hasWon ? 'img_zhengbasai_sheng_ysz_png' : 'img_zhengbasai_bai_ysz_png';
    labName.text = RoleHelper.serAndName(side.server_id, side.name);
    // The name starts at 58, so 250 ends it at 308 and leaves 10 of the width of 318 free.
    fitWords(labName, NAME, 250);
    // A rank needs no cup. Leaving the layout as well closes the gap, so that the text moves to
    // the left edge of its row.
    imgCup.visible = imgCup.inLayout = !place;
    // Place 5 is written as a rank. With place 0 or none, after_cnt is shown as the plain number
    // of cups.
    labCups.text = place ? StringUtils.format(Lang.STAR_ARENA_RANK2, place) : `${after_cnt}`;
    labPower.text = Lang.SCORE + CommonUtils.transFightNum(side.all_score);
    list.rows.replaceAll(headsOfSent(team.hero_info));
  }
}
