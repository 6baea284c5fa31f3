import { Lang } from '../../framework/config/Lang';
import { RewardView } from './RewardView';

/** Shows all rewards of an order that were still to be had. */
export class RewardView2 extends RewardView {
  protected override usualTip(): string {
    return Lang.ODER_ALLGET_TIP;
  }
}
