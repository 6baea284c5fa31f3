import type { Id } from '../kinds';

/** What the decoration of the city goes by. */
export interface DecorationNormalCnf {
  /** The server's red point of it. */
  sf_redNo: Id<'RedTipsData'>;
}

export type Table = DecorationNormalCnf;
