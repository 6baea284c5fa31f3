import { Conf } from '../framework/config/Conf';

/** Knows what real money buys. */
export class PayConfigsHelper {
  /** The price in yuan; 0 for what costs nothing. */
  static getChargeRmb(rechargeId: number): number {
    return Conf.RechargeAmountData[Conf.PayData[rechargeId]?.RechargeId ?? 0]?.Rmb ?? 0;
  }
}
