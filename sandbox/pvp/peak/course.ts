import { Random } from '../../../src/engine/core/random';
import { DAY } from '../../../src/framework/util/seconds';
import { cycleOf } from '../../../src/pvp/peak/stageOf';
import { tables } from '../../data';
import { type Match, meet, type Side } from '../knockout';

/**
 * A season as a pure function of its start and those who take part: all matches from the first audition to the grand final.
 * Its moments are seconds since the season began; what is known at one of them say `isOver`, `toldBattles` and `knownSides`.
 */

/** 1 the upper bracket, 2 the lower one, 0 the auditions. */
export const Group = { AUDITIONS: 0, UPPER: 1, LOWER: 2 } as const;

/** A match that has its place in the season. */
export interface PeakMatch extends Match {
  readonly day: number;
  readonly sheet: number;
  readonly group: number;
  readonly no: number;
  /** In the auditions: those meet who have lost as often; 1 for never. */
  readonly stage: number;
  readonly start: number;
  readonly bouts: number;
}

/** Somebody in the auditions, after some of them. */
export interface Standing {
  readonly side: Side;
  readonly wins: number;
  readonly losses: number;
}

export interface Course {
  readonly start: number;
  /** How it stands before the first audition, after the first, and so on; the best first. */
  readonly standings: readonly (readonly Standing[])[];
  readonly matches: readonly PeakMatch[];
}

export const SHEETS = 5;
const TEAMS = 3;
/** So many go on into each bracket. */
export const BRACKET = 8;
/** On the last two days the battles of a bout are told one by one. */
const ONE_BY_ONE = 6;
export const FINAL = 15;
const LAST_SHEET = 7;
/** The best meets the last, and the second the last but one. */
const SEEDS = [[1, 8], [4, 5], [2, 7], [3, 6]] as const;

/** Who comes to a side: somebody of the auditions by his place, or who has won or lost a match. */
type From = { readonly seed: number } | { readonly won: MatchKey } | { readonly lost: MatchKey };
type MatchKey = readonly [group: number, no: number];

interface Slot {
  readonly group: number;
  readonly no: number;
  readonly day: number;
  readonly sheet: number;
  /** Of that day. */
  readonly round: number;
  readonly from: readonly [From, From];
}

const { UPPER, LOWER } = Group;
const won = (group: number, no: number): From => ({ won: [group, no] });
const lost = (no: number): From => ({ lost: [UPPER, no] });

/** Who has lost once falls into the lower bracket, and does not meet there whom he has lost to before. */
export const SLOTS: readonly Slot[] = [
  ...[UPPER, LOWER].flatMap((group) => SEEDS.map(([one, other], i): Slot => {
    const before = group === LOWER ? BRACKET : 0;
    return { group, no: i + 1, day: 4, sheet: 1, round: 0, from: [{ seed: before + one }, { seed: before + other }] };
  })),
  ...[5, 6].map((no): Slot => ({ group: UPPER, no, day: 5, sheet: 2, round: 0, from: [won(UPPER, 2 * no - 9), won(UPPER, 2 * no - 8)] })),
  ...[5, 6, 7, 8].map((no): Slot => ({ group: LOWER, no, day: 5, sheet: 2, round: 0, from: [won(LOWER, no - 4), lost(9 - no)] })),
  ...[9, 10].map((no): Slot => {
    return { group: LOWER, no, day: 5, sheet: 3, round: 1, from: [won(LOWER, 2 * no - 13), won(LOWER, 2 * no - 12)] };
  }),
  { group: UPPER, no: 7, day: 6, sheet: 3, round: 0, from: [won(UPPER, 5), won(UPPER, 6)] },
  ...[11, 12].map((no): Slot => ({ group: LOWER, no, day: 6, sheet: 4, round: 0, from: [won(LOWER, no - 2), lost(no - 6)] })),
  { group: LOWER, no: 13, day: 6, sheet: 5, round: 1, from: [won(LOWER, 11), won(LOWER, 12)] },
  { group: LOWER, no: 14, day: 7, sheet: 6, round: 0, from: [won(LOWER, 13), lost(7)] },
  { group: LOWER, no: FINAL, day: 7, sheet: 7, round: 1, from: [won(UPPER, 7), won(LOWER, 14)] },
];

const rowOf = (day: number) => tables.LeagueChampionArrange[day]!;

/** When that round of a day begins. */
export function startOf(day: number, round: number): number {
  const row = rowOf(day);
  return (day - 1) * DAY + row.PreTime + round * row.BattleSubCnt * cycleOf(row);
}

/** The day of an audition, and its round there. */
const dayOfSheet = (sheet: number): { day: number; round: number } =>
  (sheet <= 3 ? { day: 1, round: sheet - 1 } : { day: sheet - 2, round: 0 });

/** With what somebody takes part: he may be stronger from day to day. */
export type Entrant = Side & { readonly days?: readonly (readonly number[])[] };

const onDay = ({ id, power, teams, days }: Entrant, day: number): Side => ({ id, power, teams: days?.[day - 1] ?? teams ?? [] });

type Place = Pick<PeakMatch, 'day' | 'sheet' | 'group' | 'no' | 'stage'> & { readonly round: number };

/** Team fights against team in each bout, and all battles are fought; who has won more of them has won. */
function fight(seed: number, sides: readonly [Entrant, Entrant], { round, ...place }: Place): PeakMatch {
  const [one, other] = sides.map((side) => onDay(side, place.day)) as [Side, Side], bouts = rowOf(place.day).BattleSubCnt;
  const team = ({ id, teams }: Side, i: number): Side => ({ id, power: teams![i % TEAMS]! });
  const battles = Array.from({ length: bouts * TEAMS }, (_, i) => meet(seed + i, [team(one, i), team(other, i)]).winner);
  const wins = battles.filter((winner) => !winner).length;
  return { ...place, sides, battles, winner: 2 * wins > battles.length ? 0 : 1, seed, start: startOf(place.day, round), bouts };
}

/** Five rounds in which those meet who have won as often. */
function audition(random: Random, entrants: readonly Entrant[]) {
  const matches: PeakMatch[] = [], byPower = entrants.toSorted((a, b) => b.power - a.power);
  const standings: Standing[][] = [byPower.map((side) => ({ side, wins: 0, losses: 0 }))];
  for (let sheet = 1; sheet <= SHEETS; sheet++) {
    const before = standings.at(-1)!, lots = new Map(before.map((one) => [one, random.next()])), { day, round } = dayOfSheet(sheet);
    const order = before.toSorted((a, b) => b.wins - a.wins || lots.get(a)! - lots.get(b)!), winners = new Set<Side>();
    for (let i = 0; i + 1 < order.length; i += 2) {
      const [one, other] = [order[i]!, order[i + 1]!];
      const place = { day, sheet, group: Group.AUDITIONS, no: i / 2 + 1, stage: one.losses + 1, round };
      const match = fight(random.whole(1, 2 ** 26), [one.side, other.side], place);
      matches.push(match);
      winners.add(match.sides[match.winner]);
    }
    const after = before.map(({ side, wins, losses }) => {
      const hasWon = winners.has(side);
      return { side, wins: wins + Number(hasWon), losses: losses + Number(!hasWon) };
    });
    standings.push(after.sort((a, b) => b.wins - a.wins || b.side.power - a.side.power));
  }
  return { matches, standings };
}

/** All of a season. `start` is its start by the server's clock. */
export function courseOf(start: number, entrants: readonly Entrant[]): Course {
  const random = new Random(start), { matches, standings } = audition(random, entrants), played = new Map<string, PeakMatch>();
  const find = (from: From): Side => {
    if ('seed' in from) return standings.at(-1)![from.seed - 1]!.side;
    const isWinner = 'won' in from, { sides, winner } = played.get((isWinner ? from.won : from.lost).join())!;
    return sides[isWinner ? winner : 1 - winner]!;
  };
  for (const { from, ...slot } of SLOTS) {
    played.set([slot.group, slot.no].join(), fight(random.whole(1, 2 ** 26), [find(from[0]), find(from[1])], { ...slot, stage: 0 }));
  }
  return { start, standings, matches: [...matches, ...played.values()] };
}

/** When a match is over. */
export const endOf = ({ day, start, bouts }: PeakMatch): number => start + bouts * cycleOf(rowOf(day));
export const isOver = (match: PeakMatch, at: number): boolean => at >= endOf(match);

/** When a battle of a match is told: with its bout, or on the last days as soon as it is over. */
export function toldAt({ day, start }: PeakMatch, battle: number): number {
  const row = rowOf(day), bout = Math.floor(battle / TEAMS), end = start + (bout + 1) * cycleOf(row);
  return day < ONE_BY_ONE ? end : end - (row.BattleTime * (TEAMS - 1 - (battle % TEAMS))) / TEAMS;
}

export const toldBattles = (match: PeakMatch, at: number): number => match.battles.filter((_, i) => at >= toldAt(match, i)).length;

export const matchOf = ({ matches }: Course, group: number, no: number): PeakMatch =>
  matches.find((match) => match.group === group && match.no === no)!;

/** When an audition is over. */
function sheetEnd(sheet: number): number {
  const { day, round } = dayOfSheet(sheet);
  return startOf(day, round) + cycleOf(rowOf(day));
}

/** So many auditions are over. */
export function sheetsOver(at: number): number {
  let over = 0;
  while (over < SHEETS && at >= sheetEnd(over + 1)) over++;
  return over;
}

/** When it is known who comes to a side of a match. */
export function knownAt(course: Course, { group, no, sheet }: PeakMatch, side: number): number {
  if (!group) return sheet > 1 ? sheetEnd(sheet - 1) : 0;
  const from = SLOTS.find((slot) => slot.group === group && slot.no === no)!.from[side]!;
  if ('seed' in from) return sheetEnd(SHEETS);
  return endOf(matchOf(course, ...('won' in from ? from.won : from.lost)));
}

export const isIn = ({ sides }: Match, id: number): boolean => sides.some((side) => side.id === id);

/** Everybody's place by then: who was beaten for the second time later stands higher, and else who did better in the auditions. */
export function placesOf(course: Course, at: number): Side[] {
  const over = course.matches.filter((match) => match.group && isOver(match, at)), sheets = sheetsOver(at);
  const final = over.find(({ no }) => no === FINAL);
  /** The round in which he went out. */
  const lasted = ({ id }: Side, i: number) => {
    if (sheets < SHEETS) return 0;
    if (i >= 2 * BRACKET) return -1;
    if (final && final.sides[final.winner].id === id) return LAST_SHEET + 1;
    return over.find((match) => match.group === LOWER && match.sides[1 - match.winner]!.id === id)?.sheet ?? LAST_SHEET + 1;
  };
  const rows = course.standings[sheets]!.map(({ side }, i) => ({ side, i, lasted: lasted(side, i) }));
  return rows.sort((a, b) => b.lasted - a.lasted || a.i - b.i).map(({ side }) => side);
}
