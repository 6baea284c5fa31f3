import type { ById, Id, Int } from '../kinds';

/** A step: free, or paid with real money. It brings two things. */
export interface LimitSendSubGift {
  Free?: Int;
  RewardNo: Id<'RewardData'>;
  ChongZhiID?: Id<'PayData'>;
}

/** By gift, then by step from 1 on. */
export type Table = ById<ById<LimitSendSubGift>>;
