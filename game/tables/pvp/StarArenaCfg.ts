import type { Id, Int } from '../kinds';

/** The star arena. */
export interface StarArenaCfg {
  /** The days on which it is fought: 2 for Monday to 8 for Sunday. */
  WeekDay: Int[];
  /** Challenges of each of these days. */
  FightCount: Int;
  /** What places bring at the end of a season; a single one has no `To`. */
  RankReward: { From: Int; To?: Int; RewardNo: Id<'RewardData'> }[];
}

export type Table = StarArenaCfg;
