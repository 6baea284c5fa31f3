import type { Int } from '../kinds';

/** Gifts that are there for a while, each a chain of steps. */
export interface LimitSendGift {
  GiftName: string;
  /** What all of it is worth, in words. */
  GiftPrice: string;
  /** The player's level that brings it; it comes again two weeks after its end. */
  Grade: Int;
  /** How long it stays. */
  Hours: Int;
}
