import type { ById, Id, Int } from '../kinds';

/** What is sold at the guilds' feasts. */
export interface FeastGoodsData {
  /** The limited activity to which it belongs; 60 for what is sold for coins. */
  Type: Int;
  Title?: string;
  RewardNo: Id<'RewardData'>;
  /** How often on a day; in the whole feast for money and for coins. */
  Limit: Int;
  /** Diamonds, or coins; a pack without price is free. */
  Price?: Int;
  PayId?: Id<'PayData'>;
}

export type Table = ById<FeastGoodsData>;
