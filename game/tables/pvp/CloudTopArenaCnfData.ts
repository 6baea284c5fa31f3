import type { Int } from '../kinds';

/** The ladder of the cloud top. */
export interface CloudTopArenaCnfData {
  /** The lowest tier of the league that takes part. */
  Tier: Int;
  /** From that place on up the first three can be challenged. */
  MatchRank: Int;
}

export type Table = CloudTopArenaCnfData;
