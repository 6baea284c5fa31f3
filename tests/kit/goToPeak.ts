import { seasonOf } from '../../sandbox/pvp/peak/times';
import { DAY } from '../../src/framework/util/seconds';
import type { Game } from './play';

/** The clock goes on to that second of a day of the peak championship: of the season that runs, or else of the next one. */
export async function goToPeak(game: Game, day: number, second: number): Promise<void> {
  const { world } = game.world, at = seasonOf(world).stime + (day - 1) * DAY + second;
  world.turnOn(at - world.now + (at < world.now ? 7 * DAY : 0));
  await game.settle();
}
