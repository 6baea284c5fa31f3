import type { ById, ByName, Id, Int } from '../kinds';

/** The star stones. */
export interface ArmyGroupItem {
  /** The two suits that it belongs to; none for the core stones. */
  PrdfixNo?: Id<'ArmyItemName'>;
  SuffixNo?: Id<'ArmyItemName'>;
  /** What it adds in the battles of the legion, in 1/10000. */
  Attr: ByName<Int>;
  /** It, and what comes with it, as a reward of a stage. */
  RewardNo: Id<'RewardData'>;
}

export type Table = ById<ArmyGroupItem>;
