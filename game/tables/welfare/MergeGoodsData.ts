import type { Id, Int } from '../kinds';

/** What the events of merged servers sell. */
export interface MergeGoodsData {
  /** 2012 sells packs each day, 2014 gives things for the event's own coins, once for all its days. */
  Type: Int;
  Title?: string;
  RewardNo: Id<'RewardData'>;
  Limit: Int;
  /** As shops count moneys; none for real money. */
  PriceType?: Int;
  Price?: Int;
  PayId?: Id<'PayData'>;
  Sort: Int;
}
