import type { ById, Id, Int } from '../kinds';

/** What a star rank gives to the heroes of a camp, and what the next rank costs. */
export interface HeroUpRare {
  /** Heroes as [kind, star rank, count]: 1 of the same number, 2 of the same camp, 3 any. */
  NeedHero?: [Int, Int, Int][];
  NeedItem?: [Id<'ItemData'>, Int][];
  /** Break stones. */
  NeedBreakItemCnt?: Int;
  /** The highest level. */
  GradeMax: Int;
  /** How much attack and health grow, in percent. */
  RareSkillDesc?: [Int, Int];
}

export type Table = ById<ById<HeroUpRare>>;
