/*
 * Sets the three numbers that tell `BaseFundView` which fund, tasks and investment record to use.
 */
import { BaseFundView } from './BaseFundView';
import { InvestType } from './InvestHelp';

/** The monthly fund for 128 yuan. */
export class GeneralFundView extends BaseFundView {
  protected override readonly fundTypeId = 1;
  protected override readonly taskType = 30;
  protected override readonly investType = InvestType.GENERAL;
}
