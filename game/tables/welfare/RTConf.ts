import type { Id, Int } from '../kinds';

/** The rules of the bounty board. */
export interface RTConf {
  /** Renews the offers; without it that costs so many diamonds. */
  ItemNo: Id<'ItemData'>;
  Cost: Int;
  /** So often it is free on each day. */
  Refresh: Int;
  /** How many offers there are, and the chance of each quality. */
  Offers: Int;
  Chances: Int[];
  ComPrivilegeId: Id<'PrivilegeShopData'>;
  AdvancedPrivilegeId: Id<'PrivilegeShopData'>;
  /** From this quality on offers are not thrown away unasked. */
  RareTips: Int;
  /** Percent of the points that an offer costs while bounties are cheaper. */
  Scale: Int;
  /** A task that ends within so many seconds is hastened for nothing. */
  Free: Int;
  /** Else so many diamonds for so many seconds. */
  Speed: Int;
  UnitTime: Int;
  /** From this level on the player is asked before he pays. */
  AutoDisGrade: Int;
  /** What some offers bring besides. */
  ExtraRewardNo: Id<'RewardData'>;
  /** The most points that a player can hold, and what each VIP level adds. */
  Points: Int;
  VipPoints: Int;
}

export type Table = RTConf;
