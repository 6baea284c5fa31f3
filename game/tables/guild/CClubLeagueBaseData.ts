import type { Id, Int } from '../kinds';

/** Settings of the guilds' war for relics. */
export interface CClubLeagueBaseData {
  /** What its lottery is played with, and where that can be bought. */
  RewardItemNo: Id<'ItemData'>;
  QuickBuyNo: Id<'ShopQuickBuyData'>;
  /** From which grade of the guild and day of the server on it takes part. */
  ClubGrade: Int;
  OpenServerDay: Int;
  /** So many members must have been there lately. */
  LiveCnt: Int;
  /** The hour at which a day of the war begins. */
  CClubMatchTime: number;
}

export type Table = CClubLeagueBaseData;
