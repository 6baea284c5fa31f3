/*
 * Holds no logic of its own: it only gives `BaseFundView` the three numbers that pick this fund.
 */
import { BaseFundView } from './BaseFundView';
import { InvestType } from './InvestHelp';

/** The monthly fund for 328 yuan. */
export class SuperFundView extends BaseFundView {
  protected override readonly fundTypeId = 2;
  protected override readonly taskType = 31;
  protected override readonly investType = InvestType.SUPER;
}
