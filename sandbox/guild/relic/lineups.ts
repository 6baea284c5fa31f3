import type { Fighter, Lineup } from '../../battle/Lineup';
import { tables } from '../../data';
import { isMadeUp, personOf } from '../../people/people';
import { lineupFor } from '../../pvp/replays';
import type { World } from '../../World';
import { type Point, TEAMS } from './war';

/** The line-up of somebody's team in the war. */
export function teamOf(world: World, uid: number, team: number): Lineup {
  return isMadeUp(uid) ? personOf(uid).teams(TEAMS.length)[team]! : lineupFor(world, uid, TEAMS[team]!)!.lineup;
}

/** How far a ruin's boon has grown. */
export const boonOf = ({ asRuin }: Point): number => Math.min(asRuin, Object.keys(tables.CClubRuinsBuffData).length);

/** The same with the boon of the ruin that they hold. */
export function blessed(lineup: Lineup, point: Point): Lineup {
  const { attr } = tables.CClubRuinsBuffData[boonOf(point)] ?? {};
  if (!attr) return lineup;
  const rates = Object.fromEntries(Object.entries(attr).map(([key, rate]) => [key.replace('Rate', ''), rate]));
  const lift = (one: Fighter) => ({ ...one, rates: { ...one.rates, ...rates } });
  return { ...lineup, fighters: lineup.fighters.map(lift), assist: lineup.assist && lift(lineup.assist) };
}
