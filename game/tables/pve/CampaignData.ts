import type { Art, ById, Id, Int } from '../kinds';

/** The chapters of the campaign. */
export interface CampaignData {
  ChapterName: string;
  /** Which way leads through its map. */
  MapId: Int;
  /** The landscape, on the map and in battles. */
  Back: Art<'battle_chapter_bg_{}_jpg' | 'fight/map/map_{}/behind1.png' | 'fight/map/map_{}/1.png', string>;
  SoundId: Id<'MusicCnfs'>;
  /** By number, in their order. */
  PassId: ById<CampaignLevel>;
}

export interface CampaignLevel {
  /** Counts through all chapters. */
  PassNum: Int;
  PassName: string;
  /** The levels that the player and his guardian must have. */
  OpenLevel: Int;
  GuardianLv?: Int;
  /** 1: nobody fights here; who has won all levels stands behind them. */
  Closing?: Int;
  /** The ground, where it is not the chapter's. */
  Back?: Art<'fight/map/map_{}/behind1.png' | 'fight/map/map_{}/1.png', string>;
  /** The hook brings this every so many seconds. */
  SureTime: Int;
  SureReward: Yield[];
  /** What an item stands for that gives idle earnings of things, by its number. */
  HookDustItemsRewardNo: ById<Id<'RewardData'>>;
}

export interface Yield {
  /** The key of a money. */
  Type: string;
  Cnt: Int;
}
