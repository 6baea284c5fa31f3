import type { Id, Int } from '../kinds';

/** The boxes of the lottery, by the draws that open them. */
export interface ElfLotteryProgress {
  /** How it looks: 1 to 3. */
  Box: Int;
  RewardNo: Id<'RewardData'>;
}
