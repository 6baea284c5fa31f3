import type { ById, Id, Int } from '../kinds';

/** What the favour of all heroes together brings, from level 0 on. */
export interface FeelRoleGrade {
  /** What fills the level; 0 for the last one. */
  MaxExp: Int;
  AttrNo: Id<'HeroFeelAttr'>;
  /** 1: from here on the percentages are higher. */
  IsShow?: Int;
}

export type Table = ById<FeelRoleGrade>;
