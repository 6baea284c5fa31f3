/*
 * Carries the state of the tower investment from the server to `TowerInvestModel`. Whether it was
 * asked for, pushed or comes with a claim, `setInfo` replaces it whole.
 */
import { BaseController } from '../../framework/event/BaseController';
import { RewardModel } from '../../ui/reward/RewardModel';
import { TowerInvestModel } from './TowerInvestModel';

/** Asks what the floors of the tower pay, and takes it. */
export class TowerInvestCtrl extends BaseController<TowerInvestModel> {
  constructor() {
    super(TowerInvestModel.ins());
    this.listen(4331, (body) => this.model.setInfo(body));
  }

  requestTowerInvestMainUi(): void {
    this.send(4330, {}, (body) => this.model.setInfo(body));
  }

  requestTowerReward(id: number, floor: number): void {
    this.send(4332, { id, floor }, ({ info, rinfo }) => {
      // The model comes first, so its listeners hear of the change before the reward is shown.
      this.model.setInfo(info);
      RewardModel.ins().showRewardInfo(rinfo);
    });
  }
}
