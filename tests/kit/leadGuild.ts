import { ageServer } from '../../sandbox/activity/calendar';
import { enterGuild, type Guild, newGuild, Office, uidOf } from '../../sandbox/guild/guilds';
import type { Game } from './play';

const ID = 1500;

/** The player leads a guild of his own from now on, on a server that is some days old. */
export function leadGuild({ world: { player, world } }: Game, given: Partial<Guild> = {}, serverDay = 1): Guild {
  const guild = newGuild({ id: ID, name: '星辰', photo: 1, frame: 1, members: [], ...given });
  world.change(() => {
    ageServer(world, serverDay - 1);
    world.state.guilds.all[ID] = guild;
    enterGuild(world, guild, uidOf(player), Office.LEADER);
  });
  return world.state.guilds.all[ID]!;
}
