import type { ById, ByName, Id, Int } from '../kinds';

/** A level of a badge, and what it costs to come there. */
export interface GoldBadgeGrade {
  NeedItemNo: Id<'ItemData'>;
  NeedItemCnt: Int;
  NeedCash: Int;
  /** What it brings besides, a styled text with a place for its colour. */
  Info?: string;
  Attrs?: ByName<Int>;
}

/** By type of badge, then by level. */
export type Table = ById<ById<GoldBadgeGrade>>;
