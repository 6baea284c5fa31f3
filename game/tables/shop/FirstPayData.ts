import type { Id, Int } from '../kinds';

/** What the first payments bring, by steps. */
export interface FirstPayData {
  /** So much must be paid in all, in yuan. */
  Rmb: Int;
  /** The reward of each day from then on. */
  Days: Id<'RewardData'>[];
}
