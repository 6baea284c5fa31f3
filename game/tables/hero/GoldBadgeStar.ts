import type { ById, ByName, Id, Int } from '../kinds';

/** A star of a badge, and what it costs to come there. */
export interface GoldBadgeStar {
  NeedItemNo: Id<'ItemData'>;
  NeedItemCnt: Int;
  /** So many of its fragments. */
  DebrisCnt: Int;
  /** How high its level can rise then. */
  MaxGrade: Int;
  /** What it brings, a styled text with a place for its colour. */
  Info: string;
  Attrs: ByName<Int>;
}

/** By type of badge, then by star; a woken badge has the first one. */
export type Table = ById<ById<GoldBadgeStar>>;
