/*
 * Turns guilds and their members into the rows that the client lists. Both made-up members and
 * players end in the same shape, the former from personOf and the latter from their role.
 */
import type { sent } from '../../build/types/messages';
import { HOUR } from '../../src/framework/util/seconds';
import { serverName } from '../people/guilds';
import { isMadeUp, personOf } from '../people/people';
import type { Player } from '../Player';
import { numberOf } from '../role/role';
import type { World } from '../World';
import { type Guild, leaderOf, mostMembers, nameOf, RANKS, uidOf } from './guilds';

/** A guild as it stands in lists. */
export function listed(player: Player, guild: Guild): sent.club.Listed {
  // The row depends on who asks, because isApply tells whether this player is among the
  // applicants.
  const { id, name, grade, photo, frame, members, serverId, joinStyle, joinGrade, applicants, cups } = guild, { world } = player;
  return {
    Id: id, Name: name, Grade: grade, Photo: photo, HeadBtm: frame, MemberNum: members.length, MaxMemberNum: mostMembers(guild),
    LeaderName: nameOf(world, leaderOf(guild)?.uid ?? 0), joinStyle, joinGrade,
    isApply: applicants.some(({ uid }) => uid === uidOf(player)) ? 1 : 0,
    DanScore: cups, server_id: serverId, ServerName: serverName(serverId),
  };
}

/** Members as they stand in lists, by office. */
export function memberList(world: World, { members }: Guild): sent.club.Member[] {
  // The copy keeps sort from reordering the guild's own members. Equal offices are ordered by the
  // larger contribution.
  return [...members].sort((a, b) => RANKS.indexOf(a.office) - RANKS.indexOf(b.office) || b.given - a.given)
    .map(({ uid, office, given }) => ({ Uid: uid, Office: office, contribute: given, ...toldMember(world, uid) }));
}

function toldMember(world: World, uid: number) {
  if (isMadeUp(uid)) {
    // Absence follows from the uid, so it stays the same between calls: 7 is online, 9 has been
    // away for 9 hours, and 120 is online because 120 % 40 is 0.
    const { name, photo, headFrame, grade, power } = personOf(uid), away = uid % 3 ? 0 : (uid % 40) * HOUR;
    return {
      name, photo: `${photo}`, headframe: headFrame, grade, score: power, actGrade: Math.ceil(grade / 20),
      is_online: away ? 0 : 1, leave_time: world.now - away,
    };
  }
  // Anyone not made up must have a role here. Being online is judged by an open visit.
  const player = world.role(uid)!, { role: { texts }, online } = player.state;
  return {
    name: texts.Name ?? '', photo: texts.Photo ?? `${numberOf(player, 'Photo')}`, headframe: numberOf(player, 'HeadFrame'),
    grade: numberOf(player, 'Grade'), score: numberOf(player, 'CamAttackScore'), actGrade: Math.max(1, numberOf(player, 'ArmyActGrade')),
    is_online: player.visit ? 1 : 0, leave_time: online.since,
  };
}
