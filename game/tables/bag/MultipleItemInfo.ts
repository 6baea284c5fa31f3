import type { Int } from '../kinds';

/** Items that are used in several steps, each from another time on. */
export interface MultipleItemInfo {
  /** What the steps wait for: 1 the player's level, 2 the star rank of a hero. */
  NeedType: Int;
  UseCnt: UseStep[];
}

export interface UseStep {
  NeedVal: Int;
  ExtData?: { HeroNo: Int };
}
