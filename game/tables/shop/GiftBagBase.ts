import type { Id, Int } from '../kinds';

/** The event in which whoever pays enough gets a hero. */
export interface GiftBagBase {
  ShowHero?: Id<'HeroData'>;
  /** Where the drawing stands. */
  ShowHeroOffset?: [Int, Int];
  RewardNo: Id<'RewardData'>;
  /** So much must be paid while it runs, in yuan. */
  Rmb: Int;
}

export type Table = GiftBagBase;
