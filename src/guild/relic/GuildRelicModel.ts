/*
 * Keeps the answers about the guild war and reshapes them for the windows: bracket places, boxes,
 * team order, strongholds and records. Most operations store first and raise their event
 * afterwards, so a listener that reads the fields finds the new state; rankings, season
 * information and logs are not stored and travel with the event. The phase is derived at each
 * reading from the last main answer. Some answers depend on what was set before: the map on
 * requesType, a stronghold's window on id, a player's hero on isClickHero. The team lists hold
 * shared entries that are changed in place and put in order when they are read.
 */
import type { cclubleague, role } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseModel } from '../../framework/event/BaseModel';
import { DateUtils } from '../../framework/util/DateUtils';
import { Stamp } from '../../framework/util/timeStyles';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { OthersHeroHelper } from '../../hero/collection/others/OthersHeroHelper';
import { GuildRelicHeroInfo } from '../../records/GuildRelicHeroInfo';
import { ASSIST, SHOWN_ASSIST } from '../../records/places';
import { RewardHelp } from '../../records/RewardHelp';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleModel } from '../../role/RoleModel';
import { SpiritHelper } from '../../summon/spirit/SpiritHelper';
import { GuildRelicConst } from '../../ui/head/GuildRelicConst';
import { ownGuild } from '../core/joining';
import { isAfterBattle, isGuess, isTrim, stageOf } from './phase';
import type {
  Attacker, MagicPlace, RelicBoxInfo, RelicLogInfo, RelicRiseInfo, RoundEntry, Stronghold, TeamEntry, TeamHero,
} from './records';

const { HAVE_HERO } = GuildRelicConst.HERO_ITEM_TYPE;
/** The first places of a bracket's columns, the best first, and the group of the last eight. */
const COLUMNS = [14, 12, 8, 0];
/**
 * The columns hold 8, 4, 2 and 1 places, which makes 15. They begin at 0, 8, 12 and 14, so this
 * number and COLUMNS must change together.
 */
const PLACES = 15;
const LAST_GROUP = 9;
/**
 * Added to the column in the last group, so that its states run from 3 to 6 where those of the
 * other groups run from 0 to 3.
 */
const LAST_EIGHT = 3;
/**
 * Places count from 1, as pos does in the answer.
 */
const MAGIC_PLACES = [1, 2, 3];
/**
 * The star count at which a stronghold opens the pursuit window instead of the information window.
 */
const RUIN = 3;

/**
 * A player can have more than one team, so the uid alone does not tell them apart. Comparing
 * fields rather than objects lets a caller pass a copy.
 */
const isSame = (one: TeamEntry, other: TeamEntry) => one.uid === other.uid && one.battle_type === other.battle_type;

/**
 * The guilds' war for relics. Each answer of the server has an operation that keeps it and raises an event: see
 * `GuildRelicCtrl` for which is which.
 */
export class GuildRelicModel extends BaseModel {
  /**
   * Empty until the first answer, so readers need a fallback for each field.
   */
  relicMainInfo: Partial<cclubleague.S2c_comm_ui> = {};
  relicHarryViewInfo: Partial<cclubleague.S2c_display_ui> = {};
  relicPeakViewInfo: Partial<cclubleague.S2c_display_ui> = {};
  lotteryInfo: Partial<cclubleague.S2c_rand_reward> = {};
  guessMainInfo: Partial<cclubleague.S2c_guness_ui> = {};
  riseMainInfo: Partial<cclubleague.S2c_rise_uid> = {};
  riseInfoAry: RelicRiseInfo[] = [];
  /** With `isGet`: the player has opened one of them. */
  boxMainInfo: Partial<cclubleague.S2c_box_ui> & { isGet?: boolean } = {};
  boxInfoAry: RelicBoxInfo[] = [];
  /** All pages that have come. */
  seaRecordInfo: cclubleague.Season[] = [];
  /** The guilds of the battles that were asked for last. */
  club_infos: readonly cclubleague.Guild[] = [];
  /**
   * Keeps its former content when an answer comes while the bracket is not on show.
   */
  battleTeamList: RoundEntry[] = [];
  /**
   * The order is in sort_num, not in the position: after a swap the array is out of order until
   * sortTeamList runs.
   */
  currSetFightTeamList: TeamEntry[] = [];
  currNotFightTeamList: TeamEntry[] = [];

  /** The next answer about a player is for one of his heroes, at that place. Who asks so clears it. */
  isClickHero = false;
  /**
   * Has a meaning only while isClickHero is set.
   */
  clickHeroPos = 0;

  /** Whose strongholds the map shows. */
  requesType = 0;
  _relicMapInfo: cclubleague.S2c_comm_battle_ui | undefined;
  /**
   * This is the answer object itself, not a copy; opening a stronghold from the map also writes id
   * and server_id into it.
   */
  _pointInfo: Stronghold | undefined;
  /**
   * Heroes of the first team of the stronghold; heroTwoInfo has those of the second. The assisting
   * heroes are kept apart and joined on by the getters.
   */
  heroInfo: TeamHero[] = [];
  heroTwoInfo: TeamHero[] = [];
  assist_info: TeamHero | undefined;
  assist_Twoinfo: TeamHero | undefined;
  spiritInfo: ReturnType<typeof SpiritHelper.getSpiritArr> = [];
  magicInfo: MagicPlace[] = [];
  defendRecordInfo: { def_role: Attacker[] } | undefined;
  selfWarRecordList: readonly cclubleague.Attack[] = [];
  otherWarRecordList: readonly cclubleague.Attack[] = [];
  nextIndex = 0;
  matchFinish: cclubleague.S2c_match_finish | undefined;
  recordBattleHero: readonly TeamHero[] = [];
  /** The stronghold and the server that are looked at. */
  id = 0;
  server_id = 0;
  /** The battles of the last challenge. */
  fids: readonly string[] = [];

  // The phase

  private get code(): number {
    // Before any main answer the code is 0, which reads as the battle phase of the first stage.
    return this.relicMainInfo.is_act ?? 0;
  }

  get getIsInPeakGuess(): boolean {
    return isGuess(this.code);
  }

  get getIsInPeakTrim(): boolean {
    return isTrim(this.code);
  }

  /**
   * Works on the code passed in, not on the stored one, so a stage can be asked for without
   * changing the model.
   */
  getStrongIndex(code: number): number {
    return stageOf(code);
  }

  /** "16强赛 竞猜阶段"; a rest can be said without its stage. */
  getRiseStateName(short = false): string {
    // The stage is an index into the names. Code 14 gives stage 3, "4强赛", and as it is a rest the
    // whole title is "4强赛 休整阶段".
    const stage = Lang.RELIC_RISE_NAME[stageOf(this.code)]!;
    // The rest is settled first, because short has an effect here alone; guess and battle phases
    // name their stage in either case.
    if (isTrim(this.code)) return short ? Lang.RELIC_TRIM : `${stage} ${Lang.RELIC_TRIM}`;
    return `${stage} ${isGuess(this.code) ? Lang.RELIC_GUESS : Lang.RELIC_BATTLE}`;
  }

  get getRiseStateName2(): string {
    // The stage index becomes part of the picture's name, so stage 3 gives
    // img_bpzb_3qiangsai_ysz_png.
    return `img_bpzb_${stageOf(this.code)}qiangsai_ysz_png`;
  }

  /** Can the battles of the day still be looked at? */
  get isEndPreViewTime(): boolean {
    // Measured by the server's time, so a wrong clock on the device does not open or close the
    // battles.
    return isAfterBattle(GameSceneModel.ins().serverTime);
  }

  // The main windows

  /** `flag`: the player wants to go in. */
  getMainDataBack(body: cclubleague.S2c_comm_ui, flag = false): void {
    this.relicMainInfo = body;
    // The flag is not stored; it reaches just those who listen at this moment.
    this.dispatch('GET_MAIN_INFO_BACK', flag);
  }

  getHarryDataBack(body: cclubleague.S2c_display_ui): void {
    this.relicHarryViewInfo = body;
    this.dispatch('GET_HARRY_INFO_BACK');
  }

  getPeakDataBack(body: cclubleague.S2c_display_ui): void {
    this.relicPeakViewInfo = body;
    this.dispatch('GET_PEAK_INFO_BACK');
  }

  getLotteryRewardBack(body: Partial<cclubleague.S2c_rand_reward>): void {
    this.lotteryInfo = body;
    this.dispatch('GET_LOTTERY_INFO_BACK');
  }

  getRankInfoBack(body: cclubleague.S2c_comm_rank): void {
    this.dispatch('GET_RANK_INFO_BACK', body);
  }

  getScoreRankInfoBack(body: Partial<cclubleague.S2c_score_rank>): void {
    this.dispatch('GET_SCORE_INFO_BACK', body);
  }

  getSeasonInfoBack(body: cclubleague.S2c_season_info): void {
    this.dispatch('GET_SEASON_INFO_BACK', body);
  }

  getSeaRecordInfoBack({ club_record = [] }: Partial<cclubleague.S2c_tale_ui>): void {
    // Pages are put behind the earlier ones in a new array. Duplicates are not looked for, so
    // whoever starts again from the first page has to empty the field before.
    this.seaRecordInfo = [...this.seaRecordInfo, ...club_record];
    this.dispatch('GET_SEASON_RECORD_BACK');
  }

  getLogInfoBack({ battle_log = [], log_type }: cclubleague.S2c_battle_log): void {
    // Read once for the whole list, so that all entries are compared with the same guild.
    const own = ownGuild();
    this.dispatch('GET_LOG_INFO_BACK', battle_log.map((entry) => this.disposeLogInfo(entry, log_type, own)));
  }

  disposeLogInfo({ log_time, log_str, log_no, club_id }: cclubleague.Log, LogType: number, guildId: number): RelicLogInfo {
    // With a string as its pattern, replace touches the first space only; that one gap is widened.
    const LogDate = DateUtils.getFormatByTimeStamp(log_time, Stamp.DAY_AND_TIME).replace(' ', '   ');
    return { LogDate, LogContent: log_str, LogNo: log_no, LogType, IsMyGuild: club_id === guildId };
  }

  // The knockout

  getRiseMainInfoBack(body: cclubleague.S2c_rise_uid): void {
    const { rise_info = [], group_no } = body;
    this.riseMainInfo = body;
    // Entries are taken by their position, not by rise_index. A missing one still yields a record,
    // so there are always 15, and entries beyond the fifteenth are left out.
    this.riseInfoAry = Array.from({ length: PLACES }, (_, slot) => this.disposeRiseInfo(rise_info[slot], slot, group_no));
    this.dispatch('GET_RISE_INFO_BACK');
  }

  disposeRiseInfo(entry: cclubleague.Rise | undefined, slot: number, group: number): RelicRiseInfo {
    // findIndex takes the first match, so COLUMNS must descend, and its closing 0 catches every
    // remaining slot. Slot 9 misses 14 and 12 and matches 8 at index 2, which gives column 4 - 1 -
    // 2 = 1.
    const column = COLUMNS.length - 1 - COLUMNS.findIndex((first) => slot >= first);
    // Slot 14 is column 3: state 3 in an ordinary group, and 3 + 3 = 6 in the last one.
    const RiseState = column + (group === LAST_GROUP ? LAST_EIGHT : 0);
    // An empty place carries nothing but its state, so a missing GuildId marks it.
    return entry ? {
      RiseState, GuildId: entry.club_id, GuildName: entry.club_name, GuildHead: entry.club_photo, GuildHeadBtm: entry.club_last,
      ServerId: entry.server_id, ServerName: entry.server_name, IsPass: entry.is_pass, BattleState: entry.battle_state,
      RiseGroup: group, RiseIndex: entry.rise_index,
    } : { RiseState };
  }

  getGuessMainBack(body: cclubleague.S2c_guness_ui): void {
    this.guessMainInfo = body;
    this.dispatch('GET_GUESS_MAIN_INFO_BACK');
  }

  getGuessGuildBack({ left_guness_cnt }: cclubleague.S2c_set_guness): void {
    // This answer brings just the number of guesses left, so the rest of the stored information is
    // carried over. The event is the same as for a full answer, and the windows need no second
    // handler.
    this.guessMainInfo = { ...this.guessMainInfo, left_guness_cnt };
    this.dispatch('GET_GUESS_MAIN_INFO_BACK');
  }

  getGuessRecordInfoBack(body: Partial<cclubleague.S2c_guness_record>): void {
    this.dispatch('GET_GUESS_RECORD_BACK', body);
  }

  getRecordInfoBack({ club_infos = [], dan_formation = [], battle_state }: Partial<cclubleague.S2c_dan_record>): void {
    // Stored before the event goes out, since a listener may ask getCurServerName while it draws
    // the battles.
    this.club_infos = club_infos;
    this.dispatch('GET_RECORD_INFO_BACK', dan_formation, battle_state);
  }

  getCurServerName({ club_id }: { club_id: number }): string {
    // A guild that was not in the last record answer gives an empty name.
    return this.club_infos.find((guild) => guild.club_id === club_id)?.server_name ?? '';
  }

  /** Only who looks at the bracket gets to see it. */
  getBattleListBack({ dan_formation = [] }: Partial<cclubleague.S2c_battle_list>): void {
    const view = Vmgr.getView('GuildRelicRiseMainView');
    // When the bracket's window is missing, hidden or on another tab, the answer is neither stored
    // nor shown.
    if (!view?.isShow || !view.isShowTab(0)) return;
    let wins = 0;
    this.battleTeamList = dan_formation.map((round) => {
      // A lost round, or one without left_info, sets the count back. Results 1, 1, 0, 1 give 1, 2,
      // 0, 1.
      wins = round.left_info?.is_suc ? wins + 1 : 0;
      // A won round is copied to take the count, which leaves the answer unchanged; a lost one
      // passes through without LeftWinNum.
      return wins ? { ...round, LeftWinNum: wins } : round;
    });
    Vopen('GuildRelicBattleView');
  }

  setRelicMatchFinish(body: cclubleague.S2c_match_finish): void {
    this.matchFinish = body;
    Vopen('GuildRelicVsResult', body);
  }

  // Its boxes

  getBoxInfoBack(body: cclubleague.S2c_box_ui): void {
    const { box_info = [], box_type } = body;
    this.boxInfoAry = box_info.map((box) => this.disposeBoxInfo(box, box_type));
    // A box counts as the player's own when it has both a reward and his uid. The uid alone, or a
    // reward that went to somebody else, is not enough.
    const isGet = this.boxInfoAry.some(({ Reward, Uid }) => Reward && Uid && RoleModel.checkSelfUid(Uid));
    this.boxMainInfo = { ...body, isGet };
    this.dispatch('GET_BOX_INFO_BACK');
  }

  /** The player has opened one. */
  getBoxRewardBack({ box_info: box }: cclubleague.S2c_box_reward): void {
    this.boxMainInfo.isGet = true;
    // The new record takes its type from the old one, because disposeBoxInfo needs it as a
    // separate argument. The other boxes keep their objects, and an unknown number changes none.
    this.boxInfoAry = this.boxInfoAry.map((old) => (old.BoxNo === box.box_no ? this.disposeBoxInfo(box, old.BoxType) : old));
    this.dispatch('GET_BOX_INFO_BACK');
  }

  disposeBoxInfo({ box_no, uid, name, server_name, reward = [] }: cclubleague.Box, BoxType: number): RelicBoxInfo {
    // One reward is shown for each box, the first; an unopened box has none, and then Reward is
    // left out altogether.
    const Reward = reward[0] && RewardHelp.disposeRewardInfo(reward[0])[0];
    // IsGet here means that somebody has opened the box, whereas isGet of boxMainInfo is about the
    // player himself.
    return { BoxNo: box_no, BoxType, IsGet: !!uid, PlayerName: name, Uid: uid, ServerName: server_name, ...(Reward && { Reward }) };
  }

  // The order of the guild's teams

  getSettingListBack({ role_info = [] }: Partial<cclubleague.S2c_dan_formation>): void {
    // Numbers are given in the order of the answer after the others are taken out: teams 1, 8, 2,
    // 3, 9 with 8 and 9 not fighting become 1, 2, 3.
    this.currSetFightTeamList = numbered(role_info.filter(({ is_battle }) => is_battle));
    this.currNotFightTeamList = role_info.filter(({ is_battle }) => !is_battle);
    this.dispatch('REFRESH_SETTING_LIST');
  }

  /** Those who fight in their order, and then the others. */
  get settingTeamList(): TeamEntry[] {
    // Sorts the stored lists themselves before joining them. The result is a new array, but its
    // entries are the shared ones, so a change to an entry reaches the model.
    this.sortTeamList();
    return [...this.currSetFightTeamList, ...this.currNotFightTeamList];
  }

  private fighting(entry: TeamEntry): TeamEntry | undefined {
    // Gives the stored entry, which may be another object than the one passed in, or undefined for
    // a team that does not fight.
    return this.currSetFightTeamList.find((one) => isSame(one, entry));
  }

  setFightIsHide(entry: TeamEntry, flag = 0): void {
    const found = this.fighting(entry);
    // Written into the stored entry without raising an event; a team that does not fight is passed
    // over.
    if (found) found.is_hide = flag;
  }

  get getFightHideNum(): number {
    return this.currSetFightTeamList.filter(({ is_hide }) => is_hide).length;
  }

  /** It does not fight any more. */
  deleteFightTeam(entry: TeamEntry): void {
    entry.is_battle = 0;
    this.currNotFightTeamList.push(entry);
    const found = this.fighting(entry);
    // Closes the gap that is left: taking the first out of three makes the other two 1 and 2.
    // Numbers follow the array's present order. The removed entry keeps its old sort_num, which
    // does not matter among the others, as they go by score.
    this.currSetFightTeamList = numbered(this.currSetFightTeamList.filter((one) => one !== found));
    this.dispatch('REFRESH_SETTING_LIST');
  }

  /** Two change their places. */
  changeFightTeam(a: TeamEntry, b: TeamEntry): void {
    const one = this.fighting(a), other = this.fighting(b);
    // Just the numbers are swapped; the array follows at the next sort. If either team does not
    // fight, nothing changes, though the event is still raised.
    if (one && other) [one.sort_num, other.sort_num] = [other.sort_num, one.sort_num];
    this.dispatch('REFRESH_SETTING_LIST');
  }

  /** It fights first. */
  stickFightTeam(entry: TeamEntry): void {
    const found = this.fighting(entry), place = found?.sort_num ?? 0;
    // Teams ahead of it move back by one and those behind stay, so the numbers remain without
    // gaps. For the third team, 1 and 2 become 2 and 3. A team that was not found has place 0, and
    // then none moves.
    for (const one of this.currSetFightTeamList) if ((one.sort_num ?? 0) < place) one.sort_num = (one.sort_num ?? 0) + 1;
    // Has to follow the loop: a 1 set earlier would be below the old place and be raised to 2.
    if (found) found.sort_num = 1;
    this.dispatch('REFRESH_SETTING_LIST');
  }

  sortTeamList(): void {
    // Lowest number first here, highest score first below; a missing value counts as 0.
    this.currSetFightTeamList.sort((a, b) => (a.sort_num ?? 0) - (b.sort_num ?? 0));
    this.currNotFightTeamList.sort((a, b) => (b.score ?? 0) - (a.score ?? 0));
  }

  // The map of strongholds

  setRequesType(kind: number): void {
    // Must be set before the map is asked for, since getRelicMapViewBack drops answers of another
    // kind.
    this.requesType = kind;
  }

  /** What was asked for before the player turned to the other side comes too late. */
  getRelicMapViewBack(body: cclubleague.S2c_comm_battle_ui): void {
    // The map that was kept stays, and no event is raised.
    if (body.comm_type !== this.requesType) return;
    this._relicMapInfo = body;
    this.dispatch('RELIC_MAPVIEW_BACK');
  }

  getRelicMapInfo(): cclubleague.S2c_comm_battle_ui | undefined {
    return this._relicMapInfo;
  }

  getRelicMapPoint(): readonly cclubleague.Point[] | undefined {
    return this._relicMapInfo?.point_info;
  }

  /** The two guilds that are at war, that one first. */
  sidesFrom(club_id: number): (cclubleague.Guild | undefined)[] {
    const { own_club: own, battle_club: foe } = this._relicMapInfo ?? {};
    // An id that is not the own guild's puts the foe first, even if it belongs to neither. Before
    // the first map both sides are undefined.
    return own?.club_id === club_id ? [own, foe] : [foe, own];
  }

  setViewData(id: number): void {
    this.id = id;
  }

  setSeverId(id: number): void {
    this.server_id = id;
  }

  // One stronghold

  /** `open`: the player has asked for it on the map. */
  getDefendRecordInfoInfoBack(body: cclubleague.S2c_battle_info, open = false): void {
    const { role_info = [], elfs, treesGrade, magicBoxUnlockInfo = [], magicData = [] } = body, [one, two] = role_info;
    // Everything of the stronghold seen before is dropped first; otherwise one with a single team,
    // or none, would still show the earlier heroes.
    this.heroInfo = [];
    this.heroTwoInfo = [];
    this.assist_info = this.assist_Twoinfo = undefined;
    this.spiritInfo = SpiritHelper.getSpiritArr(elfs, treesGrade);
    this.magicInfo = MAGIC_PLACES.map((Pos) => {
      // A place without an entry looks up number 0. Where no ItemNo comes of it the field is left
      // out, but the place itself remains, so the list has three members in any case.
      const ItemNo = Conf.MagicData[magicData.find(({ pos }) => pos === Pos)?.magicNo ?? 0]?.ItemNo;
      return { Pos, ...(ItemNo && { ItemNo }), isOpen: magicBoxUnlockInfo.includes(Pos) };
    });
    this._pointInfo = body;
    if (one) this.setHeroAndAssistInfo(one, this.heroInfo, 'assist_info');
    if (two) this.setHeroAndAssistInfo(two, this.heroTwoInfo, 'assist_Twoinfo');
    // Without open the fields are refreshed quietly: no window and no event.
    if (!open) return;
    // The id comes from setViewData, which must have been called for this stronghold before. It is
    // filled in before the window opens, so that the window can read it; server_id is added only
    // if there is a first team.
    Object.assign(this._pointInfo, { id: this.id, ...(one && { server_id: one.server_id }) });
    Vopen(body.star_cnt === RUIN ? 'GuildRelicPursuitView' : 'GuildEmeyInformationView');
  }

  setHeroAndAssistInfo(team: cclubleague.Team, list: TeamHero[], assistField: 'assist_info' | 'assist_Twoinfo'): void {
    const { battle_type: BattleType, uid: Uid, hero_info = [], assist } = team;
    // Each hero gets the team's type and owner, so that one picked out of the list still tells
    // where it belongs. The heroes are appended, so the list passed in has to be empty.
    list.push(...hero_info.map((one) => Object.assign(heroOf(one), { BattleType, Uid })));
    // The assisting hero goes into its own field and gets the fixed place ASSIST, over whatever
    // place it had.
    if (assist) this[assistField] = Object.assign(assistOf(assist), { Pos: ASSIST, BattleType, Uid });
  }

  getRelicPointInfo(): Stronghold | undefined {
    return this._pointInfo;
  }

  getGuildHeroInfo(): TeamHero[] {
    // The assisting hero comes last, and the array is new, so callers can change it without
    // touching heroInfo.
    return [...this.heroInfo, ...(this.assist_info ? [this.assist_info] : [])];
  }

  getGuildHeroTwoInfo(): TeamHero[] {
    return [...this.heroTwoInfo, ...(this.assist_Twoinfo ? [this.assist_Twoinfo] : [])];
  }

  /** The battles of a stronghold. */
  getRelicByPointInfoBack({ def_role = [] }: Partial<cclubleague.S2c_defend_record>): void {
    // Unlike the heroes of the stronghold on view, these do not get the team's type and owner.
    const teamOf = ({ hero_info = [], assist }: cclubleague.Team) =>
      ({ hero_info: hero_info.map(heroOf), ...(assist && { assist: assistOf(assist) }) });
    this.defendRecordInfo = { def_role: def_role.map((one) => ({ ...one, role_info: (one.role_info ?? []).map(teamOf) })) };
    this.dispatch('RELIC_RECORDBATTLE_BACK');
  }

  getDefendRecordInfo(): { def_role: Attacker[] } | undefined {
    return this.defendRecordInfo;
  }

  // All battles of the war

  getRelicWardRecodeViewBack({ self_list = [], battle_list = [], next_index = 0 }: Partial<cclubleague.S2c_batle_record>): void {
    this.selfWarRecordList = self_list;
    // The player's own list is replaced by each answer, while this one grows page by page. To
    // begin anew, empty it through setOtherWardRecordList first.
    this.otherWarRecordList = [...this.otherWarRecordList, ...battle_list];
    this.nextIndex = next_index;
    this.dispatch('RELIC_WARD_RECODE_BACK');
  }

  getSelfWardRecordList(): readonly cclubleague.Attack[] {
    return this.selfWarRecordList;
  }

  getOtherWardRecordList(): readonly cclubleague.Attack[] {
    return this.otherWarRecordList;
  }

  setOtherWardRecordList(list: readonly cclubleague.Attack[]): void {
    this.otherWarRecordList = list;
  }

  getWarNextIndex(): number {
    return this.nextIndex;
  }

  getRecordBattleHero(): readonly TeamHero[] {
    return this.recordBattleHero;
  }

  setRecordBattleHero(): void {
    this.recordBattleHero = [];
  }

  /** The answer about a player: shows the hero that was tapped. */
  getRoleInfoData({ Heros = [], Photo, Name, HeadFrame }: Pick<role.S2c_Interface_Info, 'Heros' | 'Photo' | 'Name' | 'HeadFrame'>): void {
    if (!this.isClickHero) return;
    // Cleared before the hero is shown, so one tap is answered once; later answers about players
    // pass by until it is set again.
    this.isClickHero = false;
    OthersHeroHelper.showAllHeroViewByPos(this.clickHeroPos, Heros, Photo, Name, HeadFrame);
  }
}

/**
 * Writes the numbers, from 1, into the entries themselves and returns a new array around them. It
 * may stand below the class because it is called only when a method runs, after the module has
 * loaded.
 */
const numbered = (teams: TeamEntry[]): TeamEntry[] => teams.map((one, i) => Object.assign(one, { sort_num: i + 1 }));

const heroOf = (hero: cclubleague.Hero): TeamHero => Object.assign(GuildRelicHeroInfo.disposeHeroInfo(hero), { ItemType: HAVE_HERO });
/**
 * Goes through heroOf, so an assisting hero has the same ItemType as the rest and differs by
 * assistType.
 */
const assistOf = (hero: cclubleague.Hero): TeamHero => Object.assign(heroOf(hero), { assistType: SHOWN_ASSIST });
