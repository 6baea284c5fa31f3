import { Vopen } from '../../framework/view/ViewMgr';
import type { RewardOptions } from '../../ui/reward/CommonRewardView';
import { RewardView } from '../../ui/reward/RewardView';

/** What a run has brought. */
export interface Settlement extends RewardOptions {
  readonly otherInfo?: {
    /** Styled. */
    readonly formatDesc: string;
    /** Can the next layer be fought for at once? */
    readonly showBtn?: boolean;
  };
}

/** The end of a run in the endless trial. */
export class EndlessRewardView extends RewardView {
  static override showView(settlement: Settlement): void {
    Vopen('EndlessRewardView', settlement);
  }

  override open(settlement: Settlement = {}): void {
    super.open({ ...settlement, ...(settlement.otherInfo && { tipStr: settlement.otherInfo.formatDesc }) });
  }
}
