import type { ById, Id, Int } from '../kinds';

/** The floors of a tower. */
export interface TowerData {
  Reward: Id<'RewardData'>;
  /** Two teams fight for it: against whom the second one does. */
  BattleNo2?: Int;
  /** The level of the campaign that must be reached first, and how the player reads it. */
  PlayLimit?: Int;
  PlayLimitTips?: string;
}

/** By kind, and by the first floor for which a row holds. */
export type Table = ById<ById<TowerData>>;
