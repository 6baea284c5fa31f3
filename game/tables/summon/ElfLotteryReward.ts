import type { Int } from '../kinds';

/** The items that present themselves each time they are drawn. */
export interface ElfLotteryReward {
  Sort: Int;
}
