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
  /** What a team of a stronghold pays that is beaten, and a ruin. */
  StarReward: Id<'RewardData'>;
  RuinsWinReward: Id<'RewardData'>;
  /** What a member gets when a day of the war is won, or not. */
  WarWinReward: Id<'RewardData'>;
  WarLostReward: Id<'RewardData'>;
  /** So many fight for a guild in the knockout at most, and so many of them can be hidden from the others. */
  MostFighters: Int;
  MostHidden: Int;
  /** What a right guess of the knockout brings, and what lies in the boxes after each of its stages. */
  GuessReward: Id<'RewardData'>;
  BoxRewards: { RewardNo: Id<'RewardData'>; Count: Int }[];
}

export type Table = CClubLeagueBaseData;
