import type { ById, Int } from '../kinds';

/** What more challenges of a day cost, one after the other, in diamonds. */
export interface KingsFightBuy {
  Price: Int;
}

export type Table = ById<KingsFightBuy>;
