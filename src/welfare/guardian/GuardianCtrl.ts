/*
 * Passes the guardian's level from the server to `GuardianModel`, whose posts make the views
 * redraw. The level comes unasked, as an answer to a question, or after an upgrade.
 */
import { BaseController } from '../../framework/event/BaseController';
import { RewardModel } from '../../ui/reward/RewardModel';
import { GuardianModel } from './GuardianModel';

/** The guardian: hears how far he is, and lets him grow. */
export class GuardianCtrl extends BaseController<GuardianModel> {
  constructor() {
    super(GuardianModel.ins());
    this.listen(4371, (info) => {
      this.model.postMainUI(info);
      this.model.postUpgrade(info.lv);
    });
  }

  sentMainUIMsg(): void {
    // An answer without a level counts as level 0.
    this.send(4369, {}, (info) => this.model.postMainUI({ lv: info.lv ?? 0 }));
  }

  upgrade(): void {
    this.send(4370, {}, ({ lv, rinfo }) => {
      // Without a level in the answer the stored one stays. The reward info is handed on in both
      // cases.
      if (lv) this.model.postUpgrade(lv);
      RewardModel.ins().showRewardInfo(rinfo);
    });
  }
}
