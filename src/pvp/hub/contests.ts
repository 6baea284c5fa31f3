/*
 * Describes for the contests of the hub how to learn their state, what the answer means and where
 * a tap leads. A record from contestOf names the message to listen for and the request that brings
 * it; its read turns the answer into a Standing. Some answers carry seconds left and others
 * moments of the server, and read makes moments of both, so that until has one meaning. A few
 * readers take their state from a model or helper instead. Taps go through enterContest, which
 * checks the function before it runs an entrance of the contest's own.
 */
import type { arena } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightType } from '../../battle/sim/fightTypes';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call, feature } from '../../framework/event/features';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DateUtils } from '../../framework/util/DateUtils';
import { HOUR } from '../../framework/util/seconds';
import { StringUtils } from '../../framework/util/StringUtils';
import { Stamp } from '../../framework/util/timeStyles';
import { utilHooks } from '../../framework/util/utilHooks';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { ActivateModel } from '../../gate/ActivateModel';
import { Func } from '../../gate/Func';
import { GameSceneModel } from '../../role/GameSceneModel';
import { Toast } from '../../ui/toast/Toast';
import { ArenaCtrl } from '../arena/ArenaCtrl';
import { isFightDay } from '../match/fightDays';

/** What shows over a tile that runs, or settles its places: dragon/ui/{huorejinxingzhong,jijiangjiesuan} */
export const Mark = { RUNS: 'huorejinxingzhong', SETTLES: 'jijiangjiesuan' } as const;

/** How it stands with a contest. */
export interface Standing {
  /** What comes at that moment of the server. */
  readonly words?: string;
  /**
   * A moment in server seconds, not a duration.
   */
  readonly until?: number;
  readonly mark?: (typeof Mark)[keyof typeof Mark] | false;
  /** A line above: the player's own place and points, or the day on which it begins. */
  readonly own?: string;
}

/**
 * All parts are optional, and an unknown number yields an empty record, so whoever uses one must
 * manage without any of them.
 */
interface Contest {
  /** Who tells how it stands: a marked method, or a model with its event. */
  readonly news?: string;
  /**
   * Model and event are given by name, so the model need not be imported here.
   */
  readonly event?: readonly [model: string, event: string];
  readonly ask?: () => void;
  /** The same when its time is up, where it else hears what another one is told. */
  readonly askNext?: () => void;
  /** What its answer means; nothing where it was about another contest. */
  readonly read?: (answer: any) => Standing | undefined;
  /** Some pause for weeks. */
  readonly isOn?: () => boolean;
  /** Its battles, which may go on behind. */
  readonly fights?: () => readonly number[];
  /** Where a tap leads, if not simply to its window. */
  readonly enter?: () => void;
}

export const TEAM_FIGHT = FightType.TEAM_ARENA;
/** Those of the modes across platforms. */
export const PLATFORM_FIG_TYPES: readonly number[] = [155, 154, 156, 157, 158];
/** The star arena settles in the last hours before its end. */
const SETTLING = 23 * HOUR;
/**
 * Values of stat in the team arena's answer. These two show the mark of a running contest; 1 has
 * words but no mark.
 */
const FORMING = 2, MATCHES = 3;
const BIG = 1;

/**
 * A function, because the clock must be read again for each answer.
 */
const now = () => utilHooks.serverTime();

interface Times {
  readonly stime: number;
  readonly etime: number;
  readonly index: number;
}

/** Counts to its start, and from then on to its end. */
const between = (start = 0, end = 0): Standing =>
  start > now() ? { words: Lang.START_COUNT_DOWN, until: start } : { words: Lang.END_COUNT_DOWN, until: end };

/**
 * Both championships are told through the same message, so a reader takes the answer with its own
 * c_type and returns undefined for the other: an answer of type 1 means nothing to the record of
 * type 2.
 */
const championship = (type: number): Contest => ({
  news: 'ChampionModel.postUpdateMain',
  ask: () => call('ChampionCtrl.sendChampionMain', type),
  read: ({ c_type, is_open, left_time = 0 }: { c_type: number; is_open: number; left_time?: number }) =>
    c_type === type ? { words: is_open === 1 ? Lang.ARENA_SEASON_COUNTDOWN : Lang.START_COUNT_DOWN, until: now() + left_time } : undefined,
});

function starArena(): Standing {
  // The model may be absent or not yet filled; both times are then 0 and the standing stays empty.
  const { star_time = 0, end_time = 0 } = feature<{ mainUI?: { star_time: number; end_time: number } }>('StarArenaModel')?.mainUI ?? {};
  if (!end_time || now() < star_time) return {};
  // With end_time at 1,000,000 this mark shows from 917,200, which is 23 × 3600 = 82,800 earlier,
  // up to and including the end. It comes before the test for a fight day and so wins over it.
  if (end_time - SETTLING <= now() && now() <= end_time) return { mark: Mark.SETTLES };
  return { mark: isFightDay(now(), Conf.StarArenaCfg.WeekDay) && Mark.RUNS };
}

interface TeamArena {
  readonly stat: number;
  readonly rank: number;
  readonly point: number;
  readonly endTime: number;
}

function teamArena({ stat, rank, point, endTime }: TeamArena): Standing {
  // A stat other than 1, 2 or 3 gives empty words instead of undefined.
  const words = { 1: Lang.TE_AR_MATCH_TIME2, [FORMING]: Lang.TE_AR_STAR_TIME2, [MATCHES]: Lang.TE_AR_LEFT_TIME2 }[stat] ?? '';
  // A rank of 0 or less is shown as not listed.
  const own = `${Lang.MY_RANK}${rank > 0 ? rank : Lang.NOT_LISTED}　${Lang.TE_AR_MY_RANK}${CommonUtils.transNum(point, BIG)}`;
  return { words, until: endTime, own, mark: (stat === FORMING || stat === MATCHES) && Mark.RUNS };
}

function kingFight(): Standing {
  const season = call('KingFightHelp.season') as { start: number; end: number } | undefined;
  // Without a season, as when the helper gives undefined, the standing is empty.
  return season ? { ...between(season.start, season.end), mark: season.start <= now() && Mark.RUNS } : {};
}

function platforms(): Standing {
  const { s_star_time: start, s_end_time: end } = feature('AbattoirModel')?.mainInfo ?? {};
  // Until both times are known nothing is said; a 0 would otherwise be written out as a date.
  if (!start || !end) return {};
  const own = StringUtils.format(Lang.FUNC_OPEN, DateUtils.getFormatByTimeStamp(start, Stamp.MONTH_TO_MINUTE));
  // At the very second of the start, between already counts to the end, and the mark shows from
  // that second through the last.
  return { ...between(start, end), own, mark: start <= now() && now() <= end && Mark.RUNS };
}

function enterAdventure() {
  const { OpenActServerDay = 0, OpenDayLabel1 = '' } = Conf.CrossAdvArenaBaseData as { OpenActServerDay?: number; OpenDayLabel1?: string };
  // With a rule of 2, the first day gets the hint and the second the window. A missing rule counts
  // as 0.
  if (GameSceneModel.ins().serverOpenDay < OpenActServerDay) {
    return Toast.popTip(StringUtils.format(Lang.CADVARENAOPENTIP1, OpenActServerDay) + OpenDayLabel1);
  }
  Vopen('CadvarenaView');
}

function enterTeamArena() {
  // A battle still going on comes first, so the player gets back to it without the check that
  // guards the window.
  if (FightCtrl.ins().getFightViewByType(TEAM_FIGHT)) FightCtrl.ins().returnFightView(TEAM_FIGHT);
  else if (ActivateUtils.checkIdAndTip(Func.TEAM_ARENA)) Vopen('TeamArenaView');
}

/**
 * The keys are function numbers, the same as funNo in the hub's table. The parts are functions, so
 * features are looked up when they are needed and not while this module loads.
 */
const contests: Readonly<Record<number, Contest>> = {
  [Func.ARENA]: {
    news: 'ArenaModel.postEnter',
    ask: () => ArenaCtrl.ins().sendEnter(),
    // The answer gives seconds left: 60 of them at moment 1000 make 1060.
    read: ({ time }: arena.S2c_arenaUI) => ({ words: Lang.ARENA_SEASON_COUNTDOWN, until: now() + time }),
  },
  [Func.CHAMPIONSHIP]: championship(1),
  [Func.CROSS_CHAMPIONSHIP]: championship(2),
  [Func.ADVENTURE_ARENA]: {
    event: ['CadvarenaModel', 'CADVDISPLAYUI'],
    ask: () => call('CadvarenaCtrl.cadvarenaDisplayUi'),
    read: ({ rank, is_funcopen, is_act, left_time = 0 }: { rank?: number; is_funcopen: number; is_act: number; left_time?: number }) => {
      // All three must hold. An answer without a rank counts as not running, while rank 0 does not
      // prevent it.
      const runs = rank !== undefined && is_funcopen === 1 && is_act === 1;
      return { words: runs ? Lang.ARENA_SEASON_COUNTDOWN : Lang.START_COUNT_DOWN, until: now() + left_time };
    },
    enter: enterAdventure,
  },
  [Func.CHOOSE]: {
    event: ['ChooseModel', 'ENTER_INFO'],
    ask: () => call('ChooseCtrl.sendEnterMsg'),
    read: ({ txStime, txEtime }: { txStime: number; txEtime: number }) => between(txStime, txEtime),
  },
  // Its times come with those of the one before.
  [Func.SKY_PEAK]: {
    event: ['ChooseModel', 'ENTER_INFO'],
    // There is no ask, because the request of Func.CHOOSE brings the event that both read. When
    // its own time is up, this contest has to send that request itself.
    askNext: () => call('ChooseCtrl.sendEnterMsg'),
    read: ({ apexStime, apexEtime }: { apexStime: number; apexEtime: number }) => between(apexStime, apexEtime),
  },
  [Func.STAR_ARENA]: { news: 'StarArenaModel.postMainUI', ask: () => call('StarArenaCtrl.sendMainUIMsg'), read: starArena },
  [Func.STAR_KING]: {
    news: 'StarKingModel.postMainUI',
    ask: () => call('StarKingCtrl.sendMainUIMsg'),
    read: ({ stime, etime, index }: Times) => ({ ...between(stime, etime), mark: !!index && Mark.RUNS }),
    // An undefined result counts as pausing.
    isOn: () => !!call('SKH.isStarKingOpen'),
  },
  [Func.TEAM_ARENA]: {
    event: ['TeamArenaModel', 'TA_AR_ENTER_INFO'],
    ask: () => call('TeamArenaCtrl.reqEnterInfo'),
    read: teamArena,
    fights: () => [TEAM_FIGHT],
    enter: enterTeamArena,
  },
  [Func.TOP_TEAM]: {
    news: 'TopTeamModel.postEnter',
    ask: () => call('TopTeamCtrl.sendEnterMsg'),
    // Here index decides, not the clock as in between: 0 counts to stime, any other to etime.
    read: ({ stime, etime, index }: Times) =>
      index ? { words: Lang.END_COUNT_DOWN, until: etime, mark: Mark.RUNS } : { words: Lang.START_COUNT_DOWN, until: stime },
    isOn: () => !!call('TopTeamHelper.funIsOpen'),
  },
  [Func.KING_FIGHT]: {
    read: kingFight,
    // The helper is asked on each call; without an answer the list is empty, never undefined.
    fights: () => (call('KingFightHelp.allBattleTypes') as readonly number[] | undefined) ?? [],
    enter: () => call('KingFightHelp.jump'),
  },
  [Func.PLATFORM]: {
    news: 'AbattoirModel.onMainInfo', ask: () => call('AbattoirCtrl.sendMainInfo'), read: platforms, fights: () => PLATFORM_FIG_TYPES,
  },
};

export const contestOf = (func: number): Contest => contests[func] ?? {};

/** Leads to a contest, or says why not. */
export function enterContest(func: number): void {
  // A contest without its own entrance is opened by its number. The others pass by that jump, so
  // their function is checked here first.
  const { enter } = contestOf(func);
  if (!enter) Vmgr.jump2ViewById(func);
  else if (ActivateModel.ins().funcIsOpen(func, true, func === Func.ADVENTURE_ARENA)) enter();
}
