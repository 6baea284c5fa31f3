/*
 * Draws a match with both players, their heroes, the score and the winner, and offers to watch it,
 * look into the line-ups, keep it or share it. dataChanged draws the whole row, while showPublic
 * redraws just what can change later. Keeping a match goes round through AppointFightCtrl: the
 * button changes when the model's changeMatch reports new numbers, not at the tap.
 */
import { FightType } from '../../battle/sim/fightTypes';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { RoleHelper } from '../../role/RoleHelper';
import { Share, ShareHelper } from '../../social/share/ShareHelper';
import { showPlayer } from '../../ui/head/showPlayer';
import { fitWords } from '../../ui/kit/fitWords';
import { colours } from '../../ui/kit/look';
import { AppointFightCtrl } from './AppointFightCtrl';
import { AppointFightModel, type Match } from './AppointFightModel';
import { resultSkin } from './resultSkin';

const NAME = { size: 20, width: 290 };
const WON = 'img_zhengbasai_sheng_ysz_png';
const LOST = 'img_zhengbasai_bai_ysz_png';

const fullName = ({ server_name, name }: Match['r_role']) => RoleHelper.serAndName(server_name, name);

/** Nobody is told of a hidden team. */
const heroesOf = (team: Match['r_team_info']) => (team?.is_hide ? [] : (team?.hero_info ?? []).toSorted((a, b) => a.pos - b.pos));

/** A match that the player can watch, look into, keep and share. */
export class AppointFightResultBase extends BaseItemRender<Match, typeof resultSkin> {
  static override skin: object = resultSkin;

  protected override addEvents(): void {
    const { btnWatch, btnArray, btnCollect, btnShare } = this.ui;
    btnWatch.label = Lang.APPOINT_FIGHT_WATCH;
    btnArray.label = Lang.APPOINT_FIGHT_LINEUP;
    btnCollect.label = Lang.ABATTOIR_COLLECT;
    btnShare.label = Lang.SHARE;
    btnShare.icon = 'img_swjjc_fenxiang_png';
    // The handlers read this.data at the tap, so they fit whatever match the row shows by then.
    this.addTouchEvent(btnWatch, () => Vopen('AppointFightResultRecord', this.data));
    this.addTouchEvent(btnArray, () => Vopen('AppointFightArrayInfo', this.data));
    this.addTouchEvent(btnCollect, () => {
      const { index_id, OtherHall: { collect_state } } = this.data;
      // Sends the opposite of the present state: a kept match sends 0, another one 1.
      AppointFightCtrl.ins().sendCollect(index_id, collect_state ? 0 : 1);
    });
    this.addTouchEvent(btnShare, () => this.share());
    // changeMatch hands on the index_id of the match, and rows with another one do nothing. It has
    // already put the new OtherHall into the matches of the lists, so no data needs to be set
    // here. The ?. covers a row that has no match yet.
    this.observe(AppointFightModel.ins().changeMatch, (id: number) => id === this.data?.index_id && this.showPublic());
  }

  protected override dataChanged(): void {
    const { comHead, labName, listLeft, comHead2, labName2, listRight, imgState, imgState2, labKind, labScore } = this.ui;
    // Mind the names: what begins with r_ is drawn on the left, and t_role and l_ on the right.
    // With r_win_cnt 2 and l_win_cnt 1 the score reads 2 : 1.
    const { r_role, t_role, r_team_info, l_team_info, OtherHall: { launch_type, r_win_cnt, l_win_cnt, win_uid } } = this.data;
    showPlayer({ comHead, labName }, r_role);
    showPlayer({ comHead: comHead2, labName: labName2 }, t_role);
    // Has to follow showPlayer, which puts in the names that are fitted here.
    for (const label of [labName, labName2]) fitWords(label, NAME.size, NAME.width);
    listLeft.rows.replaceAll(heroesOf(r_team_info));
    listRight.rows.replaceAll(heroesOf(l_team_info));
    // Each side is compared with the winner by itself, so a win_uid that matches neither player
    // marks both as lost.
    imgState.source = win_uid === r_role.uid ? WON : LOST;
    imgState2.source = win_uid === t_role.uid ? WON : LOST;
    // A kind that the configuration doesn't know leaves the label empty.
    labKind.text = Conf.LaunchBattleType[launch_type]?.LaunchName ?? '';
    labScore.text = `${r_win_cnt} : ${l_win_cnt}`;
    this.showPublic();
  }

  /** What others think of it, and the player himself. */
  protected showPublic(): void {
    const { btnCollect } = this.ui, isKept = !!this.data.OtherHall.collect_state;
    btnCollect.icon = isKept ? 'img_swjjc_shoucang2_png' : 'img_swjjc_shoucang_png';
    btnCollect.ui.label.colour = isKept ? colours.paper.gold : colours.paper.word;
  }

  private share() {
    const { r_role, t_role, OtherHall: { fid_result } } = this.data, fightType = FightType.APPOINTED;
    // A match can consist of several fights, and the ids of all of them are shared. The left name
    // is again that of r_role, as in the row.
    const fids = fid_result.map(({ fid }) => fid);
    ShareHelper.open({ shareType: Share.BATTLE, shareData: fids, fightType, lName: fullName(r_role), rName: fullName(t_role) });
  }
}
