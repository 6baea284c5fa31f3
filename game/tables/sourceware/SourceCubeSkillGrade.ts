import type { ById, ByName, Id, Int } from '../kinds';

/** A level of a cube skill. */
export interface SourceCubeSkillGrade {
  /** The next level wants this level of the cube, and costs so much; the last one has none. */
  Grade: Int;
  NeedItems?: { ItemNo: Id<'ItemData'>; ItemCnt: Int };
  /** What it adds to every hero who carries a ware. */
  Attrs: ByName<number>;
}

/** By skill and level. */
export type Table = ById<ById<SourceCubeSkillGrade>>;
