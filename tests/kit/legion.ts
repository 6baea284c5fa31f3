/*
 * Builds a guild from the player and two guildless people, enters it into the sandbox state, makes
 * the player cross over, and returns once the client is at rest.
 */
import { enterCross } from '../../sandbox/guild/cross';
import { enterGuild, type Guild, newGuild, Office, uidOf } from '../../sandbox/guild/guilds';
import { some } from '../../sandbox/people/people';
import type { Game } from './play';

const ID = 1500;

/** The player holds that office in a guild of three, which has just become a legion. */
export async function joinLegion(game: Game, office: number = Office.LEADER): Promise<Guild> {
  const { world, player } = game.world, people = some(60, 3).filter(({ guild }) => !guild);
  // Keeps exactly one leader: a player who is VICE gets a LEADER and a MEMBER beside him, a LEADER
  // gets a VICE and a MEMBER.
  const others = [office === Office.LEADER ? Office.VICE : Office.LEADER, Office.MEMBER];
  const members = others.map((one, i) => ({ uid: people[i]!.uid, office: one, given: 0 }));
  const guild = newGuild({ id: ID, name: '星辰', photo: 3, frame: 2, members });
  world.change(() => {
    world.state.guilds.all[ID] = guild;
    enterGuild(world, guild, uidOf(player), office);
    enterCross(player);
  });
  await game.settle();
  return guild;
}
