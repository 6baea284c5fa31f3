import type { ById, Id } from '../kinds';

/** What a level of a fate temple brings. */
export interface FateTempleBattleCnf {
  /** The box of each rating: its items, each as often as it is in it. */
  SSS: Id<'ItemData'>[];
  SS: Id<'ItemData'>[];
  S: Id<'ItemData'>[];
  A: Id<'ItemData'>[];
  B: Id<'ItemData'>[];
  /** What players are shown of them. */
  ShowReward: Id<'RewardData'>;
  /** The rating in the level before that opens this one. */
  PrevRating?: string;
  /** For the player's own first perfect pass, and for the first pass on the server. */
  RoleFirstRewardNo: Id<'RewardData'>;
  FirstRewardNo: Id<'RewardData'>;
}

/** By temple and level. */
export type Table = ById<ById<FateTempleBattleCnf>>;
