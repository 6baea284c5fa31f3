import { Random } from '../../../../src/engine/core/random';
import { DAY } from '../../../../src/framework/util/seconds';
import { Calendar, type Phase } from '../../../activity/calendar';
import type { World } from '../../../World';

export const season = new Calendar('legion', { fight: 5, rest: 2 });

export const isOn = (world: World): boolean => season.at(world).name === 'fight';

/** The event that runs, or the last one. */
export const lastEvent = (world: World): Phase => season.at(world, isOn(world) ? 0 : -1);

/** How long that event has run until now, in seconds; one before the last has run through. */
export function ranFor(world: World, round: number): number {
  const { start, end, round: last } = lastEvent(world);
  return (round === last ? Math.min(world.now, end) : end) - start;
}

/** How long a member whom nobody plays took for a map; 0 where he has not cleared it, and some never do. */
export function clearedBy(world: World, uid: number, map: number): number {
  const chance = new Random(uid + map), isAble = chance.next() < 0.9 - 0.15 * map;
  const at = (map - 1) * DAY + chance.whole(1, DAY / 3);
  return isAble && ranFor(world, lastEvent(world).round) > at ? chance.whole(110, 420) : 0;
}
