import type { ById, Int } from '../kinds';

/** A line between two places of the soul disk. */
export interface Line {
  Resonance: [Int, Int];
}

export type Table = ById<Line>;
