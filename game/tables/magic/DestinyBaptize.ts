import type { ById, Id, Int } from '../kinds';

/** How a piece of destiny is washed, by its item. */
export interface DestinyBaptize {
  BaptizePool: Id<'DestinyBaptizePool'>;
  Suit: ById<DestinySuit>;
  CostMoney: Int;
  CostNo: Id<'ItemData'>;
  CostNum: Int;
  /** More money and more items with one lock, with two and so on. */
  LockCost: [Int, Int][];
}

/** What so many washed values of a grade bring together. */
export interface DestinySuit {
  SuitAttr?: Id<'DestinyAttr'>;
  SuitUnlock: { Count: Int; Rare: Int };
  ExSkill?: Id<'PassiveSkillData'>;
  ExSkillDesc?: string;
}
