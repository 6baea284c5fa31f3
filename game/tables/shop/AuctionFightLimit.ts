import type { Int } from '../kinds';

/** How strong the line-up of the campaign must have been of who bids, by the days since the server opened. */
export interface AuctionFightLimit {
  Start: Int;
  End: Int;
  Fight: Int;
}
