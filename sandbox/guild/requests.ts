/*
 * Keeps a guild's list of applicants filled and answered. Once a minute a player with the right to
 * handle requests may bring one made-up person onto it; the numbered handlers show the list,
 * answer one entry, turn all away or admit as many as fit. New entries go to the front, so the
 * list runs from newest to oldest. Whatever is answered passes through dismiss, which drops the
 * entries and returns the shortened list.
 */
import type { sent } from '../../build/types/messages';
import { FIRST_UID } from '../people/Person';
import { isMadeUp, personOf } from '../people/people';
import { toldOf, toldOfOwn } from '../people/ranks';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import type { World } from '../World';
import { type Guild, guildOf, guildOfRole, JoinStyle, mayDo, mostMembers, needRight, officeOf, tellRequests } from './guilds';
import { admit } from './joining';

/** Beyond so many nobody made up asks. */
const ENOUGH = 3;
/** Below that grade nobody knows of guilds. */
export const LEAST_ASKING = 10;
/** So many are looked at. */
const CROWD = 200;

const listOf = (world: World, { applicants }: Guild): sent.club.S2C_club_Request => ({
  list: applicants.flatMap(({ uid, at: time }) => {
    const player = world.role(uid);
    // A uid that is neither made up nor a role the world finds is left out.
    return isMadeUp(uid) ? { ...toldOf(personOf(uid)), time } : player ? { ...toldOfOwn(player), time } : [];
  }),
});

/** These are answered. */
function dismiss(world: World, guild: Guild, uids: readonly number[]) {
  guild.applicants = guild.applicants.filter(({ uid }) => !uids.includes(uid));
  tellRequests(world, guild);
  return listOf(world, guild);
}

/** The next one without a guild who may ask and has not yet. */
function nextAsker(world: World, { id, joinGrade, applicants }: Guild): number | undefined {
  // The search starts one uid further each minute, and 97 further for the next guild id, wrapping
  // after 50000: guild 3 in minute 1000 starts at FIRST_UID + 1291.
  const first = FIRST_UID + ((id * 97 + Math.floor(world.now / 60)) % 50_000), least = Math.max(LEAST_ASKING, joinGrade);
  return Array.from({ length: CROWD }, (_, i) => first + i).find((uid) => {
    const { guild, grade } = personOf(uid);
    return !guild && grade >= least && !guildOfRole(world, uid) && !applicants.some((one) => one.uid === uid);
  });
}

export default handlers({
  everyMinute(player) {
    const guild = guildOf(player), { world } = player;
    if (!guild || !mayDo(officeOf(player), 'IsRequest') || guild.joinStyle === JoinStyle.CLOSED) return;
    if (guild.applicants.length >= ENOUGH || guild.members.length >= mostMembers(guild)) return;
    const uid = nextAsker(world, guild);
    if (!uid) return;
    guild.applicants = [{ uid, at: world.now }, ...guild.applicants];
    tellRequests(world, guild);
  },

  79: (player) => listOf(player.world, needRight(player, 'IsRequest')),

  83(player, { isApply, uid }) {
    const { world } = player, guild = needRight(player, 'IsRequest');
    if (!guild.applicants.some((one) => one.uid === uid)) refuse(guildOfRole(world, uid) ? 706 : 4959);
    // Only admitting needs a free place; a full guild can still decline.
    if (isApply && guild.members.length >= mostMembers(guild)) refuse(4943);
    if (isApply) admit(world, guild, uid);
    return dismiss(world, guild, [uid]);
  },

  92(player) {
    const guild = needRight(player, 'IsRequest');
    return dismiss(player.world, guild, guild.applicants.map(({ uid }) => uid));
  },

  /** Who has waited longest comes first, as long as there are places. */
  93(player) {
    const { world } = player, guild = needRight(player, 'IsRequest'), places = mostMembers(guild) - guild.members.length;
    if (places <= 0) refuse(4943);
    // The oldest stand at the end: [C, B, A] with 2 places gives [B, A], reversed so that A is
    // admitted first. Places must be above 0 here, because slice(-0) would take the whole list.
    const chosen = guild.applicants.slice(-places).map(({ uid }) => uid).reverse();
    for (const uid of chosen) admit(world, guild, uid);
    return dismiss(world, guild, chosen);
  },
});
