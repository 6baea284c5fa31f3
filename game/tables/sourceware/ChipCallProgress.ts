import type { Id } from '../kinds';

/** Rewards on the way of research, by the draws that they take. */
export interface ChipCallProgress {
  RewardNo: Id<'RewardData'>;
}
