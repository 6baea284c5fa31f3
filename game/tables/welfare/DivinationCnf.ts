import type { Id, Int } from '../kinds';

/** Divination: what a draw costs in diamonds, what it can bring, and the rewards on the way of a week. */
export interface DivinationCnf {
  Price: Int;
  Pool: { ItemNo: Id<'ItemData'>; Num: Int; Rate: Int; Luck?: Int }[];
  Track: { At: Int; Reward: Id<'RewardData'> }[];
}

export type Table = DivinationCnf;
