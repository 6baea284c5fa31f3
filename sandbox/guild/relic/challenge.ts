/*
 * Carries out a guild member's attack on a stronghold of the opposing guild. aimOf checks that
 * war, stronghold and player still allow it, foesOf makes one opponent per team out of the holder,
 * and open pairs these with the player's teams. Message 782 stops there and returns the displays,
 * while 2615 also starts the fights with the saved teams, settles them, books the result through
 * fought and sends members the new map.
 */
import type { sent } from '../../../build/types/messages';
import { ATTACK } from '../../../src/battle/sim/fightTypes';
import { drawReward } from '../../bag/rewards';
import { find, sentLast, startAgain } from '../../battle/battles';
import { against, type Foe } from '../../battle/foes';
import { deal, fights, lastTeams, openOne } from '../../battle/modes';
import { areApart, type Chosen } from '../../battle/own';
import { publish } from '../../battle/records';
import { outcome, watch } from '../../battle/watched';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import type { World } from '../../World';
import { type Guild, nameOf, needGuild, playersOf, uidOf } from '../guilds';
import { blessed, teamOf } from './lineups';
import { mapOf } from './map';
import { ALONE, CHALLENGES, typesOf, usedBy } from './own';
import { type Course, courseOf, fought, type Point, POINT_CHALLENGES, STARS, TEAMS, turn } from './war';

const Refused = { CLOSED: 4960, USED: 4961, POINT_USED: 4962, NO_POINT: 4963, NO_TEAM: 4964 } as const;

/** The stronghold that the player may attack now, and refuses him where he may not. */
function aimOf(player: Player, uid: number): { course: Course; point: Point; no: number } {
  // turn is called before courseOf here as in league.ts and map.ts, where some handlers call it
  // and drop its result; keep that order.
  const { world } = player, guild = needGuild(player), { war } = turn(world, guild), course = courseOf(world, guild);
  if (war.isOver || !course) return refuse(Refused.CLOSED);
  const point = course.foe.points.find((one) => one.uid === uid) ?? refuse(Refused.NO_POINT);
  if (usedBy(player, war.no) >= CHALLENGES) refuse(Refused.USED);
  if (point.attacked >= POINT_CHALLENGES) refuse(Refused.POINT_USED);
  return { course, point, no: war.no };
}

/** The teams of the stronghold. Each that is beaten pays at once; a ruin pays little, and only for one of them. */
function foesOf(world: World, point: Point, teams: number): Foe[] {
  const { StarReward, RuinsWinReward } = tables.CClubLeagueBaseData, isRuin = point.stars === STARS, name = nameOf(world, point.uid);
  let isPaid = false;
  // The prize is drawn while the opponent is built, not when the fight is won. isPaid is shared by
  // the teams of one attack: unless the point is a ruin it stays false, so counts holds for every
  // team.
  return Array.from({ length: teams }, (_, i) => ({
    ...against({ lineup: blessed(teamOf(world, point.uid, i), point), name }), byServer: true,
    prize: drawReward(isRuin ? RuinsWinReward : StarReward),
    counts: () => !isPaid,
    ended: (isWon) => void (isPaid = isRuin && isWon),
  }));
}

function open(player: Player, types: readonly number[], point: Point, teams: readonly (Chosen | undefined)[]) {
  const foes = foesOf(player.world, point, types.length);
  return types.map((type, i) => openOne(player, type, foes[i]!, teams[i]));
}

/** Those whom the player has saved for it. */
function savedFor(player: Player, types: readonly number[]): Chosen[] {
  // It is all or nothing: with two types and one saved line-up the lengths differ (1 against 2)
  // and the result is empty, as it is when a line-up has no heroes or areApart fails.
  const saved = types.flatMap((type) => player.state.lineups[`${type}_${ATTACK}`] ?? []);
  return saved.length === types.length && saved.every(({ owarlist }) => owarlist.length) && areApart(player, saved) ? saved : [];
}

function proposed(player: Player, types: readonly number[]): Chosen[] {
  const saved = savedFor(player, types);
  if (saved.length) return saved;
  return types.length > 1 ? lastTeams(player, types) : [sentLast(player, ALONE) ?? deal(player, 1)[0]!];
}

/** All members see at once what has become of the strongholds. */
export function tellMap(world: World, guild: Guild): void {
  for (const member of playersOf(world, guild)) if (member.visit) member.push(841, mapOf(member, guild, 1));
}

export const battles = fights({ [ALONE]: { teams: TEAMS } });

export default handlers({
  782(player, { uid }): sent.battle.S2c_display_queue {
    const types = typesOf(player), { point } = aimOf(player, uid);
    return { dinfo: open(player, types, point, proposed(player, types)) };
  },

  /** Fought with the saved teams; the client watches it. */
  2615(player, { uid }) {
    const { world, state } = player, guild = needGuild(player), types = typesOf(player), { point, no } = aimOf(player, uid);
    const teams = savedFor(player, types);
    if (!teams.length) refuse(Refused.NO_TEAM);
    const fids = open(player, types, point, teams).map((display) => startAgain(player, display).fid);
    // usedBy gives 0 for another war's number, so { no: 3, used: 2 } becomes { no: 4, used: 1 } in
    // war 4. The spread keeps begins.
    state.relicWar = { ...state.relicWar, no, used: usedBy(player, no) + 1 };
    const battles = fids.map((fid) => find(player, fid));
    for (const one of battles) watch(player, one);
    for (const one of battles) outcome(player, one);
    publish(player, fids);
    // Wins are counted after the loop that calls outcome for the battles.
    const wins = battles.filter(({ isWon }) => isWon).length;
    const star_cnt = fought(world, guild, { by: uidOf(player), club: guild.id, on: uid, at: world.now, wins, fids });
    // More than half must be won: with one team 1 > 0.5 gives 1, with two teams a single win gives
    // 0.
    player.push(2614, { result: Number(wins > types.length / 2), fids, star_cnt });
    tellMap(world, guild);
    return {};
  },
});
