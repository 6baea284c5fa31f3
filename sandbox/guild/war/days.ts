import { Calendar } from '../../activity/calendar';
import type { Player } from '../../Player';
import { handlers } from '../../rules';
import type { World } from '../../World';
import { guildOf, isLegion } from '../guilds';

/** Legions set their teams, fight for three days, and rest. */
export const warDays = new Calendar('legionwar', { ready: 1, fight: 3, rest: 1 });

/** When the war begins, or has begun. */
export function warBegins(world: World): number {
  let after = 0;
  while (warDays.at(world, after).name !== 'fight') after++;
  return warDays.at(world, after).start;
}

/** What was told last, by visit: a client that comes back hears it again. */
const told = new WeakMap<object, number>();

function announce(player: Player) {
  const { world, visit } = player, guild = guildOf(player), stime = guild && isLegion(world, guild) ? warBegins(world) : 0;
  if (!visit || !stime || told.get(visit) === stime) return;
  told.set(visit, stime);
  player.push(1970, { stime });
}

export default handlers({ enters: announce, everyMinute: announce });
