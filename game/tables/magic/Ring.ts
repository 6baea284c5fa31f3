import type { ById, Int } from '../kinds';

/** A ring of the soul disk; the last one is its core. */
export interface Ring {
  Name: string;
  /** The numbers of its places. Their third digit is that of the ring. */
  Pos: Int[];
  /** The element that it has by itself, as the sub-kind of a piece. */
  Fix?: Int;
}

export type Table = ById<Ring>;
