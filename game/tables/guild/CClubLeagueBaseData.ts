import type { Id } from '../kinds';

/** Settings of the guilds' war for relics. */
export interface CClubLeagueBaseData {
  /** What its lottery is played with, and where that can be bought. */
  RewardItemNo: Id<'ItemData'>;
  QuickBuyNo: Id<'ShopQuickBuyData'>;
  /** The hour at which a day of the war begins. */
  CClubMatchTime: number;
}

export type Table = CClubLeagueBaseData;
