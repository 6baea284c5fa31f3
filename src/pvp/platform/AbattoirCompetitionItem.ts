/*
 * Shows a battle between two other players with buttons to like, collect, inspect and share it. A
 * tap sends a request through AbattoirCtrl and changes nothing in the row yet. The answer comes
 * back through AbattoirModel to the rows observing it, and change lets the row with the matching
 * index_id take it over. The share countdown lives in the model, so the rows draw the same number.
 */
import type { platform_league } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Lang } from '../../framework/config/Lang';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Share, ShareHelper } from '../../social/share/ShareHelper';
import { colours, full, rowBack } from '../../ui/kit/look';
import { AbattoirCtrl } from './AbattoirCtrl';
import { AbattoirModel, LEAGUE_FIGHT } from './AbattoirModel';

/** A battle, with the list that it was asked for in. */
export interface Competition extends platform_league.TierMatch {
  /**
   * Goes back to the server with a collect request, which names the list as well as the battle.
   */
  readonly get_type: number;
  readonly rank_type?: number | undefined;
}

const button = { is: 'PaperButton', width: 136, height: 64 } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 262 },
  imgBack: rowBack,
  imgLine: { is: 'Picture', midX: 0, top: 14, width: 3, height: 150, source: 'kit/scroll-thumb', alpha: 0.5 },
  left: { is: 'AbattoirCompetitionRoleItem', left: 6, top: 8 },
  right: { is: 'AbattoirCompetitionRoleItem', right: 6, top: 8 },
  grpButtons: {
    is: 'Group', ...full, top: 182, row: { gap: 14, alignX: 'middle' }, parts: {
      btnLike: { is: 'LikeButton', width: 136, height: 64 }, btnCollect: button, btnData: button, btnShare: { ...button, width: 150 },
    },
  },
} satisfies Parts;

/** A battle of others that the player can watch, like, collect and share. */
export class AbattoirCompetitionItem extends BaseItemRender<Competition, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btnLike, btnCollect, btnData, btnShare } = this.ui, ctrl = AbattoirCtrl.ins(), model = AbattoirModel.ins();
    btnData.label = Lang.ABATTOIR_DATA;
    // A battle that is already liked sends nothing, so a like cannot be taken back here.
    this.addTouchEvent(btnLike, () => !this.data.like_state && ctrl.sendCompetitionLike(this.data.index_id));
    this.addTouchEvent(btnCollect, () => {
      const { get_type, rank_type, index_id, collect_state } = this.data;
      // Asks for the opposite of the present state: 0 removes a collected battle, 1 collects it.
      ctrl.sendCompetitionCollect(get_type, rank_type, index_id, collect_state ? 0 : 1);
    });
    this.addTouchEvent(btnData, () => FightCtrl.ins().requestFightRecord(this.data.fid, false));
    this.addTouchEvent(btnShare, () => {
      ShareHelper.open({ shareType: Share.ABATTOIR, shareData: this.data.fid, fightType: LEAGUE_FIGHT });
    });
    this.observe(model.onCompetitionLike, ({ index_id, like_cnt }: platform_league.S2c_SetHotLike) => {
      this.change(index_id, { like_cnt, like_state: 1 });
    });
    this.observe(model.onCompetitionCollect, ({ index_id, like_cnt, set_type: collect_state }: platform_league.S2c_SetCollect) => {
      // Collecting also likes the battle. With collect_state 0 the spread adds nothing, so
      // removing it from the collection leaves an earlier like standing.
      this.change(index_id, { like_cnt, collect_state, ...(collect_state && { like_state: 1 }) });
    });
    this.refreshOn(this.showShare, model.postShareLeft);
  }

  protected override dataChanged(): void {
    const { left, right } = this.ui, { role_left, role_right, a_team_info, t_team_info, win_uid } = this.data;
    // The winner is found by uid, and each side is told separately whether it has won.
    left.setData(role_left, a_team_info, role_left.uid === win_uid);
    right.setData(role_right, t_team_info, role_right.uid === win_uid);
    this.showOwn();
    // Drawn here too, since a row can get its data in the middle of a countdown.
    this.showShare();
  }

  private change(id: number, change: Partial<Competition>) {
    // The answer reaches other rows as well, and a row may have no data yet, hence the optional
    // access.
    if (this.data?.index_id !== id) return;
    // Written into the data object itself, so the change is still there when the same object is
    // drawn again.
    Object.assign(this.data, change);
    this.showOwn();
  }

  /** What the player thinks of it. */
  private showOwn() {
    const { btnLike, btnCollect } = this.ui, { like_cnt: count, like_state, collect_state } = this.data;
    btnLike.show({ count, isLiked: !!like_state, mayLike: true });
    btnCollect.icon = collect_state ? 'img_swjjc_shoucang2_png' : 'img_swjjc_shoucang_png';
    btnCollect.label = Lang.ABATTOIR_COLLECT;
    btnCollect.ui.label.colour = collect_state ? colours.paper.gold : colours.paper.word;
  }

  /** All of them can be shared again at the same second. */
  private showShare() {
    // While seconds remain, the label carries them, the icon goes and the button takes no touch.
    // At 12 it ends in (12s), at 0 the plain label and the icon return.
    const { btnShare } = this.ui, { shareLeft } = AbattoirModel.ins();
    btnShare.label = shareLeft > 0 ? `${Lang.SHARE}(${shareLeft}s)` : Lang.SHARE;
    btnShare.icon = shareLeft > 0 ? null : 'img_swjjc_fenxiang_png';
    btnShare.greyed = shareLeft > 0;
    btnShare.touchable = shareLeft <= 0;
  }
}
