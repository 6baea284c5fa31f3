import type { Player } from '../../Player';
import { handlers } from '../../rules';
import type { World } from '../../World';
import { guildOf, isLegion } from '../guilds';
import { shipDays, warDays } from './calendars';

/** When the war begins, or has begun. */
export function warBegins(world: World): number {
  let after = 0;
  while (warDays.at(world, after).name !== 'fight') after++;
  return warDays.at(world, after).start;
}

/** When the battlefield of the servers closes; 0 while it is closed. */
function shipsLeave(world: World): number {
  const { name, end } = shipDays.at(world);
  return name === 'fight' ? end : 0;
}

/** What was told last, by visit: a client that comes back hears it again. */
const told = new WeakMap<object, string>();

/** Members of legions hear when their battles begin and end. */
function announce(player: Player) {
  const { world, visit } = player, guild = guildOf(player);
  if (!visit || !guild || !isLegion(world, guild)) return;
  const stime = warBegins(world), end_time = shipsLeave(world), now = `${stime} ${end_time}`;
  if (told.get(visit) === now) return;
  told.set(visit, now);
  player.push(1970, { stime });
  player.push(4207, { end_time });
}

export default handlers({ enters: announce, everyMinute: announce });
