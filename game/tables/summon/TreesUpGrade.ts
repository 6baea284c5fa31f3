import type { Id, Int } from '../kinds';

/** What the spirit tree gives at a grade, and what it costs to reach it. */
export interface TreesUpGrade {
  HeroAttrNo: Id<'ElfTreesAttrs'>;
  TreesAttrNo: Id<'ElfTreesAttrs'>;
  /** Raises the heroes' attributes once more. */
  HeroAttrRate?: Id<'ElfTreesAttrs'>;
  NeedCash: Int;
  NeedItem: { ItemNo: Id<'ItemData'>; ItemCnt: Int };
  /** In the sky crack, where the tree grows once more: the stars that open the grade, its price, and what each hero has of it. */
  SkyStar?: Int;
  SkyCost?: Int;
  SkyAttrNo?: Id<'ElfTreesAttrs'>;
  SkyScore?: Int;
}
