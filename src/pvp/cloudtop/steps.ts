import type { Climber } from './CloudTopModel';

/** A step of the ladder: the first player stands alone on the highest, below him two and two. */
export interface Step {
  readonly plarers: readonly Climber[];
  readonly rank1: number;
  readonly rank2: number;
  readonly isTopOne: boolean;
  readonly isBottom: boolean;
}

/** Players by their places, as the ladder shows them. */
export function stepsOf(players: readonly Climber[]): Step[] {
  const sorted = players.toSorted((a, b) => a.cloud_rank - b.cloud_rank), groups = sorted.length ? [sorted.slice(0, 1)] : [];
  for (let i = 1; i < sorted.length; i += 2) groups.push(sorted.slice(i, i + 2));
  return groups.map((plarers, i) => {
    const [one, other] = plarers;
    return {
      plarers, rank1: one!.cloud_rank, rank2: other?.cloud_rank ?? 0, isTopOne: !i, isBottom: i === groups.length - 1,
    };
  });
}

export const HIGHEST = 465;
export const HIGH = 340;
/** A step lies so much over the one below. */
export const OVERLAP = 27;
export const FOOT = 131;
/** By which it is told which of them are seen. */
const PITCH = 332;

/** The first and the last step that are seen. */
export function seenSteps(scroll: number, height: number, count: number): readonly [first: number, last: number] {
  const start = Math.ceil(scroll / PITCH), end = Math.min(start + Math.ceil(height / PITCH), count);
  return [Math.max(0, start - 1), end - 1];
}

/** The step on which somebody stands, the last one if on none. */
export function stepWith(steps: readonly Step[], place: number): number {
  const at = steps.findIndex(({ plarers }) => plarers.some(({ rank }) => rank === place));
  return at < 0 ? steps.length - 1 : at;
}

/** Where a place lies that is not among the steps that are seen. */
export function wayTo(place: number, first: Step | undefined, last: Step | undefined): 'up' | 'down' | undefined {
  if (first?.plarers.some(({ rank }) => rank > place)) return 'up';
  const lowest = last?.plarers.at(-1);
  return lowest && lowest.rank < place ? 'down' : undefined;
}
