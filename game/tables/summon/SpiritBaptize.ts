import type { ByName, Id, Int } from '../kinds';

/** The blessings of a career. */
export interface SpiritBaptize {
  Pool: Id<'SpiritBaptizePool'>;
  /** What a wash costs, and the more for one locked row, for two and so on: gold and items. */
  CostNo: Id<'ItemData'>;
  CostNum: Int;
  CostMoney: Int;
  LockCost: [Int, Int][];
  /** The tasks that open it. */
  Unlock: Id<'TaskInfo'>[];
  Suit: BaptizeSuit[];
}

/** So many rows of a colour or a better one give something more. */
export interface BaptizeSuit {
  SuitUnlock: { Count: Int; Rare: Int };
  SuitAttr?: ByName<Int>;
  /** What heroes of the career can do in battles besides, and what players read of it. */
  ExSkill?: Id<'PassiveSkillData'>[];
  ExSkillDesc?: string;
}
