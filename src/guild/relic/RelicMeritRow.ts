/*
 * Fills one row of the merit ranking from a Merit record whenever the row is given data. The
 * player himself is left to showPlayer, which gets the parts of the row and the role; place,
 * merits and stars are written here. The first three places have a picture, those after them a
 * number.
 */
import type { cclubleague } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RoleModel } from '../../role/RoleModel';
import { showPlayer } from '../../ui/head/showPlayer';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { colours, onPaper, rowBack } from '../../ui/kit/look';

const TOP = 3;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 112 },
  imgBack: rowBack,
  imgRank: { is: 'Picture', x: 16, midY: 0, width: 76, height: 76 },
  grpRank: { is: 'Group', x: 10, midY: 0, width: 88, height: 40, parts: { labRank: { is: 'Label', ...onPaper.heading, midX: 0, midY: 0 } } },
  comHead: { is: 'BaseHeadView', x: 108, midY: 0 },
  labName: { is: 'Label', ...onPaper.strong, x: 212, top: 24 },
  labPower: { is: 'Label', ...onPaper.note, x: 212, top: 60 },
  labMerit: { is: 'Label', ...onPaper.strong, colour: colours.paper.gold, right: 28, top: 24 },
  labStars: { is: 'Label', ...onPaper.note, right: 28, top: 60 },
} satisfies Parts;

/** What a member has won for his guild in the season. */
export class RelicMeritRow extends BaseItemRender<cclubleague.Merit, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgRank, labRank, labMerit, labStars } = this.ui, { rank, role, merit, star_cnt } = this.data;
    showPlayer(this.ui, role);
    // Picture and number exclude each other: rank 3 gets its picture and an empty text, rank 4 a
    // null source and the text "4". Both are written each time, so nothing of the former data
    // stays.
    imgRank.source = rank <= TOP ? PathUtil.top3Rank(rank) : null;
    labRank.text = rank <= TOP ? '' : `${rank}`;
    labMerit.text = StringUtils.format(Lang.RELIC_WAR_MERITS, merit);
    labStars.text = StringUtils.format(Lang.RELIC_WAR_STARS, star_cnt);
    // The empty state takes the mark of the own row back when the row is given somebody else.
    this.state = RoleModel.checkSelfUid(role.uid) ? 'selected' : '';
    ItemRendererEffect.pullDownAuto(this);
  }
}
