/*
 * Draws one team of the ranking: its place, name, points and players. WorldTeamRankPan uses it
 * twice, as a row of the list and as the pinned row of the player's own team.
 */
import type { teambattlearena } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RoleHelper } from '../../role/RoleHelper';
import { RoleModel } from '../../role/RoleModel';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { colours, full, onPaper } from '../../ui/kit/look';

/**
 * The last place that gets a picture instead of a number.
 */
const MEDALS = 3;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 116 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row', in: { own: { source: 'kit/row-own' } } },
  imgRank: { is: 'Picture', left: 14, midY: 0, width: 72, height: 72 },
  labRank: { is: 'Label', ...onPaper.heading, left: 8, width: 84, alignX: 'middle', midY: 0 },
  labName: { is: 'Label', ...onPaper.strong, left: 102, top: 12, maxWidth: 380 },
  listHead: { is: 'List', rowClass: 'TeamAreHead', left: 102, top: 46, scale: 0.68, row: { gap: 8 }, touchable: false },
  labPoint: { is: 'Label', ...onPaper.heading, colour: colours.paper.gold, right: 24, midY: 0 },
} satisfies Parts<'own'>;

/** A team in the ranking, with all who play for it. */
export class WorldTeamRankRow extends BaseItemRender<teambattlearena.Placed, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgRank, labRank, labName, listHead, labPoint } = this.ui, { rank, name, srvname, point, players = [] } = this.data;
    // The team is known as the player's own by finding him among its players, so the list marks it
    // too, not just the pinned row.
    this.state = players.some(({ uid }) => RoleModel.checkSelfUid(uid)) ? 'own' : '';
    // Picture and number exclude each other: place 3 has a picture and an empty text, place 4 no
    // picture and the text "4". Both are set each time, so a reused row keeps nothing of its
    // former team.
    imgRank.source = rank <= MEDALS ? PathUtil.top3Rank(rank) : null;
    labRank.text = rank <= MEDALS ? '' : `${rank}`;
    labName.text = RoleHelper.serAndName(srvname, name);
    labPoint.text = `${point}`;
    listHead.rows.replaceAll(players);
    ItemRendererEffect.pullDownAuto(this);
  }
}
