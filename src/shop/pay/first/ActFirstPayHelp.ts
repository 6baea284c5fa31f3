import { Conf } from '../../../framework/config/Conf';

/** A reward of the first payments: one for each day after a step. */
export interface FirstPayRow {
  /** The day, from 1 on. */
  readonly id: number;
  readonly pay_id: number;
  readonly RewardNo: number;
}

/** What the tables say of the first payments. */
export class ActFirstPayHelp {
  /** The steps, each with a tab. */
  static get PayIds(): number[] {
    return Object.keys(Conf.FirstPayData).map(Number);
  }

  static getDataCnfsArrByPayId(payId: number): FirstPayRow[] {
    return (Conf.FirstPayData[payId]?.Days ?? []).map((RewardNo, i) => ({ id: i + 1, pay_id: payId, RewardNo }));
  }

  /** So much has to be paid in all for a tab, in yuan. */
  static getMaxPayNum(tab: number): number {
    return Conf.FirstPayData[ActFirstPayHelp.PayIds[tab] ?? 0]?.Rmb ?? 0;
  }
}
