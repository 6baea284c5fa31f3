import type { ById, Id, Int } from '../kinds';

/** What viewers of the peak championship can give to its players. */
export interface LeagueChampionGiftBuy {
  GiftNo: Id<'ItemData'>;
  GiftName: string;
  /** What a purchase brings; without it the gift only comes from elsewhere. */
  RewardNo?: Id<'RewardData'>;
  /** What it costs: an offer for money, or a price in one of the moneys. */
  ChongZhiId?: Id<'PayData'>;
  Price?: Int;
  PriceType?: Int;
  Sort: Int;
  /** 0 none, 3 by the player's level, else `Limit`: so many in a season. */
  LimitBuyType: Int;
  Limit?: Int;
  /** From above that level on. */
  LevelLimit?: ById<Int>;
}
