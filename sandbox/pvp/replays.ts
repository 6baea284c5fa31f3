import type { Battle } from '../../src/battle/sim/Battle';
import { ATTACK, DEFENCE } from '../../src/battle/sim/fightTypes';
import { deflate } from '../../src/engine/device/compress';
import { fight, setupOf } from '../battle/fight';
import { against, type Foe, lineupOf } from '../battle/foes';
import type { Lineup } from '../battle/Lineup';
import type { Chosen } from '../battle/own';
import { ready } from '../battle/ready';
import { trioOf, trioTeam } from '../battle/trios';
import { isMadeUp, personOf } from '../people/people';
import type { Player } from '../Player';
import type { World } from '../World';
import type { Match } from './knockout';

/** After so many tries chance was with the weaker one: he grows until he wins. */
const EQUAL = 3;
const MOST = 16;

/**
 * The id of one of a match's battles. It says who fought and who has won: the battle is fought when somebody asks for it.
 * `type` is the fight type of that battle; `uids` stand for sides that are no players.
 */
export const matchFid = (
  type: number, { sides, battles, seed }: Match, battle = 0, uids: readonly number[] = sides.map(({ id }) => id),
): string => ['match', type, ...uids, battles[battle]!, seed + battle * MOST].join('_');

/** Those of all battles of a match, in their order. */
export const matchFids = (type: number, match: Match): string[] => match.battles.map((_, i) => matchFid(type, match, i));

function grown(lineup: Lineup, by: number): Lineup {
  const rate = 10_000 * by;
  return { ...lineup, fighters: lineup.fighters.map((one) => ({ ...one, rates: { Ack: rate, MaxHp: rate } })) };
}

/** Contests that are fought with the line-up of the arena. */
const WITH_ARENA = [8, 9];
const ARENA = 3;

/** In these the second side defends, with a line-up of its own. */
const DEFENDED = [86, 87, 88, 154, 155, 159];

/** Whom the player has set for that fight type. */
export function chosenFor(player: Player, type: number, side = ATTACK): Chosen {
  const { lineups, lineup } = player.state, set = WITH_ARENA.includes(type) ? ARENA : type;
  return trioTeam(player, type, side) ?? lineups[`${set}_${side}`] ?? lineups[`${set}_1`] ?? lineup;
}

/** Somebody with those whom he has set for that fight type. */
export function lineupFor(world: World, uid: number, type: number, side = ATTACK): Foe | undefined {
  if (isMadeUp(uid)) {
    const person = personOf(uid), team = trioOf(type)?.indexOf(type) ?? 0;
    return against({ name: person.name, lineup: person.teams(team + 1)[team]! });
  }
  const player = world.role(uid);
  return player && lineupOf(player, chosenFor(player, type, side));
}

function fightTill(winner: number, sides: readonly Foe[], fightType: number, seed: number): Battle {
  for (let i = 0; ; i++) {
    const lift = i < EQUAL ? 0 : 2 ** (i - EQUAL);
    const [own, enemy] = sides.map(({ lineup }, side) => (lift && side === winner ? grown(lineup, lift) : lineup));
    const battle = fight(setupOf(own!, enemy!, seed + i, { fightType }));
    if ((battle.result === 1) === (winner === 0) || i === MOST - 1) return battle;
  }
}

const MATCH = /^match_(\d+)_(\d+)_(\d+)_([01])_(\d+)$/;

export const isMatchFid = (fid: string): boolean => MATCH.test(fid);

/** The record of a match's battle; nothing where the id is none of one. */
export function matchRecord(world: World, fid: string): Uint8Array | undefined {
  const [, type, ...numbers] = MATCH.exec(fid) ?? [];
  if (!type) return undefined;
  ready();
  const [one = 0, other = 0, winner = 0, seed = 0] = numbers.map(Number), uids = [one, other];
  const sideOf = (place: number) => (place && DEFENDED.includes(Number(type)) ? DEFENCE : ATTACK);
  const foes = uids.flatMap((uid, place) => lineupFor(world, uid, Number(type), sideOf(place)) ?? []);
  const sides = foes.filter(({ lineup }) => lineup.fighters.length);
  if (sides.length < uids.length) return undefined;
  const battle = fightTill(winner, sides, Number(type), seed), [nameA, nameB] = sides.map(({ name }) => name);
  const [teamAExtData, teamBExtData] = uids.map((uid) => ({ uid }));
  return deflate(JSON.stringify({ ...battle.record.createReport(battle.result === 1), nameA, nameB, teamAExtData, teamBExtData }));
}
