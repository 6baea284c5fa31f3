import type { Id, Int } from '../kinds';

/** What can be bought with real money. Each offer has a row of its own: the server knows by it what was paid for. */
export interface PayData {
  /** The price. */
  RechargeId: Id<'RechargeAmountData'>;
  /** 1: coupons cannot pay for it. */
  NoCoupon?: Int;
}
