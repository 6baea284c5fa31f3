import type { Id } from '../kinds';

/** The weekly cards, and a pack for those who hold them all. */
export interface BlackGoldWeekCardCfg {
  /** One for each day; a pack has none. */
  DayReward: Id<'RewardData'>[];
  /** What a pack gives at once. */
  BuyReward?: Id<'RewardData'>;
  ChongZhiId: Id<'PayData'>;
}
