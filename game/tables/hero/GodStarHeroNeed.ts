import type { ById, Int } from '../kinds';

/** The heroes that a star costs. */
export interface GodStarHeroNeed {
  /** As [kind, star rank, count]: 1 of the same number, 2 of the same camp, 3 any. */
  NeedHero: [Int, Int, Int][];
  /** Break stones. */
  NeedBreakItemCnt?: Int;
}

/** By `HeroEatNo` of the star, then by the star rank and the camp of its hero. */
export type Table = ById<ById<ById<GodStarHeroNeed>>>;
