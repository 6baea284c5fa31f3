import type { ByName, Int } from '../kinds';

/** The levels that recycled chips bring. */
export interface SourceChipGrade {
  /** What the next level takes; the last one has none. */
  Exp?: Int;
  /** What it adds to every hero who carries a ware. */
  Attrs: ByName<number>;
}
