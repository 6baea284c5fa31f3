import type { World } from '../../World';
import { knockout, type Match, select, type Side, winnersOf } from '../knockout';
import { type ContestKind, SELECTION } from './kinds';

/** In a stage all prepare first, then players guess, and then the matches run. */
export const Bout = { PREPARE: 1, GUESS: 2, MATCH: 3 } as const;

/** Where a contest stands. */
export interface Stage {
  /** Which contest of its kind it is. */
  readonly contest: number;
  /** So many rounds are over. */
  readonly over: number;
  readonly isOpen: boolean;
  /** The players whom it leaves in the contest, and the round of the selection. */
  readonly code: number;
  readonly round: number;
  readonly bout: number;
  /** When the bout ends, and the contest: or when the next one begins. */
  readonly boutEnd: number;
  readonly end: number;
}

export const roundsOf = ({ size }: ContestKind): number => SELECTION + Math.log2(size);

/** The players whom a round leaves, as stages are numbered: all of the bracket in the selection. */
export const codeOf = ({ size }: ContestKind, round: number): number => (round < SELECTION ? size : size / 2 ** (round - SELECTION + 1));

export function stageOf(world: World, kind: ContestKind): Stage {
  const { calendar } = kind, { name, round: contest, start, end } = calendar.at(world), rounds = roundsOf(kind);
  const place = calendar.names.indexOf(name), over = Math.min(place, rounds), isOpen = name !== 'rest';
  const common = { contest, over, isOpen, end: isOpen ? calendar.at(world, calendar.names.length - 1 - place).start : end };
  if (place >= rounds) return { ...common, code: 0, round: 0, bout: 0, boutEnd: end };
  const length = (end - start) / 3, bout = Math.min(3, 1 + Math.floor((world.now - start) / length));
  const boutEnd = Math.round(start + bout * length);
  return { ...common, code: codeOf(kind, place), round: place < SELECTION ? place + 1 : 0, bout, boutEnd };
}

/** All that happens in a contest. */
export interface Course {
  /** The matches of each round, with those of the selection. */
  readonly rounds: readonly (readonly Match[])[];
  readonly bracket: readonly Match[][];
  /** All who take part, from the champion to the last. */
  readonly ranks: readonly Side[];
  /** The same after the selection. */
  readonly selected: readonly Side[];
}

const known = new Map<string, Course>();
const MOST = 12;

/** A contest follows from its number and those who take part: the player with the power that he had when each round began. */
export function courseOf(kind: ContestKind, contest: number, own?: Side): Course {
  const key = JSON.stringify([kind.func, contest, own]);
  let course = known.get(key);
  if (!course) {
    if (known.size >= MOST) known.delete(known.keys().next().value!);
    known.set(key, (course = play(kind, contest, own)));
  }
  return course;
}

/** With what somebody takes part. */
export const entrant = (id: number, teams: readonly number[]): Side => ({ id, power: teams.reduce((sum, one) => sum + one, 0), teams });

function play({ func, size, fights, others, powers }: ContestKind, contest: number, own?: Side): Course {
  const people = others().map((one) => (powers ? entrant(one.uid, powers(one)) : { id: one.uid, power: one.power }));
  const seed = func * 1_000_000 + contest;
  const { rounds, standing } = select(seed, own ? [own, ...people] : people, SELECTION, fights.length);
  const bracket = knockout(seed + SELECTION, standing.slice(0, size), fights.length, SELECTION);
  const far = new Map(standing.map(({ id }) => [id, 0]));
  const came = bracket.flatMap((matches) => [...matches.flatMap(({ sides }) => sides), ...winnersOf(matches)]);
  for (const { id } of came) far.set(id, far.get(id)! + 1);
  // In the selection who has won more stands before the others, and so it stays.
  const ranks = standing.map((side, i) => ({ side, i })).sort((a, b) => far.get(b.side.id)! - far.get(a.side.id)! || a.i - b.i);
  return { rounds: [...rounds, ...bracket], bracket, ranks: ranks.map(({ side }) => side), selected: standing };
}

const isIn = ({ sides }: Match, id: number) => sides.some((side) => side.id === id);

/** The player's match of a round, or his last one before it. */
export function matchOf({ rounds }: Course, id: number, round: number): { match: Match; round: number } | undefined {
  for (let at = Math.min(round, rounds.length - 1); at >= 0; at--) {
    const match = rounds[at]!.find((one) => isIn(one, id));
    if (match) return { match, round: at };
  }
  return undefined;
}

/** The strongest two of a round who meet, but not the player himself: on them players guess. */
export function guessedOf({ rounds }: Course, id: number, round: number): Match | undefined {
  const strength = ({ sides }: Match) => Math.min(sides[0].power, sides[1].power);
  const others = (rounds[round] ?? []).filter((match) => !isIn(match, id));
  return others.reduce<Match | undefined>((best, match) => (best && strength(best) >= strength(match) ? best : match), undefined);
}
