import { Random } from '../../src/engine/core/random';

/**
 * Contests as pure functions: from a seed and those who take part follow all pairs and winners. What is over by now says
 * the contest's `Calendar`; what has been fought can be seen by `matchFid` (./replays).
 *
 * A selection with a bracket: `select(seed, players, rounds)`, then `knockout(seed, its first so many)`. The best of three,
 * or three teams: `knockout(seed, sides, 3)`. Other courses are made of `fightRound`, `winnersOf` and `losersOf`.
 */

/** Who takes part: a player, a team or a guild. */
export interface Side {
  readonly id: number;
  readonly power: number;
  /** Of each of his teams, where every battle of a match has its own. */
  readonly teams?: readonly number[];
  /** The same for each round that has begun, of somebody who can change them meanwhile. */
  readonly rounds?: readonly (readonly number[])[];
}

export interface Match<S extends Side = Side> {
  readonly sides: readonly [S, S];
  /** Who has won each of its battles, and the match: 0 the first side, 1 the second. */
  readonly battles: readonly (0 | 1)[];
  readonly winner: 0 | 1;
  /** The battles are fought from it when somebody watches. */
  readonly seed: number;
}

/** The higher, the more seldom does the weaker one win. */
const SURE = 3;
const LARGEST = 2 ** 30;

/** Two meet. A match of several battles ends when it is decided. */
export function meet<S extends Side>(seed: number, sides: readonly [S, S], battles = 1): Match<S> {
  const random = new Random(seed), enough = Math.floor(battles / 2) + 1, won: (0 | 1)[] = [], count = [0, 0];
  while (Math.max(...count) < enough) {
    const [one, other] = sides.map(({ power, teams }) => ((teams?.[won.length] ?? power) + 1) ** SURE) as [number, number];
    const winner = random.next() * (one + other) < one ? 0 : 1;
    won.push(winner);
    count[winner]!++;
  }
  return { sides, battles: won, winner: count[0]! > count[1]! ? 0 : 1, seed };
}

/** Somebody as he comes to a round. */
function inRound<S extends Side>(side: S, round: number): S {
  const teams = side.rounds?.[round] ?? side.rounds?.at(-1);
  return teams ? { ...side, power: teams.reduce((sum, one) => sum + one, 0), ...(side.teams && { teams }) } : side;
}

/** The first meets the second, the third the fourth, and so on. */
export function fightRound<S extends Side>(seed: number, sides: readonly S[], battles = 1, round = 0): Match<S>[] {
  const random = new Random(seed), matches: Match<S>[] = [], at = (i: number) => inRound(sides[i]!, round);
  for (let i = 0; i + 1 < sides.length; i += 2) matches.push(meet(random.whole(1, LARGEST), [at(i), at(i + 1)], battles));
  return matches;
}

export const winnersOf = <S extends Side>(matches: readonly Match<S>[]): S[] => matches.map(({ sides, winner }) => sides[winner]);
export const losersOf = <S extends Side>(matches: readonly Match<S>[]): S[] => matches.map(({ sides, winner }) => sides[1 - winner]!);

/** The best first: in this order they can meet so that the first two do so in the final, if they get there. */
export function placed<S>(best: readonly S[]): S[] {
  let order = [0];
  while (order.length < best.length) order = order.flatMap((place) => [place, 2 * order.length - 1 - place]);
  return order.map((place) => best[place]!);
}

/** All rounds down to the final, behind so many others. The best come first, and there are 2, 4, 8 … of them. */
export function knockout<S extends Side>(seed: number, best: readonly S[], battles = 1, before = 0): Match<S>[][] {
  const rounds: Match<S>[][] = [];
  for (let left = placed(best); left.length > 1; left = winnersOf(rounds.at(-1)!)) {
    rounds.push(fightRound(seed + rounds.length, left, battles, before + rounds.length));
  }
  return rounds;
}

/**
 * Who has come how far when so many rounds are over: a column for each round, and one for the champion. Places that are
 * still open hold nothing.
 */
export function columnsOf<S extends Side>(rounds: readonly Match<S>[][], over: number): (S | undefined)[][] {
  const columns: (S | undefined)[][] = [rounds[0]!.flatMap(({ sides }) => sides)];
  return [...columns, ...rounds.map((matches, i) => (i < over ? winnersOf(matches) : matches.map(() => undefined)))];
}

/** Everybody fights in each round, against one who has won as often. `standing` has the best first. */
export function select<S extends Side>(
  seed: number, all: readonly S[], rounds: number, battles = 1,
): { rounds: Match<S>[][]; standing: S[] } {
  const wins = new Map(all.map(({ id }) => [id, 0])), played: Match<S>[][] = [], draw = new Random(seed);
  const inOrder = (valueOf: (side: S) => number) => {
    return all.map((side) => ({ side, value: valueOf(side) })).sort((a, b) => b.value - a.value).map(({ side }) => side);
  };
  while (played.length < rounds) {
    const matches = fightRound(seed + played.length, inOrder(({ id }) => wins.get(id)! + draw.next() / 2), battles, played.length);
    for (const { id } of winnersOf(matches)) wins.set(id, wins.get(id)! + 1);
    played.push(matches);
  }
  return { rounds: played, standing: inOrder(({ id, power }) => wins.get(id)! * 1e12 + power) };
}
