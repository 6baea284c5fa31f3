import type { Int } from '../kinds';

/** The contest for pillars. */
export interface OreBattleBase {
  /** Spots yield in steps of so many seconds. */
  OreCountTime: Int;
  /** The hours of each day in which players can be plundered. */
  BarryTime: { StartHour: Int; StartMin: Int; EndHour: Int; EndMin: Int };
  /** What an hour on a spot brings, in styled words. */
  RuleDesc: string;
  /** So often a player can help others of his guild in a day. */
  DefAidCnt: Int;
}

export type Table = OreBattleBase;
