import type { Id, Int } from '../kinds';

/** The noble gifts of a VIP level; the first row is number 1. */
export interface VipGiftLib {
  Pos: NobleGift[];
}

export interface NobleGift {
  /** What the server knows it by. */
  No: Int;
  /** 0 is taken, 1 is bought for money, 2 for diamonds. */
  giftType: Int;
  /** The tab that it belongs to. */
  Pos_1: Int;
  Name: string;
  RewardNo: Id<'RewardData'>;
  Price?: Int;
  ChongZhiId?: Id<'PayData'>;
}
