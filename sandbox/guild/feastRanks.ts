/*
 * Ranks guilds by the experience in their pots, and a guild's members by what each has brought,
 * always for the given feast time. Rows of zero are dropped before ranking, so a guild or member
 * without a gift appears only as the asker's own row, with rank 0. For a client both start from
 * the player's guild, and who has none is refused. The guild list is cut to 50 only after `own`
 * has been looked up, so a guild in place 73 still learns its rank.
 */
import type { sent } from '../../build/types/messages';
import { serverName } from '../people/guilds';
import { isMadeUp, personOf } from '../people/people';
import { ranked, toldOf, toldOfOwn } from '../people/ranks';
import type { Player } from '../Player';
import type { World } from '../World';
import { type Feast, isGuest, serversFeast, type Time } from './feast';
import { givenBy, potOf } from './feastPot';
import { allGuilds, type Guild, leaderOf, nameOf, needGuild, uidOf } from './guilds';

/** The guilds that play together: those of a server, or all that have come so far. */
export function clubRanks(world: World, guild: Guild, feast: Feast, time: Time = feast.time(world)) {
  const there = allGuilds(world).filter((one) => (feast === serversFeast ? isGuest(one, feast, world) : one.serverId === guild.serverId));
  const rows = there.map((one) => {
    const { id, name: clubName, serverId } = one, leader = leaderOf(one)?.uid ?? 0;
    const server = feast === serversFeast ? { serverNameClub: serverName(serverId), serverNameLeader: serverName(serverId) } : {};
    return { id, clubName, leaderName: nameOf(world, leader), serverId, ...server, ...potOf(world, one, feast, time) };
  });
  const list = ranked(rows.filter(({ exp }) => exp), ({ exp }) => exp), own = rows.find(({ id }) => id === guild.id)!;
  return { list, own: list.find(({ id }) => id === guild.id) ?? { ...own, rank: 0 } };
}

/**
 * Only present members get a row, while the pot also keeps the shares of those who left, so the
 * points can add up to less than `exp`.
 */
export function roleRanks(world: World, guild: Guild, feast: Feast, time: Time = feast.time(world)) {
  const rows = guild.members.flatMap(({ uid }) => {
    const player = isMadeUp(uid) ? undefined : world.role(uid);
    if (!player && !isMadeUp(uid)) return [];
    return { ...(player ? toldOfOwn(player) : toldOf(personOf(uid))), point: givenBy(world, guild, feast, time, uid) };
  });
  return ranked(rows.filter(({ point }) => point), ({ point }) => point);
}

export function clubRankOf(player: Player, feast: Feast) {
  const { list, own } = clubRanks(player.world, needGuild(player), feast);
  return { list: list.slice(0, 50), own };
}

export function roleRankOf(player: Player, feast: Feast): sent.gluttonfeast.S2c_CatRoleRank {
  const list = roleRanks(player.world, needGuild(player), feast);
  return { list, own: list.find(({ uid }) => uid === uidOf(player)) ?? { ...toldOfOwn(player), rank: 0, point: 0 } };
}
