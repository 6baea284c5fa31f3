/*
 * Turns the server's messages about contests into records for the windows. An answer is typically
 * reshaped by the helpers at the end of the class, stored in a field and then announced by an
 * event; storing comes first because listeners such as ChampionMatchView read the field. Bets,
 * coin pushes and taken rewards change the stored records in place. Notices take another way and
 * are queued in WinPushMgr as windows, and an end result that arrives before login is done is kept
 * until it can be queued.
 */
import type { champion } from '../../../build/types/messages';
import type { ContestMagic, ContestSpirit } from '../../hero/formation/ContestSide';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { Log } from '../../framework/util/Log';
import { DAY } from '../../framework/util/seconds';
import { StringUtils } from '../../framework/util/StringUtils';
import { utilHooks } from '../../framework/util/utilHooks';
import { Vopen } from '../../framework/view/ViewMgr';
import type { WindowName } from '../../framework/view/windows';
import { WinPushMgr } from '../../framework/view/WinPushMgr';
import { GameSceneCtrl } from '../../login/scene/GameSceneCtrl';
import { SpiritHelper } from '../../summon/spirit/SpiritHelper';
import {
  type ChampionBattle, type ChampionBoth, type ChampionEndRank, type ChampionEnter, type ChampionGrade, type ChampionGuess,
  type ChampionMain, type ChampionMatchMapData, type ChampionPastBattle, type ChampionPastGuess, type ChampionRank, type ChampionRankRole,
  type ChampionRole, type ChampionSide, Contest,
} from './championRecords';
import { contestOf, MATCH_VIEWS } from './contestOf';

/** The stage of each column of the bracket: by the part that shows (1 a quarter, 2 the last four), and by the contest. */
const OPENSTATE: Readonly<Record<number, readonly (readonly number[])[]>> = {
  1: [[16, 8, 4, 0], [32, 16, 8, 4, 0]],
  2: [[2, 1, 0], [2, 1, 0]],
};
/**
 * The `is_win` of a player who is out. A missing or undecided value differs from it and so counts
 * as not lost.
 */
const LOST = 2;
const TAKEN = 2;
/**
 * Key of the log text for an end result without places.
 */
const NO_PLACES = 1033;
const BOXES = [1, 2, 3];
const QUEEN = 2;
/** The city and battles; and the windows of contests besides. */
const OUTSIDE: readonly WindowName[] = ['AirShipView', 'BattleView'];
const ANYWHERE: readonly WindowName[] = [...OUTSIDE, ...MATCH_VIEWS, 'ArenaView', 'ChampionMainView'];

type StandingKey = 'is_open' | 'open_state' | 'open_round' | 'bout_state' | 'left_time' | 'is_redtips32';
/**
 * The fields that the messages for a battle, a guess and a map have in common, so one function can
 * read all three.
 */
type Standing = Pick<champion.S2c_battle_ui, StandingKey> & { left_date?: number };

/**
 * `Time` is the seconds left when the message came, `End` the moment itself: 60 seconds left at
 * server time 1000 give 1060. Countdowns should use `End`, since `Time` does not run down.
 */
const standingOf = ({ is_open, open_state, open_round, bout_state, left_time, left_date = 0, is_redtips32 }: Standing) => ({
  Open: is_open === 1, State: open_state, Round: open_round, Bout: bout_state, Time: left_time, End: utilHooks.serverTime() + left_time,
  Date: left_date, Red: is_redtips32 === 1,
});

/**
 * A hero without a fashion gets no `FashionNo` key at all.
 */
const heroOf = ({ pos: Pos, HeroNo: No, Rare, Grade, FashionNo }: champion.Hero) =>
  ({ Pos, No, Rare, Grade, ...(FashionNo && { FashionNo }) });

/** The contests that players follow and guess on: the champions of the server, and those of all servers. */
export class ChampionModel extends BaseModel {
  static _isHideChat = false;

  /** The contest whose windows are open. */
  uiType: number | undefined;
  enter: ChampionEnter | undefined;
  main: ChampionMain | undefined;
  /**
   * The last raw answer for each contest. They change whenever their contest is asked for, whereas
   * `main` changes only in `mainSuc`.
   */
  paiweiMainInfo: champion.S2c_main_ui | undefined;
  championMainInfo: champion.S2c_main_ui | undefined;
  /**
   * This, `guess` and `map` hold one contest at a time; ChampionMatchView clears them when it
   * opens, so readers must expect undefined.
   */
  battle: ChampionBattle | undefined;
  guess: ChampionGuess | undefined;
  map: ChampionMatchMapData | undefined;
  /** By stage, then by part of the field. */
  sucMap: Record<number, Record<number, ChampionMatchMapData>> = {};
  rank: ChampionRank | undefined;
  myRank: { Open: number; Rank: number } | undefined;
  myGuess: ChampionPastGuess[] = [];
  myList: ChampionPastBattle[] = [];
  taskInfo: { Grade: number; Exp: number } | undefined;
  taskGrade: ChampionGrade[] = [];
  isRank = false;
  cancel1 = false;
  cancel2 = false;
  rankType: number | undefined;
  /** An end that waits until the player is in. */
  endRankRes: champion.S2c_end_rank | undefined;
  /**
   * Set and cleared together with `endRankRes`; one without the other is of no use.
   */
  endRankType: number | undefined;

  // What the server says

  enterSuc(body: champion.S2c_enter_ui): void {
    this.enter = {
      Type: body.c_type, Open: body.is_open === 1, State: body.open_state, Left: body.left_time, TopC: body.top_rank,
      TopCC: body.cross_toprank,
      NowTime: body.n_time, LastC: body.last_championtime, LastCC: body.last_cchampiontime, AutoOpen: this.getAutoOpen(body),
    };
    this.dispatch('UI_BACK', this.enter);
  }

  @post
  postUpdateMain(body: champion.S2c_main_ui) {
    // Does not touch `main`, so an answer for one contest cannot replace the first three on a
    // window that shows the other.
    if (body.c_type === Contest.LOCAL) this.paiweiMainInfo = body;
    else this.championMainInfo = body;
    return body;
  }

  /** Where the players come from says how a tap looks at them: by the fight type. */
  mainSuc(body: champion.S2c_main_ui, fightType?: number): void {
    this.main = this.disposeMain(body, fightType);
    this.dispatch('TOP3_BACK');
  }

  battleSuc(body: champion.S2c_battle_ui): void {
    this.battle = this.disposeMyBattle(body);
    this.dispatch('MYBATTLE_BACK');
  }

  guessSuc(body: champion.S2c_guess_ui): void {
    // The whole record is replaced even when only the rates are announced, so a listener may read
    // either the event's arguments or `guess`.
    this.guess = this.disposeGuess(body);
    if (body.is_targuess) this.dispatch('GUESS_REF_RATE', body.left_rate, body.right_rate);
    else this.dispatch('GUESS_BACK');
  }

  /**
   * Builds the bracket twice from the same roles: `Ginfo` by column, and `Both` as pairs for
   * drawing. The pairs hold the very role objects of `Ginfo`, so a change to one shows in both.
   */
  onMapSuc(body: champion.S2c_map_ui): void {
    const { type: Type, mapType, param: Param, ginfo = [], hasact } = body, standing = standingOf(body);
    // Later columns can be there with empty names, so the furthest one is the last that names
    // anybody.
    const furthest = ginfo.findLast(({ rinfo = [] }) => rinfo.some(({ name }) => name))?.rinfo ?? [];
    // While the contest is open, those in the furthest column are kept from turning grey; once it
    // is closed the list is empty and only losses count.
    const latest = standing.Open ? furthest.map(({ name }) => name) : [];
    // One entry that is not lost, in whichever column, is enough to put a name on this list.
    const notLost = ginfo.flatMap(({ rinfo = [] }) => rinfo).filter(({ is_win }) => is_win !== LOST).map(({ name }) => name);
    const Ginfo = ginfo.map(({ rinfo = [] }, column) => ({ Rinfo: rinfo.map((role) => this.buildRole(role, column, notLost, latest)) }));
    // An unlisted contest uses the first one's stages, and an unknown kind of map has none.
    // Columns beyond the list get state 0. In a quarter, column 1 is state 8 for contest 1 and 16
    // for contest 2.
    const states = OPENSTATE[mapType]?.[Type - 1] ?? OPENSTATE[mapType]?.[0] ?? [];
    const Both = Ginfo.flatMap(({ Rinfo }, column) => {
      const isFinal = column === Ginfo.length - 1, pairs: ChampionBoth[] = [], State = states[column] ?? 0;
      // Neighbours meet: places 0 and 1, then 2 and 3. An odd one at the end gets a pair without
      // `RightData`.
      for (let i = 0; i < Rinfo.length; i += 2) {
        // True only for a player alone at the end of the last column. With two names there the
        // step of 2 never reaches the last index, so a final still to be decided has no champion.
        const LeftData = Rinfo[i]!, IsLast = isFinal && i === Rinfo.length - 1;
        // He has nobody left to play, so he counts as the winner whatever the message says.
        if (IsLast) LeftData.IsWin = 1;
        const IsNow = standing.Open && State === standing.State;
        pairs.push({ Type, State, Bout: standing.Bout, IsNow, IsLast, LeftData, RightData: Rinfo[i + 1] });
      }
      return pairs;
    });
    // The stage's record is kept only if it already holds this part; otherwise a new one with this
    // part alone takes its place.
    const map: ChampionMatchMapData = { Type, Param, Ginfo, HasAct: hasact === 1, Both, ...standing }, kept = this.sucMap[map.State];
    if (kept?.[Param]) kept[Param] = map;
    else this.sucMap[map.State] = { [Param]: map };
    this.map = map;
    this.dispatch('MAP_BACK');
  }

  rankSuc({ type: Type, rinfo = [], sinfo, left_time: Time, hasact, is_redtips32 }: champion.S2c_rank_ui): void {
    // `buildRankRole` gives undefined only for a missing row, which a row of the list is not. The
    // player's own `sinfo` may be missing, and then `Sinfo` is undefined.
    const Rinfo = rinfo.map((one) => this.buildRankRole(one)!);
    this.rank = { Type, Rinfo, Sinfo: this.buildRankRole(sinfo), Time, HasAct: hasact === 1, Red: is_redtips32 === 1 };
    this.dispatch('RANK_BACK');
  }

  myRankSuc({ is_open: Open, rank: Rank }: champion.S2c_my_rank_ui): void {
    this.myRank = { Open, Rank };
    this.dispatch('SELF_RANK_BACK');
  }

  /** The match may have gone from the screen meanwhile. */
  betSuc({ guess_coin: Coin, left_rate: LeftRate, right_rate: RightRate, is_guess: IsGuess }: champion.S2c_bet): void {
    // Written into the existing record, so a window that holds on to it sees the new coins and
    // rates too.
    if (this.guess) Object.assign(this.guess, { Coin, LeftRate, RightRate, IsGuess } satisfies Partial<ChampionGuess>);
    this.dispatch('BET_BACK');
  }

  /** The newest comes first. */
  myGuessSuc({ ginfo }: Partial<champion.S2c_my_guess_ui>): void {
    // Without a list the former one stays, but the event still goes out so that a waiting window
    // can draw.
    if (ginfo) {
      // `Index` is the place in the server's order, taken before the reversal: of three guesses
      // the first one shown has index 2.
      this.myGuess = ginfo.map((one, Index) => {
        // The message does not say which side was backed, so it is worked out: a gain means the
        // winner, otherwise the other side, 3 minus the winner. Winner 2 with -50 coins gives 1.
        // Without a winner it is 0.
        const { win_no: Winner, winlost_coin: Coin } = one;
        return {
          Index, Name1: one.name1, Name2: one.name2, Photo1: one.photo1, Photo2: one.photo2, Frame1: one.headframe1, Frame2: one.headframe2,
          Winner, State: one.open_state, Round: one.open_round, Coin, Fid: one.fid, Fids: one.fids ?? [],
          Guess: !Winner ? 0 : Coin > 0 ? Winner : 3 - Winner,
        };
      }).reverse();
    }
    this.dispatch('MYGUESS_BACK');
  }

  myBattleListSuc({ binfo = [] }: Partial<champion.S2c_my_battles_ui>): void {
    // Unlike with the guesses, an answer without a list empties this one. The order comes from the
    // battle times, latest first.
    this.myList = binfo.map((one) => ({
      Name1: one.name1, Name2: one.name2, Photo1: one.photo1, Photo2: one.photo2, Winner: one.win_no, State: one.open_state,
      Round: one.open_round, Time: one.battle_time, Fid: one.fid, Fids: one.fids ?? [], SlefPos: one.self_no,
      SerName1: one.server_name1 ?? '', SerName2: one.server_name2 ?? '', Uid1: one.uid1 ?? '', Uid2: one.uid2 ?? '',
    })).sort((a, b) => b.Time - a.Time);
    this.dispatch('BATTLE_LIST_BACK');
  }

  guessRewardPushSuc(body: champion.S2c_guess_reward): void {
    // Opens at once, whereas the notices further down wait their turn in WinPushMgr.
    Vopen('ChampionGuessRewardView', body);
  }

  taskInfoSuc({ grade: Grade, exp: Exp }: champion.S2c_guess_level_ui): void {
    this.taskInfo = { Grade, Exp };
    this.dispatch('TASK_INFO_BACK', this.taskInfo);
  }

  taskGradeSuc({ reward_info = [] }: Partial<champion.S2c_guess_rewards_ui>): void {
    this.taskGrade = reward_info.map(({ grade: Grade, reward_state: State }) => ({ Grade, State }));
    this.dispatch('TAKS_GRADE_BACK', this.taskGrade);
  }

  getTaskGradeSuc({ grade }: champion.S2c_take_guess_reward): void {
    // The answer names only the grade, so its entry is marked here without asking for the list
    // again.
    for (const one of this.taskGrade) if (one.Grade === grade) one.State = TAKEN;
    this.dispatch('TASK_GRADE_REF', this.taskGrade);
  }

  pushCoinSuc({ guess_coin }: Pick<champion.S2c_guess_coin, 'guess_coin'>): void {
    // Coins can change while no match is loaded; the event carries the new count for listeners
    // that have no guess to read.
    if (this.guess) this.guess.Coin = guess_coin;
    this.dispatch('TASK_COIN_PUSH', guess_coin);
  }

  @post
  postTestModel<T>(value: T) {
    return value;
  }

  // Windows that come by themselves

  championOpenPushSuc(type: number): void {
    WinPushMgr.addWin({ view: 'ChampionWinOpenView', param: [type], noViews: ['ChampionWinOpenView'], doViews: OUTSIDE });
  }

  champuonAroundPushSuc(body: champion.S2c_notice, type: number): void {
    WinPushMgr.addWin({ view: 'ChampionwGuessTipView', param: [type, body], noViews: MATCH_VIEWS, doViews: OUTSIDE });
  }

  paiweiEndPushSuc(body: champion.S2c_notice, type: number): void {
    WinPushMgr.addWin({ view: 'ChampionWinEndView', param: [type, body], doViews: ANYWHERE });
  }

  champion32PushSuc(body: champion.S2c_notice, type: number): void {
    WinPushMgr.addWin({ view: 'ChampionWin32View', param: [type, body], noViews: MATCH_VIEWS, doViews: ANYWHERE });
  }

  championwin8PushSuc(body: champion.S2c_notice, type: number): void {
    WinPushMgr.addWin({ view: 'Championwin8PushView', param: [type, body], noViews: MATCH_VIEWS, doViews: ANYWHERE });
  }

  /** One that comes before the player is in waits; his login asks for it again. */
  championEndRankSuc(body?: champion.S2c_end_rank, type?: number): void {
    // Both are optional, so the kept pair can be passed in as it is; with nothing kept the call
    // ends here.
    if (!body || !type) return;
    const { rinfo = [], n_battletime: Time, server_name: SerName = '' } = body;
    // A result without places is logged and dropped before anything is stored, so an earlier one
    // that waits is not overwritten.
    if (!rinfo.length) return Log.warn(Log.fightLog[NO_PLACES]);
    // Stored before the login check, because the early return below has to leave the result behind
    // for later.
    this.endRankRes = body;
    this.endRankType = type;
    const List = rinfo.map((one) => ({
      Rank: one.rank, Uid: one.uid, Name: one.name, Photo: one.photo, Frame: one.headframe, Score: one.totalscore, Grade: one.grade,
      Model: one.model, HeroNo: one.adventureHeroNo, FashionNo: one.adventureFishonNo, SerName,
    })).sort((a, b) => a.Rank - b.Rank);
    if (!GameSceneCtrl.ins().isGameViewLogined) return;
    WinPushMgr.addWin({ view: 'ChampionWinEndRankView', param: [type, { Time, List } satisfies ChampionEndRank], doViews: ANYWHERE });
    // Cleared once the window is queued; otherwise the same end would be shown again when the kept
    // one is asked for.
    this.endRankRes = this.endRankType = undefined;
  }

  // What windows ask

  /** The name of a stage; the round of a selection can be coloured. */
  getOpenState(type: number, state: number, round: number, isColoured = false): string {
    // Decided before the switch, since the same number can mean either: 32 is a selection round in
    // contest 1 and a named stage in contest 2. From the contest's size upwards the round is
    // named, below it the stage.
    const isSelection = state >= contestOf(type).size;
    // The coloured form is markup for a text field; a plain label would show its signs.
    const shown = isColoured ? `|C=${ColorUtil.DARK_COMMON_GREEN}&T=${round}|` : round;
    if (isSelection) return StringUtils.format(Lang.CHAMPION_STATE_ROUND, shown);
    switch (state) {
      case 0: return Lang.CHAMPION_STATE_0;
      case 1: return Lang.CHAMPION_STATE_1;
      case 2: return Lang.CHAMPION_STATE_2;
      case 4: return Lang.CHAMPION_STATE_4;
      case 8: return Lang.CHAMPION_STATE_8;
      case 16: return Lang.CHAMPION_STATE_16;
      case 32: return Lang.CHAMPION_STATE_32;
      default: return '';
    }
  }

  /** The three boxes for magic wares, with what stands in them. */
  getMagicDatas(open: readonly number[] = [], wares: readonly champion.Ware[] = []): ContestMagic[] {
    // Goes by the boxes, not by the wares: the result has three entries in the order 1, 2, 3, and
    // a ware at another position is left out. A box without a ware gets `magicNo` 0, and one that
    // is closed is still listed.
    return BOXES.map((pos) => {
      const { magicNo = 0, ...more } = wares.find((one) => one.pos === pos) ?? {};
      return { ...more, pos, isOpen: open.includes(pos), magicNo, conf: Conf.MagicData[magicNo] };
    });
  }

  getElfDatas({ elfinfo, elfPosNum = 0 }: Partial<Pick<champion.Side, 'elfinfo' | 'elfPosNum'>>): ContestSpirit[] {
    // Slots open from the lowest up: with `elfPosNum` 2, those at positions 1 and 2 are open and
    // the one at 3 is not.
    return SpiritHelper.getSpiritArr(elfinfo).map((slot) => ({ ...slot, isOpen: elfPosNum >= slot.Pos }));
  }

  /**
   * Picks the contest to show first. The one asked about stays if it is in its final, has less
   * than a day left, or neither contest was ever held. Otherwise the one held last wins: 500
   * against 400 gives the local one, and a tie the one of all servers.
   */
  getAutoOpen({ c_type, open_state, left_time, last_championtime: local, last_cchampiontime: cross }: champion.S2c_enter_ui): number {
    if (open_state === 1 || left_time < DAY || (!local && !cross)) return c_type;
    return local > cross ? Contest.LOCAL : Contest.CROSS;
  }

  /**
   * Goes by name, not by uid. A player is grey only when he is on neither list, so a loser in the
   * furthest column of an open contest keeps his colour.
   */
  checkGray(notLost: readonly string[], latest: readonly string[], name: string): boolean {
    return !notLost.includes(name) && !latest.includes(name);
  }

  buildBattleDisplay(side: champion.Side | undefined, Dir: number): ChampionSide | undefined {
    if (!side) return undefined;
    // A missing helper or queen leaves its key out of the result altogether, so readers can test
    // for its presence.
    const { assist, qinfo: queen } = side;
    // `Dir` is 1 for the left side and 2 for the right. Heroes are put in the order of their
    // positions, and the helper gets position 0 in place of the one sent, which keeps him apart
    // from them.
    return {
      Uid: side.uid, Name: side.name, Photo: side.photo, Grade: side.grade, Score: side.totalscore, Dir,
      Hinfo: (side.hinfo ?? []).map(heroOf).sort((a, b) => a.Pos - b.Pos), ...(assist && { Assist: { ...heroOf(assist), Pos: 0 } }),
      ...(queen && {
        Qinfo: {
          Pos: queen.pos, No: queen.QueenNo, Rare: queen.Rare, Grade: queen.Grade, State: QUEEN,
          Equips: (queen.iinfo ?? []).map(({ itemNo: No, streng: Streng }) => ({ No, Streng, Lock: false })),
        },
      }),
      SerName: side.server_name ?? '', Frame: side.headframe ?? '', Spirits: this.getElfDatas(side),
      Magics: this.getMagicDatas(side.magicBoxUnlockInfo, side.magicFormationInfo), HeroNo: side.adventureHeroNo,
      FashionNo: side.adventureFishonNo,
    };
  }

  buildRankRole(one?: champion.RankRole): ChampionRankRole | undefined {
    return one && {
      Rank: one.rank, Name: one.name, Grade: one.grade, Photo: one.photo, Score: one.totalscore, Mobai: one.mobai,
      SerName: one.server_name ?? '',
      Frame: one.headframe, IsMobai: one.is_mobai === 1, Uid: one.uid, SerId: one.server_id ?? 0,
    };
  }

  disposeMain(body: champion.S2c_main_ui, FightType?: number): ChampionMain {
    // Sorted by rank here, so windows can take the first row as the first place. `FightType` is
    // added only when one was given.
    const Top3 = (body.rlist ?? []).map((one) => ({
      Rank: one.rank, Uid: one.uid, Name: one.name, Model: one.modle, MobaiNum: one.mobai, SerName: one.server_name ?? '',
      IsMobai: one.is_mobai === 1,
      HeroNo: one.adventureHeroNo, FashionNo: one.adventureFishonNo, ...(FightType && { FightType }),
    })).sort((a, b) => a.Rank - b.Rank);
    return {
      MobaiCnt: body.s_mobai, LeftCnt: body.left_mobaicnt, Open: body.is_open, Left: body.left_time, Rank: body.rank, Top: body.top_rank,
      Top3,
      arena_rank: body.arena_rank, InMatch: body.is_joinbattle,
    };
  }

  disposeMyBattle(body: champion.S2c_battle_ui): ChampionBattle {
    // The standing and the match are built as for a guess, so the same helpers of the view can
    // read both records.
    return { ...standingOf(body), ...this.matchOf(body), HasBattle: body.has_battle === 1, IsFinish: body.is_finish === 1 };
  }

  disposeGuess(body: champion.S2c_guess_ui): ChampionGuess {
    return {
      ...standingOf(body), ...this.matchOf(body), Coin: body.guess_coin, LeftRate: body.left_rate, RightRate: body.right_rate,
      IsGuess: body.is_guess, HasAct: body.hasact === 1, arena_rank: body.arena_rank,
    };
  }

  /**
   * Shared by the own match and the guess. Its input is partial, and missing parts become empty
   * strings or lists, so a match not yet fought has an empty `Fid` and offers nothing to watch.
   */
  private matchOf(body: Partial<champion.S2c_battle_ui>) {
    const { vs1, vs2, win_uid: WinUid = '', fid: Fid = '', fids: Fids = [], teams1 = [], teams2 = [] } = body;
    // Either side may be missing and is then undefined, while the other keeps its direction.
    const pair = (one?: champion.Side, other?: champion.Side): ChampionBattle['Teams'][0] =>
      [this.buildBattleDisplay(one, 1), this.buildBattleDisplay(other, 2)];
    const [Vs1, Vs2] = pair(vs1, vs2);
    // The left teams set the length: with three on the left and two on the right, the third pair
    // has no right side.
    return { Vs1, Vs2, WinUid, Fid, Fids, Teams: teams1.map((one, i) => pair(one, teams2[i])) };
  }

  private buildRole(role: champion.MapRole, column: number, notLost: readonly string[], latest: readonly string[]): ChampionRole {
    const { name: Name, photo: Head, is_win: IsWin = 0, fid: Fid = '', fids: Fids = [], server_name: SerName = '' } = role;
    const { uid: Uid, headframe: Frame } = role;
    // Empty places and the first column get no button.
    const IsShowBtn = !!Name && column > 0;
    return { Name, Head, IsWin, Fid, Fids, SerName, Uid, Frame, IsShowBtn, IsGray: this.checkGray(notLost, latest, Name) };
  }
}
