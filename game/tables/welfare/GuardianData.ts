import type { Art, ById, Id } from '../kinds';

/** The levels of the guardian: each is reached with the tasks that belong to it. */
export interface GuardianData {
  Reward: Id<'RewardData'>;
  /** In place of the picture of the first reward. */
  IconImg?: Art<'{}_png', string>;
  /** Says what the level brings; may be styled. */
  Text?: string;
}

export type Table = ById<GuardianData>;
