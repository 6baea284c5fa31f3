import type { ById, ByName, Int } from '../kinds';

/** What so many star stones of a suit bring. */
export interface ArmyGroupItemSuit {
  Desc: string;
  /** The same for the battles, in 1/10000. */
  Attr: ByName<Int>;
}

/** By the count, then by the suit. */
export type Table = ById<ById<ArmyGroupItemSuit>>;
