import type { ById, Int } from '../kinds';

/** A place for a chip. */
export interface SourceWarePos {
  SubKind: Int;
  /** The lowest rarity that it takes. */
  Rare?: Int;
}

/** By layout, and place from 1 to 6. */
export type Table = ById<ById<SourceWarePos>>;
