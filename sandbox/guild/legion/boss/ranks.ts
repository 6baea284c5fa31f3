/*
 * Builds the rankings of the legion event afresh for each request: single members across all
 * legions, whole legions against each other, and the members of the player's own legion on one
 * map. Points come from pointsOfMember, ranked adds the places, and told supplies name and picture
 * just for the rows that are sent. The player's own row is looked up separately, so it can be
 * shown beside the list. standingOf gives the points and star total of one member to other code.
 */
import type { sent } from '../../../../build/types/messages';
import { tables } from '../../../data';
import { serverName } from '../../../people/guilds';
import { isMadeUp, personOf } from '../../../people/people';
import { ranked } from '../../../people/ranks';
import type { Player } from '../../../Player';
import { numberOf } from '../../../role/role';
import { handlers } from '../../../rules';
import type { World } from '../../../World';
import { type Guild, guildOfRole, isLegion, legionEmblem, legionName, uidOf } from '../../guilds';
import { allLegions, needLegion } from '../legion';
import { needEvent, ownOf } from './event';
import { bossNow, followed, pointsOfMember } from './lives';
import { clearedBy } from './season';

const MOST = 50;
/** Somebody as the ranks of the event show him. */
function told(world: World, uid: number) {
  // Made-up members are described by personOf, while others need a role in the world, which the
  // lookup below takes for granted.
  if (isMadeUp(uid)) {
    const { name, photo, grade, headFrame, serverId } = personOf(uid);
    return { name, photo: `${photo}`, grade, headfram: headFrame, server_id: serverId, server_name: serverName(serverId) };
  }
  const player = world.role(uid)!, { texts } = player.state.role, of = (key: string) => numberOf(player, key);
  return {
    name: texts.Name ?? '', photo: texts.Photo ?? `${of('Photo')}`, grade: of('Grade'), headfram: of('HeadFrame'), server_id: 1,
    server_name: serverName(1),
  };
}

function roleRank(player: Player): sent.carmy_boss.S2c_GetRoleRank {
  const { world } = player;
  const all = allLegions(world).flatMap((legion) =>
    legion.members.map(({ uid }) => ({ uid, legion, integral: pointsOfMember(world, legion, uid) })));
  // Members without points drop out before ranking, so they take no place and get no row of their
  // own.
  const rows = ranked(all.filter(({ integral }) => integral), ({ integral }) => integral);
  const row = ({ uid, legion, integral, rank }: (typeof rows)[number]) => {
    return { rank, integral, uid, ...told(world, uid), clubserver_name: serverName(legion.serverId), army_name: legionName(legion) };
  };
  // The search runs over all rows, not the first 50, so a player in place 80 still learns his
  // rank.
  const own = rows.find(({ uid }) => uid === uidOf(player));
  return { rank_role: rows.slice(0, MOST).map(row), ...(own && { self_rank: row(own) }) };
}

function armyRank(player: Player): sent.carmy_boss.S2c_GetArmyRank {
  const { world } = player, legion = needLegion(player);
  const pointsOfAll = (one: Guild) => one.members.reduce((sum, { uid }) => sum + pointsOfMember(world, one, uid), 0);
  const all = allLegions(world).map((one) => ({ one, army_integral: pointsOfAll(one) }));
  const rows = ranked(all, ({ army_integral }) => army_integral);
  const row = ({ one, army_integral, rank: army_rank }: (typeof rows)[number]) => {
    const { flag: army_photo, icon: army_icon } = legionEmblem(one), { boss_cnt, final_cnt } = bossNow(world, one);
    const server_name = serverName(one.serverId);
    return { army_rank, army_integral, army_icon, army_photo, army_name: legionName(one), server_name, boss_cnt, final_cnt };
  };
  // Legions without points are dropped here. The own legion is matched by object identity, so a
  // copy of a guild would not be found.
  const shown = rows.filter(({ army_integral }) => army_integral), own = shown.find(({ one }) => one === legion);
  return { rank_army: shown.slice(0, MOST).map(row), ...(own && { self_rank: row(own) }) };
}

/** How far somebody has come in the event: his points, and the stars of his maps. */
export function standingOf(world: World, uid: number) {
  const legion = guildOfRole(world, uid);
  if (!legion || !isLegion(world, legion)) return {};
  const { hard } = followed(world, legion), maps = Object.keys(tables.ArmyGroupBossMap).map(Number);
  // A made-up member who cleared a map gets as many stars as the event is hard, while a player has
  // the stars recorded for that map, or 0.
  const starOf = (map: number) => (isMadeUp(uid) ? (clearedBy(world, uid, map) && hard) : (ownOf(world.role(uid)!).maps[map]?.star ?? 0));
  return { army_integral: pointsOfMember(world, legion, uid), army_star: maps.reduce((sum, map) => sum + starOf(map), 0) };
}

export default handlers({
  1913: roleRank,
  1914: armyRank,

  1982(player, { map_no }) {
    const { world } = player, { legion, hard } = needEvent(player);
    const rows = legion.members.flatMap(({ uid }) => {
      if (isMadeUp(uid)) {
        // A time of 0 means that the map is not cleared, so such a member is left out.
        const set_time = clearedBy(world, uid, map_no);
        return set_time ? [{ uid, star_cnt: hard, set_time }] : [];
      }
      const map = ownOf(world.role(uid)!).maps[map_no];
      return map?.star ? [{ uid, star_cnt: map.star, set_time: map.seconds }] : [];
    });
    const { length: most } = Object.keys(tables.ArmyGroupSpeedUp);
    // Stars weigh more than time as long as times differ by less than 1e6 seconds. With most at 5,
    // 4 stars in 300 seconds give -1000300 and 3 stars in 100 seconds give -2000100.
    const all = ranked(rows, ({ star_cnt, set_time }) => -(most - star_cnt) * 1e6 - set_time).map(({ uid, ...row }) => {
      const { server_id: _, ...person } = told(world, uid);
      return { uid, row: { ...row, ...person } };
    });
    // The uid travels beside the row for this search and is not part of what is sent.
    const own = all.find(({ uid }) => uid === uidOf(player));
    return { rank_map: all.map(({ row }) => row), ...(own && { self_rank: own.row }) };
  },
});
