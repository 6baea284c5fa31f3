import type { ById, Id, Int } from '../kinds';

/** By layer, way and number: who can be met on the ways of the sky crack. */
export interface SkyCrackPass {
  Grade: Int;
  RewardNo: Id<'RewardData'>;
  Star: Int;
  /** 1: a treasure can be chosen after the win. */
  Box?: Int;
}

export type Table = ById<ById<ById<SkyCrackPass>>>;
