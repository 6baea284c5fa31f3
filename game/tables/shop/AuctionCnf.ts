import type { Int } from '../kinds';

/** The rules of the auctions. */
export interface AuctionCnf {
  /** So many seconds after a bid nobody can buy the thing at once. */
  PriceTime: Int;
}

export type Table = AuctionCnf;
