import { BaseController } from '../../framework/event/BaseController';
import { RewardModel } from './RewardModel';

/** Hears what the server gives the player to see. */
export class RewardCtrl extends BaseController<RewardModel> {
  constructor() {
    super(RewardModel.ins());
    this.listen(24, ({ rinfo, show_type }) => this.model.showRewardInfo(rinfo, show_type));
  }
}
