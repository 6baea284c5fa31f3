/*
 * Sends the requests of the guild war and passes the answers to GuildRelicModel, which the views
 * listen to. Messages that the server sends unasked are registered in the constructor, and several
 * share a model method with the answer to a request, so both ways end in the same state. Most
 * requests return nothing to the caller; only the few with a done callback report back, after the
 * model has been updated. Lists that come in pages are emptied when their first page arrives.
 */
import type { cclubleague } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { BaseController } from '../../framework/event/BaseController';
import { call } from '../../framework/event/features';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { WinPushMgr } from '../../framework/view/WinPushMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { GuildScopeHelper } from '../core/GuildScopeHelper';
import { hasGuild } from '../core/joining';
import { GuildRelicModel } from './GuildRelicModel';

const TOLD = 'GUILD_RELIC_WAR';
const WAR = 1;

/** The pages of the main window. */
export const Page = { LEAGUE: 1, KNOCKOUT: 2 } as const;

/** The war's questions. Which operation of the model an answer goes to is settled here. */
export class GuildRelicCtrl extends BaseController<GuildRelicModel> {
  constructor() {
    super(GuildRelicModel.ins());
    const { model } = this;
    this.listen(763, (finish) => model.setRelicMatchFinish(finish));
    // Goes to the same method as the answer to requestMap, so an unasked map replaces the one in
    // the model in the same way.
    this.listen(841, (map) => model.getRelicMapViewBack(map));
    // Unlike the answer in requestPoint, no open argument is passed.
    this.listen(842, (point) => model.getDefendRecordInfoInfoBack(point));
    this.listen(850, (guess) => model.getGuessMainBack(guess));
    this.listen(851, (record) => model.getRecordInfoBack(record));
    this.listen(852, (page) => this.showPage(page));
    // The content of this message is not used; it only causes the main state to be fetched again,
    // with flag left false.
    this.listen(860, () => this.requestRelicMain());
  }

  // How the war stands

  /** `flag`: the player wants to go in; the guild's hall leads him. */
  requestRelicMain(flag = false): void {
    this.send(752, {}, (main) => this.model.getMainDataBack(main, flag));
  }

  requestDisplay(display_type: number): void {
    this.send(768, { display_type }, (page) => this.showPage(page));
  }

  /**
   * Every display_type other than KNOCKOUT is treated as the league's page. Both the answer to
   * requestDisplay and the unasked message come through here.
   */
  private showPage(page: cclubleague.S2c_display_ui) {
    if (page.display_type === Page.KNOCKOUT) this.model.getPeakDataBack(page);
    else this.model.getHarryDataBack(page);
  }

  requestRank(rank_type: number): void {
    this.send(757, { rank_type }, (rank) => this.model.getRankInfoBack(rank));
  }

  requestScoreRank(): void {
    this.send(754, {}, (rank) => this.model.getScoreRankInfoBack(rank));
  }

  requestSeason(): void {
    this.send(761, {}, (season) => this.model.getSeasonInfoBack(season));
  }

  /** All pages; the first one begins the list anew. */
  requestSeasonRecord(index = 0): void {
    this.send(758, { index }, (record) => {
      // Emptied with the answer rather than with the request, so the old records stay readable
      // while waiting. Later pages have an index above 0 and skip this.
      if (!index) this.model.seaRecordInfo = [];
      this.model.getSeaRecordInfoBack(record);
      // Each answer fetches the next page until next_index is 0 or absent. With answers naming 2,
      // then 3, then 0, three requests are sent in all.
      if (record.next_index) this.requestSeasonRecord(record.next_index);
    });
  }

  requestLog(log_type: number): void {
    this.send(770, { log_type }, (log) => this.model.getLogInfoBack(log));
  }

  requestLottery(cnt: number): void {
    this.send(766, { cnt }, (reward) => this.model.getLotteryRewardBack(reward));
  }

  /** Tells who has just come in that strongholds can be attacked, once a day at most. */
  showJumpDialog(): void {
    const { ClubGrade, LiveCnt } = Conf.CClubLeagueBaseData, key = GuildScopeHelper.getKey(TOLD);
    // An attribute that is missing or not a number counts as grade 0.
    const grade = Number(RoleModel.ins().getAttrValue(RoleAttr.ClubGrade)) || 0;
    // The saved mark is checked before anything is sent, so later calls under the same key cost no
    // request.
    if (grade < ClubGrade || CommonUtils.getCheckBState(key)) return;
    this.send(752, {}, (main) => {
      this.model.getMainDataBack(main);
      // Leaves before the mark is saved: someone who comes in while no war is on, without an
      // opponent or with act_cnt below LiveCnt, can still be told later.
      if (main.is_act !== WAR || !main.battle_club || main.act_cnt < LiveCnt) return;
      CommonUtils.saveCheckBState(key, true);
      // A function rather than a value, because the guild may be left or the war may end between
      // queueing the window and showing it.
      const isDue = () => hasGuild() && this.model.relicMainInfo.is_act === WAR;
      WinPushMgr.addWin({ view: 'GuildRelicTipsView', doViews: ['AirShipView', 'BattleView'], isDue, isNews: true });
    }, () => {});
  }

  // The strongholds

  /** 1 those of the other guild, 2 the own ones. */
  requestMap(comm_type: number): void {
    // Set before sending, so that the model already knows whose map it is when the answer comes.
    this.model.setRequesType(comm_type);
    this.send(755, { comm_type }, (map) => this.model.getRelicMapViewBack(map));
  }

  /** `open`: its window opens with the answer. */
  requestPoint(club_id: number, uid: number, open = false): void {
    this.send(771, { club_id, uid }, (point) => this.model.getDefendRecordInfoInfoBack(point, open));
  }

  requestPointRecord(club_id: number, uid: number): void {
    this.send(762, { club_id, uid }, (record) => this.model.getRelicByPointInfoBack(record));
  }

  /** The first page begins the list anew. */
  requestWarRecord(index = 0): void {
    this.send(765, { index }, (record) => {
      // Same rule as for the season's records, but the pages that follow are not fetched here; the
      // window asks for them while it is scrolled.
      if (!index) this.model.setOtherWardRecordList([]);
      this.model.getRelicWardRecodeViewBack(record);
    });
  }

  /** Shows a player of the war, or his hero at a place of his line-up. */
  lookAt(uid: number, club_id: number, server_id: number, heroPos?: number): void {
    const { model } = this;
    // Compared with undefined, not tested for truth, so place 0 still counts as a hero. Both
    // fields are set before the call, since they tell the model whether a hero or the whole player
    // is meant.
    Object.assign(model, { isClickHero: heroPos !== undefined, clickHeroPos: heroPos ?? 0 });
    // The last argument clears the mark again, so that a later look at a player is not taken for
    // one at a hero.
    call('InformationCtrl.openGuildMatchInfoView', uid, club_id, server_id, undefined, () => (model.isClickHero = false));
  }

  // The knockout

  requestRise(group_no: number): void {
    this.send(760, { group_no }, (rise) => this.model.getRiseMainInfoBack(rise));
  }

  requestGuess(): void {
    this.send(772, {}, (guess) => this.model.getGuessMainBack(guess));
  }

  requestSetGuess(group_no: number, rise_index: number, club_id: number, done?: (reply: cclubleague.S2c_set_guness) => void): void {
    this.send(756, { group_no, rise_index, club_id }, (reply) => {
      // The model is updated first, so done can already read the new guess from it.
      this.model.getGuessGuildBack(reply);
      done?.(reply);
    });
  }

  requestGuessRecord(): void {
    this.send(840, {}, (record) => this.model.getGuessRecordInfoBack(record));
  }

  requestBattleList(group_no: number, rise_index: number): void {
    this.send(767, { group_no, rise_index }, (list) => this.model.getBattleListBack(list));
  }

  requestBattleRecord(): void {
    this.send(773, {}, (record) => this.model.getRecordInfoBack(record));
  }

  requestTeams(): void {
    this.send(759, {}, (teams) => this.model.getSettingListBack(teams));
  }

  /** The teams that fight, and in which order, as the model holds them. */
  saveTeams(done?: () => void): void {
    // A team that does not fight is sent with sort_num 0 whatever the model holds: is_battle 0
    // with sort_num 3 goes out as 0. Missing numbers become 0 too.
    const role_info = this.model.settingTeamList.map(({ uid, battle_type, is_battle = 0, sort_num = 0, is_hide = 0 }) =>
      ({ uid, battle_type, is_battle, is_hide, sort_num: is_battle ? sort_num : 0 }));
    this.send(764, { role_info }, (teams) => {
      // The model takes over the teams as the server returns them, not as they were sent, and only
      // then is done called.
      this.model.getSettingListBack(teams);
      done?.();
    });
  }

  requestBox(box_type: number): void {
    this.send(753, { box_type }, (boxes) => this.model.getBoxInfoBack(boxes));
  }

  requestBoxReward(box_type: number, box_no: number): void {
    this.send(769, { box_type, box_no }, (box) => this.model.getBoxRewardBack(box));
  }
}
