import { TimerMgr } from '../../framework/event/TimerMgr';
import { Vopen } from '../../framework/view/ViewMgr';
import { CommonRewardView, type RewardOptions } from './CommonRewardView';
import { RewardModel } from './RewardModel';

const SETTLED = 800;

/** Shows rewards. */
export class RewardView extends CommonRewardView {
  static showView(options: RewardOptions): void {
    Vopen('RewardView', options);
  }

  override refreshRewardList(): void {
    super.refreshRewardList();
    TimerMgr.ins().delayTimer(SETTLED, RewardModel.ins().updateRewardView, RewardModel.ins());
  }
}
