import { BaseController } from '../../framework/event/BaseController';
import { RewardModel } from '../../ui/reward/RewardModel';
import { HangUpModel } from './HangUpModel';

export class HangUpCtrl extends BaseController<HangUpModel> {
  constructor() {
    super(HangUpModel.ins());
  }

  requestInfo(): void {
    this.send(3007, {}, (info) => this.model.setInfo(info));
  }

  /** Takes what the player may have of the goal with that count. */
  totalFastReapTakeReward(count: number): void {
    this.send(3008, { count }, ({ goal, rinfo }) => {
      this.model.setGoal(goal);
      RewardModel.ins().showRewardInfo(rinfo);
    });
  }
}
