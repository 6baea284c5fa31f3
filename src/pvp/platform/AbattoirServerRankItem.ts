/*
 * Draws a row of the server rankings, with the player's server and a button to like him. person
 * reads the league entry out of the row's data, and both the drawing and the tap go through it.
 * The like button is drawn by showLikes, once with the row and again whenever likes or red points
 * change.
 */
import type { platform_league } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { RedPointModel } from '../../role/RedPointModel';
import { onPaper } from '../../ui/kit/look';
import { CmnRankItem } from '../../ui/rank/CmnRankItem';
import type { RankItem } from '../../ui/rank/RankItem';
import { RankRowSkin } from '../../ui/rank/rankSkins';
import { AbattoirCtrl } from './AbattoirCtrl';
import { AbattoirModel } from './AbattoirModel';
import { LeagueRankHelper } from './LeagueRankHelper';
import { showLikes } from './showLikes';

/**
 * Two parts of the shared row are dropped: the score, which isn't wanted here, and grpName, which
 * is built anew with room for the server and the cups.
 */
const { lblScore: _, grpName: __, ...row } = RankRowSkin;

const skin = {
  ...row,
  grpName: {
    is: 'Group', x: 212, midY: 0, column: { gap: 6 }, parts: {
      labName: { is: 'Label', ...onPaper.strong },
      labServer: { is: 'Label', ...onPaper.note, size: 20 },
      grpCups: {
        is: 'Group', row: { gap: 6, alignY: 'middle' }, parts: {
          imgCup: { is: 'Picture', width: 26, height: 26, source: 'icon_swjjc_jifen_png' }, labCups: { is: 'Label', ...onPaper.strong, size: 22 },
        },
      },
    },
  },
  btnLike: { is: 'LikeButton', right: 22, midY: 0 },
} satisfies Parts<'own' | 'top' | 'other'>;

/** Somebody in the rankings of the servers. The player can like him. */
export class AbattoirServerRankItem extends CmnRankItem<typeof skin> {
  static override skin: object = skin;
  /**
   * The server has a label of its own in this row, which setUI fills.
   */
  protected override readonly withServer = false;

  private get person(): platform_league.Rank | undefined {
    return this.data?.roleInfo?.extar as platform_league.Rank | undefined;
  }

  protected override addEvents(): void {
    // A player is named to the server by uid and server_id together.
    this.addTouchEvent(this.ui.btnLike, () => this.person && AbattoirCtrl.ins().sendLike(this.person.uid, this.person.server_id));
    this.refreshOn(this.showLike, AbattoirModel.ins().onLike, RedPointModel.ins().postServerRPUpdate);
  }

  protected override setUI(_item: RankItem): void {
    const { labServer, imgCup, labCups } = this.ui, { person } = this;
    if (!person) return;
    const { o_rank_no: place, get_cnt } = person;
    labServer.text = LeagueRankHelper.serverOf(person);
    // Somebody with a place in o_rank_no shows that place instead of his cups. The picture also
    // leaves the layout, so that the text moves up to the left edge. A place of 3 gives the
    // formatted 3; a place of 0 gives the cup picture and get_cnt.
    imgCup.visible = imgCup.inLayout = !place;
    labCups.text = place ? StringUtils.format(Lang.ABATTOIR_TIP20, place) : `${get_cnt}`;
    this.showLike();
  }

  private showLike() {
    // An event may come while the row has no data yet.
    if (this.person) showLikes(this.ui.btnLike, this.person);
  }
}
