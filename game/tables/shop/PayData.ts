import type { Id, Int } from '../kinds';

/** What can be bought with real money. */
export interface PayData {
  /** The price. */
  RechargeId: Id<'RechargeAmountData'>;
  /** 1: coupons cannot pay for it. */
  NoCoupon?: Int;
}
