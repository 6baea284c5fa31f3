import type { ById, ByName, Int } from '../kinds';

/** The boon of a ruin: it grows with each attack on it. */
export interface CClubRuinsBuffData {
  /** Rates in 1/10000: "AckRate". */
  attr: ByName<Int>;
}

export type Table = ById<CClubRuinsBuffData>;
