import type { LeagueChampionPromotedName } from '../../../build/types/tables';
import { DAY } from '../../framework/util/seconds';
import { utilHooks } from '../../framework/util/utilHooks';
import { PeakHelper } from './PeakHelper';

/** A day of the season, and the seconds after its midnight. */
interface Moment {
  readonly day: number;
  readonly sec: number;
}

/** How a match or a round stands; the texts for it follow `PLATFORM_PEAK18` in this order. */
export const Played = { TO_COME: 1, RUNS: 2, OVER: 3 } as const;
export type Played = (typeof Played)[keyof typeof Played];

/** In the server's seconds. Between two seasons it is a moment of the last one. */
export const momentOf = ({ day, sec }: Moment): number => PeakHelper.sTime + (day - 1) * DAY + sec;

export const hasCome = (moment: Moment): boolean => utilHooks.serverTime() >= momentOf(moment);

/** How far a match of the brackets is. */
export function playedOf({ Time }: LeagueChampionPromotedName): Played {
  if (!hasCome(Time)) return Played.TO_COME;
  return hasCome({ day: Time.day, sec: Time.sec + Time.duration }) ? Played.OVER : Played.RUNS;
}
