import type { Int } from '../kinds';

/** The prices that the payment service knows. */
export interface RechargeAmountData {
  /** In yuan. */
  Rmb: Int;
}
