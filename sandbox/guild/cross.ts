import { DAY, HOUR } from '../../src/framework/util/seconds';
import { tables } from '../data';
import type { Player } from '../Player';
import { nextDay } from '../pve/days';
import { handlers } from '../rules';
import { allGuilds, type Guild, guildOf, playersOf, tellStage } from './guilds';
import { listed } from './lists';

/** The stage opens at six, so many days after it was announced. */
const NOTICE_DAYS = 3;
const MOST = 8;

function tellAll(player: Player, guild: Guild) {
  for (const member of playersOf(player.world, guild)) tellStage(member, guild);
}

/** A guild that is large enough hears when it will play with those of other servers. */
function look(player: Player) {
  const guild = guildOf(player);
  if (guild && !guild.crossAt && guild.grade >= tables.ClubConfData.CrossGrade) announce(player);
}

/** The player's guild will be there in some days. */
export function announce(player: Player): string | void {
  const guild = guildOf(player), { world } = player;
  if (!guild) return '没有帮派';
  // The server's days begin at five.
  guild.crossAt = nextDay(world) + (NOTICE_DAYS - 1) * DAY + HOUR;
  tellAll(player, guild);
}

/** It is there now. */
export function enterCross(player: Player): string | void {
  const guild = guildOf(player);
  if (!guild) return '没有帮派';
  guild.crossAt = player.world.now;
  tellAll(player, guild);
}

/** The guilds that play with that of the player: the strongest of all servers, his own among them. */
function groupOf(player: Player) {
  const own = guildOf(player), others = allGuilds(player.world).filter((guild) => guild !== own).sort((a, b) => b.cups - a.cups);
  const group = own ? [own, ...others.slice(0, MOST - 1)] : [];
  return { list: group.map((guild) => listed(player, guild)).sort((a, b) => b.DanScore - a.DanScore) };
}

export default handlers({
  enters(player) {
    look(player);
    const guild = guildOf(player);
    if (guild) tellStage(player, guild);
  },

  everyMinute(player) {
    const { now } = player.world, guild = guildOf(player);
    look(player);
    if (guild && guild.crossAt <= now && guild.crossAt > now - 60) tellStage(player, guild);
  },

  2565: groupOf,
  2589: groupOf,
});
