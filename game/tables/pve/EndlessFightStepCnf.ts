import type { Id } from '../kinds';

/** The steps of the endless trial. */
export interface EndlessFightStepCnf {
  /** For the first wins of a day. */
  RewardNo: Id<'RewardData'>;
  /** For the first win ever. */
  RewardBig?: Id<'RewardData'>;
}
