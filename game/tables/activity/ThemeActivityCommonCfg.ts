import type { ById, Int } from '../kinds';

/** What holds for all theme events. */
export interface ThemeActivityCommonCfg {
  /** By the fight type of a story: the lesson that explains it. */
  PlotGuideGroupIds: ById<Int>;
  /** So many milliseconds after the tap a lucky bag shows what is in it. */
  LuckyBagRewardDeley: Int;
}

export type Table = ThemeActivityCommonCfg;
