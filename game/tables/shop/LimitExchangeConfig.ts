import type { ById, Id, Int } from '../kinds';

/** What a limited exchange offers, by theme and number. */
export interface LimitExchangeConfig {
  ItemNo: Id<'ItemData'>;
  ItemCnt: Int;
  /** Which of its moneys is paid, and how much: 1 wind, 2 water, 3 fire. */
  Token: Int;
  Cost: Int;
}

export type Table = ById<ById<LimitExchangeConfig>>;
