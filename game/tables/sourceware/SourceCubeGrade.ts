import type { ByName, Id, Int } from '../kinds';

/** The levels of the cube. */
export interface SourceCubeGrade {
  /** What the next level costs; the last one has none. */
  NeedItems?: { ItemNo: Id<'ItemData'>; ItemCnt: Int };
  /** So many wares can be awake. */
  MaxSourceCnt: Int;
  /** What it adds to every hero who carries a ware. */
  Attrs: ByName<number>;
}
