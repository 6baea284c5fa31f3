import type { LeagueChampionArrange } from '../../../build/types/tables';
import { DAY, timeOfDay } from '../../framework/util/seconds';

type Day = LeagueChampionArrange;
export type PeakDays = Readonly<Record<number, Day | undefined>>;

/** What runs in the peak championship. */
export const Stage = { CLOSED: 0, BEFORE: 1, MATCHES: 2, DAY_OVER: 3, SEASON_OVER: 4, SETTLING: 5 } as const;

/** The phases of a bout. */
export const Phase = { PREPARE: 1, GUESS: 2, FIGHT: 3 } as const;

export interface PeakStage {
  /** One of `Stage`, and while matches run one of `Phase`. */
  readonly state1: number;
  readonly state2: number;
  /** The day of the season, 0 while it is closed. */
  readonly day: number;
  /** Which of the day's bouts runs, from 0 on; -1 while none does. */
  readonly bout: number;
  /** When this ends, and the moment to which players count: after a day's matches that is the next day's first one. */
  readonly until: number;
  readonly counted: number;
}

export const LAST_DAY = 7;
/** On the last two days each third of a fight tells a battle. */
const IN_THIRDS = 6;
const THIRDS = 3;

/** How long a bout takes, with all its phases. */
export const cycleOf = ({ NextPreTime, GambleTime, BattleTime }: Day): number => NextPreTime + GambleTime + BattleTime;

/** Where the season from `start` to `end` stands. All times are the server's seconds; nobody's own clock matters. */
export function stageOf(days: PeakDays, now: number, start: number, end: number): PeakStage {
  const closed = { state1: Stage.CLOSED, state2: 0, day: 0, bout: -1, until: start, counted: start };
  if (now < start || now >= end) return closed;
  const day = Math.min(LAST_DAY, Math.floor((now - start) / DAY) + 1), row = days[day]!, midnight = now - timeOfDay(now);
  const { PreTime, EndTime, ResTime } = row, second = now - midnight;
  const at = (state1: number, until: number, counted = until) =>
    ({ ...closed, state1, day, until: midnight + until, counted: midnight + counted });
  if (second < PreTime) return at(Stage.BEFORE, PreTime);
  const bout = second < EndTime ? boutAt(row, second) : undefined;
  if (bout) return { ...at(Stage.MATCHES, bout.until), state2: bout.phase, bout: bout.bout };
  if (second < EndTime + ResTime) return at(Stage.SETTLING, EndTime + ResTime);
  return day === LAST_DAY ? at(Stage.SEASON_OVER, DAY) : at(Stage.DAY_OVER, DAY, DAY + days[day + 1]!.PreTime);
}

/** The bout and the phase of that second of a day, and the second at which it ends. */
function boutAt(row: Day, second: number) {
  const cycle = cycleOf(row), bout = Math.floor((second - row.PreTime) / cycle);
  if (bout >= row.BattleCnt * row.BattleSubCnt) return undefined;
  let until = row.PreTime + bout * cycle, phase = 0;
  for (const length of [row.NextPreTime, row.GambleTime, row.BattleTime]) {
    phase++;
    until += length;
    if (until > second) break;
  }
  return { bout, phase, until };
}

/** When the next battle of a fight is told that tells them one by one. */
export function nextThird(days: PeakDays, { state2, day, until }: PeakStage, now: number): number | undefined {
  if (state2 !== Phase.FIGHT || day < IN_THIRDS) return undefined;
  const { BattleTime } = days[day]!, begun = until - BattleTime, third = BattleTime / THIRDS;
  return begun + third * (Math.floor((now - begun) / third) + 1);
}
