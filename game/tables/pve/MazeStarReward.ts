import type { Id } from '../kinds';

/** By the stars of one way through the maze. */
export interface MazeStarReward {
  RewardNo: Id<'RewardData'>;
}
