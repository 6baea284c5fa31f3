import type { sent } from '../../../build/types/messages';
import { Random } from '../../../src/engine/core/random';
import { drawReward, type Reward } from '../../bag/rewards';
import { tables } from '../../data';
import { type Match, meet } from '../../pvp/knockout';
import { shared } from '../../slice';
import { sendLetter } from '../../social/mail';
import type { World } from '../../World';
import { guildAt, playersOf } from '../guilds';
import { drawField, type Fighter, fightersOf } from './riseGuilds';
import { season } from './season';

type Club = sent.cclubleague.Guild;

/** A guess on a match of a stage. */
interface Bet {
  readonly uid: number;
  readonly stage: number;
  readonly no: number;
  readonly club: number;
  readonly at: number;
}

/** A box that a player has opened. */
export interface Opened {
  readonly no: number;
  readonly uid: number;
  readonly at: number;
  readonly reward: Reward[];
}

/** What is kept of the last knockout; all matches follow from it. */
interface Cup {
  /** The season that it belongs to; 0 before the first one. */
  round: number;
  field: Club[];
  /** Who fights in the stages that have begun, by guild. Strangers always send the same. */
  teams: Record<number, readonly Fighter[]>[];
  /** The stages whose end has been told, and when they ended. */
  ends: number[];
  bets: Bet[];
  /** By stage. */
  boxes: Record<number, Opened[]>;
}

declare module '../../slice' {
  interface Shared {
    riseCup: Cup;
  }
}

const begins = (): Cup => ({ round: 0, field: [], teams: [], ends: [], bets: [], boxes: {} });
export const riseCup = shared('riseCup', begins);

const STAGES = 6;
const SEEDS = 2 ** 29;
/** Who stays is the more tired the more he has beaten. */
const TIRED = 0.8;

/** Two guilds meet: who wins stays, until one has nobody left. */
export interface Bout {
  readonly stage: number;
  readonly no: number;
  readonly clubs: readonly [Club, Club];
  /** None before it begins. */
  readonly duels: readonly Match<Fighter>[];
  readonly winner?: 0 | 1;
}

function fightOut(seed: number, teams: readonly [readonly Fighter[], readonly Fighter[]]): Match<Fighter>[] {
  const random = new Random(seed), place = [0, 0] as [number, number], duels: Match<Fighter>[] = [];
  let inRow = 0, last: number | undefined;
  for (;;) {
    const [one, other] = [teams[0][place[0]], teams[1][place[1]]];
    if (!one || !other) return duels;
    const tire = ({ power }: Fighter, side: number) => power * (side === last ? TIRED ** inRow : 1);
    const pair = [{ ...one, power: tire(one, 0) }, { ...other, power: tire(other, 1) }] as const, duel = meet(random.whole(1, SEEDS), pair);
    const { winner } = duel;
    duels.push({ ...duel, sides: [one, other] });
    inRow = winner === last ? inRow + 1 : 1;
    last = winner;
    place[1 - winner]!++;
  }
}

/** The matches of each stage that is known, and who is left before each. */
export interface Course {
  readonly left: readonly (readonly Club[])[];
  readonly bouts: readonly (readonly Bout[])[];
}

function courseOf(world: World, { round, field, teams }: Cup): Course {
  const left: Club[][] = [field], bouts: Bout[][] = [];
  const teamsOf = (stage: number, { club_id }: Club) => teams[stage]?.[club_id] ?? fightersOf(world, club_id);
  for (let stage = 0; stage < STAGES && left[stage]; stage++) {
    const clubs = left[stage]!, hasBegun = stage < teams.length;
    const all = Array.from({ length: clubs.length / 2 }, (_, no): Bout => {
      const pair = [clubs[2 * no]!, clubs[2 * no + 1]!] as const, common = { stage, no, clubs: pair };
      if (!hasBegun) return { ...common, duels: [] };
      const duels = fightOut(1000 * round + 100 * stage + no, [teamsOf(stage, pair[0]), teamsOf(stage, pair[1])]);
      const missing = teamsOf(stage, pair[0]).length ? 0 : 1;
      return { ...common, duels, winner: duels.at(-1)?.winner ?? missing };
    });
    bouts.push(all);
    if (hasBegun) left.push(all.map(({ clubs: pair, winner }) => pair[winner!]));
  }
  return { left, bouts };
}

// How far it is

/** So many stages have begun in a phase, and so many are over. */
const begunAt = (code: number) => (code < 4 ? 0 : Math.min(STAGES, Math.floor((code - 1) / 3)));
const overAt = (code: number) => (code < 5 ? 0 : Math.min(STAGES, Math.floor((code - 2) / 3)));

export interface Standing extends Course {
  readonly cup: Cup;
  readonly code: number;
  /** The stage that the phase belongs to: after a battle the one that was fought. */
  readonly stage: number;
  readonly over: number;
  /** Of the phase, from 0 to 1. */
  readonly passed: number;
}

/** What has happened since somebody looked last: a knockout has begun, its matches too, and those that are over pay. */
export function standing(world: World): Standing {
  const { name, round, start, end } = season.at(world), code = Number(name);
  if (code > 1 && world.state.riseCup.round !== round) {
    advance(world, STAGES, STAGES);
    world.state.riseCup = { ...begins(), round, field: drawField(world) };
  }
  const cup = world.state.riseCup, isOn = code > 1 && cup.round === round;
  if (isOn) advance(world, begunAt(code), overAt(code));
  else advance(world, STAGES, STAGES);
  const stage = isOn ? Math.min(STAGES - 1, Math.max(0, Math.floor(code / 3) - 1)) : STAGES - 1;
  return { ...courseOf(world, cup), cup, code, stage, over: cup.ends.length, passed: (world.now - start) / (end - start) };
}

function advance(world: World, begun: number, over: number) {
  const cup = world.state.riseCup;
  if (!cup.field.length) return;
  while (cup.teams.length < begun) {
    const left = courseOf(world, cup).left[cup.teams.length]!, members = left.filter(({ club_id }) => guildAt(world, club_id));
    cup.teams.push(Object.fromEntries(members.map(({ club_id }) => [club_id, fightersOf(world, club_id)])));
  }
  while (cup.ends.length < over) {
    const bouts = courseOf(world, cup).bouts[cup.ends.length]!;
    cup.ends.push(world.now);
    payBets(world, cup, bouts);
    // Who has missed several hears of the last one.
    if (cup.ends.length === over) for (const bout of bouts) tellEnd(world, bout);
  }
}

export const guessReward = (): Reward[] => drawReward(tables.CClubLeagueBaseData.GuessReward);

function payBets(world: World, { bets }: Cup, bouts: readonly Bout[]) {
  const right = bets.filter(({ stage, no, club }) => stage === bouts[0]!.stage && bouts[no]!.clubs[bouts[no]!.winner!].club_id === club);
  for (const uid of new Set(right.map((bet) => bet.uid))) {
    const player = world.role(uid), count = right.filter((bet) => bet.uid === uid).length;
    const rewards = Array.from({ length: count }, guessReward).flat();
    if (player) sendLetter(player, '巅峰赛竞猜奖励', `您在巅峰赛中猜中了${count}场比赛的胜者，这是您的奖励。`, rewards);
  }
}

/** How often each side has won. */
export const winsOf = ({ duels }: Bout): [number, number] =>
  [duels.filter(({ winner }) => winner === 0).length, duels.filter(({ winner }) => winner === 1).length];

function tellEnd(world: World, bout: Bout) {
  const { clubs, winner, stage } = bout, wins = winsOf(bout);
  clubs.forEach((own_club, side) => {
    const guild = guildAt(world, own_club.club_id), other = 1 - side;
    if (!guild) return;
    const finish = {
      is_suc: Number(winner === side), own_club, battle_club: clubs[other]!, own_star: wins[side]!, battle_star: wins[other]!,
      is_act: 4 + 3 * stage,
    };
    for (const player of playersOf(world, guild)) player.push(763, finish);
  });
}

// Where matches stand in the brackets: groups 1 to 8 have three stages, and group 9 the last three

const GROUPS = 8;
const LAST_GROUP = 9;
const IN_GROUP = 3;
/** The numbers of the first places into which the winners of each column come. */
const NEXT = [9, 13, 15];

/** Of one group, by column. */
const matchesIn = (column: number) => 4 >> column;

export function placeOf({ stage, no }: Pick<Bout, 'stage' | 'no'>): { group_no: number; rise_index: number } {
  const column = stage % IN_GROUP, count = matchesIn(column);
  return { group_no: stage < IN_GROUP ? Math.floor(no / count) + 1 : LAST_GROUP, rise_index: NEXT[column]! + (no % count) };
}

export function boutAt({ bouts }: Course, group: number, index: number): Bout | undefined {
  const column = NEXT.findLastIndex((first) => index >= first), isLast = group === LAST_GROUP;
  if (column < 0 || group < 1 || group > LAST_GROUP) return undefined;
  return bouts[column + (isLast ? IN_GROUP : 0)]?.[(isLast ? 0 : (group - 1) * matchesIn(column)) + index - NEXT[column]!];
}

/** The places of a group, column by column; those to which nobody has come yet are empty. */
export function placesOf({ left, over }: Standing, group: number): { club: Club | undefined; stage: number }[] {
  const isLast = group === LAST_GROUP, first = isLast ? IN_GROUP : 0;
  return [0, 1, 2, 3].flatMap((column) => {
    const stage = first + column, count = GROUPS >> column, from = isLast ? 0 : (group - 1) * count, isKnown = stage <= over;
    return Array.from({ length: count }, (_, i) => ({ club: isKnown ? left[stage]?.[from + i] : undefined, stage }));
  });
}
