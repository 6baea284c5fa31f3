import type { Id, Int } from '../kinds';

/** Items that are used in several steps, each from another time on. */
export interface MultipleItemInfo {
  /** What the steps wait for: 1 the player's level, 2 the level of a hero, 3 his VIP level, 4 to 6 another day. */
  NeedType: Int;
  /** What each step gives. */
  RewardNo: Id<'RewardData'>;
  UseCnt: UseStep[];
}

export interface UseStep {
  NeedVal: Int;
  ExtData?: { HeroNo: Id<'HeroData'> };
}
