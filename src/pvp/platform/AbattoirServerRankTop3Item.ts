/*
 * Shows one of the first three of a server ranking as a figure on its podium, with a like button.
 * The owner sets rank once and then data on each answer; dataChanged reads both, so rank has to be
 * right before data arrives. A place that nobody holds is given null and keeps only its podium.
 * Likes and red points redraw the button alone.
 */
import type { platform_league } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RedPointModel } from '../../role/RedPointModel';
import { InformationCtrl } from '../../social/information/InformationCtrl';
import { onPicture } from '../../ui/kit/look';
import { AbattoirCtrl } from './AbattoirCtrl';
import { AbattoirModel } from './AbattoirModel';
import { ServerRankHelper } from './ServerRankHelper';
import { showLikes } from './showLikes';

const CLOUDS = 'tier_99_png';
const CUPS = 'icon_swjjc_jifen_png';

/**
 * The cups and the button start hidden, so an item that has had no data yet doesn't show them
 * empty.
 */
const skin = {
  self: { is: 'Self', width: 212, height: 500, touchable: true },
  place: { is: 'PodiumPlace', midX: 0, top: 0 },
  grpCups: {
    is: 'Group', midX: 0, top: 2, row: { gap: 6, alignY: 'middle' }, visible: false, parts: {
      imgCup: { is: 'Picture', width: 30, height: 30 }, labCups: { is: 'Label', ...onPicture.strong, size: 22 },
    },
  },
  btnLike: { is: 'LikeButton', midX: 0, bottom: 0, visible: false },
} satisfies Parts;

/** One of the first three of a server ranking. A tap tells of him, and one on the thumb likes him. */
export class AbattoirServerRankTop3Item extends BaseItemRender<platform_league.Rank | null | undefined, typeof skin> {
  static override skin: object = skin;
  /** His place. */
  rank = 1;

  protected override addEvents(): void {
    this.addTouchEvent(this, () => {
      // The two functions are taken off the helper and called on their own, so they must not rely
      // on this.
      const { data } = this, { getSerType, getFightType } = ServerRankHelper;
      if (data) InformationCtrl.ins().openGuildInformationView(data.uid, data.server_id, getSerType(), getFightType());
    });
    this.addTouchEvent(this.ui.btnLike, () => this.data && AbattoirCtrl.ins().sendLike(this.data.uid, this.data.server_id));
    this.refreshOn(this.showLike, AbattoirModel.ins().onLike, RedPointModel.ins().postServerRPUpdate);
  }

  protected override dataChanged(): void {
    const { data, rank, ui: { place, grpCups, imgCup, labCups, btnLike } } = this;
    grpCups.visible = btnLike.visible = !!data;
    // The podium gets a copy with server_id 0, while data keeps the real one for the like and the
    // information window. An empty place passes its null or undefined on, without a text.
    place.show(rank, data && { ...data, server_id: 0 }, data ? `${ServerRankHelper.serverOf(data)} ${CommonUtils.transNum(data.all_score)}` : undefined);
    if (!data) return;
    // A player with a place in o_rank_no gets the cloud picture and that place; with 0 he gets the
    // cup picture and get_cnt. The text below must follow the same choice.
    imgCup.source = data.o_rank_no ? CLOUDS : CUPS;
    labCups.text = data.o_rank_no ? StringUtils.format(Lang.RANK_NUM, data.o_rank_no) : `${data.get_cnt}`;
    this.showLike();
  }

  private showLike() {
    if (this.data) showLikes(this.ui.btnLike, this.data);
  }
}
