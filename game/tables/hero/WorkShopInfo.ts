import type { ById, Id, Int } from '../kinds';

/** A way to cast fragments of badges. */
export interface WorkShopInfo {
  Name: string;
  NeedItemNo: Id<'ItemData'>;
  NeedItemCnt: Int;
  /** For ten at once. */
  NeedItemCntTen: Int;
  RewardNo: Id<'RewardData'>;
}

export type Table = ById<WorkShopInfo>;
