import type { ById, Id, Int } from '../kinds';

/** How hard the relic tower can be. */
export interface JetHardDegree {
  /** The same as its key. */
  HardNo: Int;
  /** Its place within the level, and how that is called. */
  SubHardNo: Int;
  Showlevel: string;
  /** The power that is needed for it. */
  StartScore: Int;
  /** Rewards are so many times as large. */
  RewardCoefficient: number;
  /** The level of enemies on the first cells. */
  Grade: Int;
  /** What the boss gives. */
  ShowReward: Id<'RewardData'>;
}

export type Table = ById<JetHardDegree>;
