import type { Id, Int } from '../kinds';

/** Packs for real money, and some for nothing. */
export interface GiftPackageShop {
  /** 2 of the week, 3 of the month, 4 of the day, 5 material. */
  Kind: Int;
  LiftKind?: Int;
  /** The place among those of its kind. */
  Seqen: Int;
  Limit: Int;
  /** The lowest VIP level. */
  VipLimit?: Int;
  /** What is paid; a pack without it costs nothing. */
  ChongZhiId?: Id<'PayData'>;
  Title: string;
  RewardNo: Id<'RewardData'>;
  /** When the limit of material begins anew: 0 never, 1 each day, 2 each week, 3 each month. */
  MaterialLimitType?: Int;
}
