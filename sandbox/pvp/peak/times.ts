import { DAY, WEEK, weekStart } from '../../../src/framework/util/seconds';
import { type PeakStage, stageOf } from '../../../src/pvp/peak/stageOf';
import { followsClock } from '../../activity/calendar';
import { tables } from '../../data';
import type { World } from '../../World';

const LAST_DAY = 7;

/** A season ends when its last day is settled. */
export function lengthOf(): number {
  const { EndTime, ResTime } = tables.LeagueChampionArrange[LAST_DAY]!;
  return (LAST_DAY - 1) * DAY + EndTime + ResTime;
}

/** The season that runs, from Monday to Sunday; or the next one, and the start of the last. */
export function seasonOf({ now }: Pick<World, 'now'>): { stime: number; etime: number; lastStime?: number } {
  const monday = weekStart(now), isOver = now >= monday + lengthOf(), stime = isOver ? monday + WEEK : monday;
  return { stime, etime: stime + lengthOf(), ...(isOver && { lastStime: monday }) };
}

/** The start of the last season that is over. */
export const lastSeason = (world: Pick<World, 'now'>): number => seasonOf(world).lastStime ?? seasonOf(world).stime - WEEK;

/** Where the season stands. */
export function stageNow(world: Pick<World, 'now'>): PeakStage {
  const { stime, etime } = seasonOf(world);
  return stageOf(tables.LeagueChampionArrange, world.now, stime, etime);
}

/** Of each day: its midnight, the phases of its first bout, its settling and its end; in seconds of the season. */
function moments(day: number): [name: string, at: number][] {
  const { PreTime, NextPreTime, GambleTime, EndTime, ResTime } = tables.LeagueChampionArrange[day]!, guess = PreTime + NextPreTime;
  const all = { day: 0, prepare: PreTime, guess, fight: guess + GambleTime, settle: EndTime, over: EndTime + ResTime };
  return Object.entries(all).map(([name, second]) => [`${name}${day}`, (day - 1) * DAY + second]);
}

// For the developers: "phase peak fight6" turns the clock on to the first fight of the sixth day, "phase peak next" to the next change.
followsClock('peak', {
  next: (world) => stageNow(world).until,
  ...Object.fromEntries(Object.keys(tables.LeagueChampionArrange).flatMap((day) => moments(Number(day))).map(([name, at]) => {
    return [name, ({ now }: World) => weekStart(now) + at + (weekStart(now) + at < now ? WEEK : 0)];
  })),
});
