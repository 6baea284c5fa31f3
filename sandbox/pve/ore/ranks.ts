/*
 * Works out the places of players and guilds from the holders of the contest, and shapes them into
 * rows for the client. Nothing is stored: each call sorts anew, so places follow the holders of
 * that moment. The end of a contest pays by the same two rankings, and must read them before it
 * empties the holders.
 */
import type { sent } from '../../../build/types/messages';
import { leaderOf, nameOf, uidOf } from '../../guild/guilds';
import { serverName } from '../../people/guilds';
import { isMadeUp, personOf } from '../../people/people';
import { toldOf, toldOfOwn } from '../../people/ranks';
import type { Player } from '../../Player';
import type { World } from '../../World';
import { clubOf, holderOf } from './contest';

/**
 * Cuts only the list that is sent; a player's own row comes from the full ranking.
 */
const MOST = 50;

/** Somebody as lists show him. */
export function personTold(world: World, uid: number) {
  // A uid that is not made up must belong to a role of this world, and is shown on server 1.
  const server_id = isMadeUp(uid) ? personOf(uid).serverId : 1;
  return { ...(isMadeUp(uid) ? toldOf(personOf(uid)) : toldOfOwn(world.role(uid)!)), server_id, server_name: serverName(server_id) };
}

/**
 * Builds the whole row for one number, once per member in guildRanking.
 */
export const powerOf = (world: World, uid: number): number => personTold(world, uid).score;

/** All who hold a spot, the highest first; of the same tier who has held it longer. */
export const ranks = ({ state: { oreWar } }: World) =>
  oreWar.holders.toSorted((a, b) => b.tier - a.tier || a.since - b.since || a.uid - b.uid)
    .map(({ uid, tier }, i) => ({ uid, tier, rank: i + 1 }));

/** Guilds by what the spots of their members are worth together. */
export function guildRanks(world: World) {
  const clubs = new Map<number, { guild: NonNullable<ReturnType<typeof clubOf>>; uids: number[]; marks: number }>();
  for (const { uid, tier } of world.state.oreWar.holders) {
    const guild = clubOf(world, uid);
    if (!guild) continue;
    const club = clubs.get(guild.id) ?? { guild, uids: [], marks: 0 };
    club.uids.push(uid);
    // A spot is worth its tier: spots in tiers 3, 3 and 1 make 7 marks.
    club.marks += tier;
    clubs.set(guild.id, club);
  }
  // Guilds with equal marks still get different ranks; the one whose member comes first among the
  // holders leads.
  return [...clubs.values()].sort((a, b) => b.marks - a.marks).map((club, i) => ({ ...club, rank: i + 1 }));
}

export function roleRanking(player: Player): sent.ore_battle.S2c_OreRank {
  const { world } = player, own = uidOf(player), all = ranks(world);
  const told = ({ uid, tier, rank }: (typeof all)[0]) => ({ ...personTold(world, uid), rank, tier_cnt: tier });
  // Who holds no spot is shown with rank 0.
  const self = all.find(({ uid }) => uid === own) ?? { uid: own, tier: holderOf(world, own)?.tier ?? 1, rank: 0 };
  return { self_rank: told(self), rank_role: all.slice(0, MOST).map(told) };
}

export function guildRanking(player: Player): sent.ore_battle.S2c_ClubRank {
  const { world } = player, own = clubOf(world, uidOf(player)), all = guildRanks(world);
  // score adds up the power of members with a spot, while the order follows the marks.
  const told = ({ guild, uids, marks, rank }: Pick<(typeof all)[0], 'guild' | 'uids' | 'marks' | 'rank'>) => ({
    rank, club_id: guild.id, club_name: guild.name, server_id: guild.serverId, server_name: serverName(guild.serverId),
    role_name: nameOf(world, leaderOf(guild)?.uid ?? 0), score: uids.reduce((sum, uid) => sum + powerOf(world, uid), 0), club_marks: marks,
    photo_first: guild.frame, photo_last: guild.photo,
  });
  // Without a guild self_rank is left out; a guild without spots gets rank 0.
  const self = own && (all.find(({ guild }) => guild.id === own.id) ?? { guild: own, uids: [], marks: 0, rank: 0 });
  return { ...(self && { self_rank: told(self) }), rank_club: all.slice(0, MOST).map(told) };
}
