import type { Int } from '../kinds';

/** What the decoration of the city goes by. */
export interface DecorationNormalCnf {
  /** The server's red point of it. */
  sf_redNo: Int;
}

export type Table = DecorationNormalCnf;
