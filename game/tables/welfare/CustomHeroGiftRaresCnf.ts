import type { ById, Id, Int } from '../kinds';

/** What a hero's star rank opens: a free reward, and a pack that can be bought so often. */
export interface CustomHeroGiftRaresCnf {
  BuyCount: Int;
  FreeRewardNo: Id<'RewardData'>;
  CustomRewardNo: Id<'RewardData'>;
  /** So many things of the chosen hero come with the pack. */
  PackItemAmount: Int;
  PieceItemAmount: Int;
  ChongzhiId: Id<'PayData'>;
}

/** By activity, group and star rank. */
export type Table = ById<ById<ById<CustomHeroGiftRaresCnf>>>;
