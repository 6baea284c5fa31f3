import { InvestHelp } from '../invest/InvestHelp';
import { CommonIconBtn } from '../../main/icons/CommonIconBtn';

/** Investments, with a red point while one of them is new. */
export class ActInvestIconBtn extends CommonIconBtn {
  override get isShowRP(): boolean {
    return super.isShowRP || InvestHelp.isShowRP();
  }
}
