/*
 * Builds the war map and the details of its strongholds. mapOf describes one side for one member
 * and serves both the request 755 and the updates pushed by everyMinute and by tellMap in
 * challenge.ts. pointOf shows a single stronghold, and 762 and 765 list the attacks of the current
 * course. lookers remembers by visit which side was opened last, so that the minute's update
 * repeats the same side.
 */
import type { sent } from '../../../build/types/messages';
import { type Boxed, type Fighter, powerOfAll } from '../../battle/Lineup';
import { isMadeUp, personOf } from '../../people/people';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import type { Visit } from '../../Visit';
import { tellNews } from '../../welfare/offers';
import type { World } from '../../World';
import { type Guild, guildOf, needGuild, uidOf } from '../guilds';
import { placeOf } from './heroes';
import { boonOf, teamOf } from './lineups';
import { CHALLENGES, usedBy } from './own';
import { codeOf } from './season';
import { type Course, courseOf, MERIT, type Point, POINT_CHALLENGES, TEAMS, toldOfGuild, toldOfRole, turn } from './war';

const FOE = 1;
const PAGE = 10;
const PLACES = 4;
/**
 * This number and the next are also sent by challenge.ts as CLOSED and NO_POINT, so keep the two
 * files in step.
 */
const NO_WAR = 4960;
const NO_POINT = 4963;
/** So long an attack is seen on the map. */
const FRESH = 60;

/**
 * Players with a role here count as server 1, and made-up people carry their own server number.
 */
const serverOf = (uid: number) => (isMadeUp(uid) ? personOf(uid).serverId : 1);

/** The strongholds of one side, as a member sees them: 1 the other guild's, 2 those of his own. */
export function mapOf(player: Player, guild: Guild, comm_type: number): sent.cclubleague.S2c_comm_battle_ui {
  const { world } = player, { war } = turn(world, guild), course = courseOf(world, guild);
  const common = {
    comm_type, is_act: codeOf(world), own_star: course?.own.stars ?? 0, battle_star: course?.foe.stars ?? 0,
    battle_cnt: usedBy(player, war.no), all_cnt: CHALLENGES, end_time: war.end, own_club: toldOfGuild(world, guild),
  };
  // Without an opponent the member still gets his own guild, the end of the war and his
  // challenges, with both star counts at 0 and no strongholds.
  if (!course) return common;
  // Any comm_type other than 1 shows the member's own side; battle_club below names the other
  // guild in both cases.
  const { points, guild: { id: club_id } } = comm_type === FOE ? course.foe : course.own;
  // An attack 59 seconds old still marks the stronghold, one of 60 does not. The mark is dropped
  // as soon as the war is over.
  const isFought = ({ uid }: Point) => course.attacks.some(({ on, at }) => on === uid && world.now - at < FRESH);
  return {
    ...common, battle_club: toldOfGuild(world, course.foe.guild),
    point_info: points.map((point, i) => ({
      id: i + 1, role: toldOfRole(world, point.uid), club_id, server_id: serverOf(point.uid), star_cnt: point.stars,
      is_fight: Number(isFought(point) && !war.isOver),
    })),
  };
}

/**
 * Id tells the teams apart while Pos stays the place within the team: position 3 of the second
 * team (index 1) gets Id 13 and Pos 3.
 */
const heroOf = ({ no, pos, grade, rare }: Fighter, team: number) =>
  ({ Id: placeOf(team, pos), HeroNo: no, Rare: rare, Grade: grade, Pos: pos });

/** With whom somebody holds his stronghold, or attacks one. */
function teamsOf(world: World, uid: number): sent.cclubleague.Team[] {
  return TEAMS.map((battle_type, i) => {
    const { fighters, assist } = teamOf(world, uid, i);
    const hero_info = fighters.map((one) => heroOf(one, i));
    return { uid, battle_type, server_id: serverOf(uid), hero_info, ...(assist && { assist: heroOf(assist, i) }) };
  });
}

/**
 * The client names a side by its guild's id; a guild outside this course is refused.
 */
function sideOf({ own, foe }: Course, club_id: number) {
  return club_id === own.guild.id ? own : club_id === foe.guild.id ? foe : refuse(NO_POINT);
}

/**
 * Empty slots are dropped but the others keep their place: [5, 0, 7] gives positions 1 and 3.
 */
const magic = (one: number | Boxed, i: number) => {
  const magicNo = typeof one === 'number' ? one : one.no;
  return magicNo ? [{ pos: i + 1, magicNo }] : [];
};

function pointOf(player: Player, club_id: number, uid: number): sent.cclubleague.S2c_battle_info {
  const { world } = player, guild = needGuild(player), { war } = turn(world, guild), course = courseOf(world, guild) ?? refuse(NO_WAR);
  const point = sideOf(course, club_id).points.find((one) => one.uid === uid) ?? refuse(NO_POINT);
  // Elfs, magics and boxes are taken from the first team alone, whereas role_score adds up the
  // power of all teams. The line-ups come straight from teamOf, without the ruin's boon that
  // blessed adds for a fight; gain_grade reports that boon separately.
  const lineups = TEAMS.map((_, i) => teamOf(world, uid, i)), { elfs = [], magics = [], boxes = [1, 2, 3] } = lineups[0]!;
  return {
    club_id, uid, def_suc: point.held, battle_cnt: usedBy(player, war.no), all_cnt: CHALLENGES, point_battle_cnt: point.attacked,
    point_all_cnt: POINT_CHALLENGES, gain_grade: boonOf(point), star_win: MERIT, star_cnt: point.stars,
    role_score: lineups.reduce((sum, one) => sum + powerOfAll(one), 0), role: toldOfRole(world, uid), role_info: teamsOf(world, uid),
    elfs: elfs.slice(0, PLACES).flatMap((itemNo, i) => (itemNo ? [{ pos: i + 1, itemNo }] : [])), treesGrade: 30,
    magicBoxUnlockInfo: [...boxes], magicData: magics.flatMap(magic),
  };
}

/** Who has the map open, and which side of it. */
const lookers = new WeakMap<Visit, number>();

export default handlers({
  /** Others have fought meanwhile. */
  everyMinute(player) {
    // A visit that has not asked for the map has no entry in lookers, so nothing is pushed to it.
    const guild = guildOf(player), side = player.visit && lookers.get(player.visit);
    if (guild && side) tellNews(player, 841, mapOf(player, guild, side));
  },

  755(player, { comm_type }) {
    if (player.visit) lookers.set(player.visit, comm_type);
    return mapOf(player, needGuild(player), comm_type);
  },

  771: (player, { club_id, uid }) => pointOf(player, club_id, uid),

  762(player, { uid }) {
    const { world } = player, guild = needGuild(player);
    turn(world, guild);
    const attacks = (courseOf(world, guild)?.attacks ?? []).filter(({ on }) => on === uid);
    return {
      def_role: attacks.map(({ by, at: time, stars: star_cnt, fids }) =>
        ({ role: toldOfRole(world, by), time, star_cnt, fids, role_info: teamsOf(world, by) })),
    };
  },

  765(player, { index }) {
    const { world } = player, guild = needGuild(player), own = uidOf(player);
    turn(world, guild);
    const all = (courseOf(world, guild)?.attacks ?? []).map(({ by, on, club, at, stars, fids }) =>
      ({ club_id: club, role: toldOfRole(world, by), def_role: toldOfRole(world, on), time: at, star_cnt: stars, fids }));
    // Only battle_list is paged. self_list holds the player's own attacks from the whole course
    // and is repeated in full with every page; next_index 0 marks the last one.
    const end = index + PAGE, self_list = all.filter(({ role }) => role.uid === own);
    return { self_list, battle_list: all.slice(index, end), next_index: end < all.length ? end : 0 };
  },
});
