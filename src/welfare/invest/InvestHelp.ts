import { feature } from '../../framework/event/features';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { RedPointModel } from '../../role/RedPointModel';

/** An investment of the player, as the server tells it. */
export interface InvestRecord {
  invest_type: number;
  /** 0 not bought, 1 bought, 2 over. */
  act_state: number;
  /** 1 can be taken, 2 is taken. */
  is_get?: number;
  level_up?: number;
  /** 1 while the super monthly card is missing, 2 while it runs. */
  buy_card?: number;
  /** The days that can be taken as soon as it is bought. */
  buy_after_days?: number;
  /** As `is_get`, for what comes each day. */
  is_get_common?: number;
  /** The row of `FundDabiaoData`. */
  actNo?: number;
  /** Until when it can be had, by the server's clock. */
  end_time?: number;
}

/** Goes before the number of an investment where it is new. */
export const InvestNewFundKey = 'INVEST';

export const InvestType = { PASS: 1, SEVEN_DAYS: 2, GENERAL: 4, SUPER: 5, PASS_SECOND: 6, PASS_THIRD: 7, REACH: 8 } as const;
const { PASS, SEVEN_DAYS, PASS_SECOND, PASS_THIRD, REACH } = InvestType;
const OVER = 2;
const TAKEN = 2;
const SHOWN_AS_NEW = [1, 2, 4, 5, 6, 7, 8];

/** What the main screen and the welfare window ask of investments. */
export class InvestHelp {
  /** Does an investment have a tab? One that has none is not new any more. */
  static getActivateIsOpen(record?: InvestRecord, funcId?: number): boolean {
    if (!record) return false;
    const { invest_type: type } = record, isOpen = hasTab(record, funcId);
    if (!isOpen || (type === SEVEN_DAYS && record.level_up === 1)) {
      const key = InvestNewFundKey + type;
      if (RedPointModel.ins().getNewFuncRP([key])) RedPointModel.ins().removeNewFuncRP(key);
      return false;
    }
    return true;
  }

  /** Is one of them new? */
  static isShowRP(): boolean {
    return RedPointModel.ins().getNewFuncRP(SHOWN_AS_NEW.map((type) => InvestNewFundKey + type));
  }
}

function hasTab({ invest_type: type, act_state, is_get }: InvestRecord, funcId?: number): boolean {
  // All levels share one tab, which stays until the first two tiers are over.
  if (type === PASS) {
    const second: InvestRecord | undefined = feature('PassinvestModel')?.investObj?.[PASS_SECOND];
    return act_state !== OVER || (!!second && second.act_state !== OVER);
  }
  if (type === PASS_SECOND || type === PASS_THIRD || act_state === OVER) return false;
  return (type === REACH || type === SEVEN_DAYS || is_get !== TAKEN) && (!funcId || ActivateUtils.checkIsOpen(funcId));
}
