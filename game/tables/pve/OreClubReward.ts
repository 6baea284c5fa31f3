import type { ById, Id, Int } from '../kinds';

/** What places in the ranking of guilds bring at the end of the contest, by edition. */
export interface OreClubReward {
  StartRank: Int;
  /** 0: and all behind it. */
  EndRank: Int;
  RewardNo: Id<'RewardData'>;
}

export type Table = ById<ById<OreClubReward>>;
