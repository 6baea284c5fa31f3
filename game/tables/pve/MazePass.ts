import type { ById, Id, Int } from '../kinds';

/** By chapter and pass: the cells of the rooms, in the order in which the party meets them. */
export interface MazePass {
  PassId: Int;
  Room: Int;
  /** 0 nothing, 1 camp, 2 shop, 3 mercenaries, 4 dark ground, 5 to 8 an enemy. */
  Type: Int;
  Star?: Int;
  Reward?: Id<'RewardData'>;
  /** While rewards are doubled. */
  LimitReward?: Id<'RewardData'>;
}

export type Table = ById<ById<MazePass>>;
