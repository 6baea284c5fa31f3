import type { ById, Id, Int } from '../kinds';

/** A level of a soul piece, and what the next one costs. */
export interface GodSoulUpGrade {
  Cost?: { ItemNo: Id<'ItemData'>; Amount: Int };
}

/** By rarity, then by level. */
export type Table = ById<ById<GodSoulUpGrade>>;
