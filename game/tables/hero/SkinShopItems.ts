import type { Id, Int } from '../kinds';

/** What the skin shop shows. */
export interface SkinShopItems {
  HeroNo: Id<'HeroData'>;
  FashionNo: Int;
  /** Styled, as all words of this table. */
  Name: string;
  IsBest?: Int;
  /** Comes with it. */
  FreeRewardNo?: Id<'RewardData'>;
  /** 1 for the shop's own money, 2 for real money, 3 in events, 4 for a while. */
  BuyType: Int;
  VAmount?: Int;
  ChongZhiId?: Id<'PayData'>;
  /** What it adds, how he looks, what he says, and what he does with it. */
  AddAtrr: string;
  AppDes: string;
  VoiceDes: string;
  EffDes: string;
  Des: string;
}
