import type { Art, ById, Id, Int } from '../kinds';

/** The chapters of the abyss. */
export interface AbyssChapter {
  Name: string;
  /** Where it lies. */
  Bg: Art<'ui2/bg/{}.jpg', string>;
  /** The names of its passes. The boss waits in the last one. */
  Passes: string[];
  /** Who stands in the others: at first three of them, then more. */
  Guards: Id<'MonsterData'>[];
  Grade: Int;
  Boss: Id<'MonsterData'>;
  BossGrade: Int;
  /** The day of the event on which it opens. */
  Day: Int;
  /** What the first win in a pass brings, and that over the boss. */
  PassRewardNo: Id<'RewardData'>;
  BossRewardNo: Id<'RewardData'>;
  Chests: { Stars: Int; RewardNo: Id<'RewardData'> }[];
}

export type Table = ById<AbyssChapter>;
