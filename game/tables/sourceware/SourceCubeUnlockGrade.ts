import type { Art, Id, Int } from '../kinds';

/** The skills of the cube: the level of the cube that each one wants, and what it costs to unlock. */
export interface SourceCubeUnlockGrade {
  Name: string;
  Icon: Art<'icon/skill/hero/{}.png', string>;
  Grade: Int;
  NeedItems: { ItemNo: Id<'ItemData'>; ItemCnt: Int };
  /** Each hero can carry so many wares more. */
  AddHeroCnt?: Int;
}
