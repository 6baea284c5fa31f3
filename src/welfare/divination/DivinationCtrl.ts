/*
 * Sends the three requests of divination and passes their answers on. State and log go into
 * DivinationModel through keep, while the rewards of a draw go straight to the reward display.
 */
import type { divination } from '../../../build/types/messages';
import { BaseController } from '../../framework/event/BaseController';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropItemInfo } from '../../records/PropItemInfo';
import { RewardModel } from '../../ui/reward/RewardModel';
import { DivinationModel } from './DivinationModel';

/** Divination: asks, draws, and takes what the way brings. */
export class DivinationCtrl extends BaseController<DivinationModel> {
  constructor() {
    super(DivinationModel.ins());
  }

  sendMainUI(): void {
    this.send(4375, {}, (info) => this.keep(info as divination.S2c_divination_ui));
  }

  /** Once or ten times. Something special has a window of its own. */
  sendDraw(cnt: number): void {
    // The new state is stored before the rewards are shown. An answer without info leaves the
    // model as it was.
    this.send(4376, { cnt }, ({ info, rinfo, luck }) => {
      if (info) this.keep(info);
      RewardModel.ins().showRewardInfo(rinfo);
      // luck names the special item; without it no item is made and DivinationLuckView stays shut.
      const special = luck && PropItemInfo.createCfgItem(luck, 1);
      if (special) Vopen('DivinationLuckView', special);
    });
  }

  sendReward(at: number): void {
    this.send(4377, { at }, (body) => this.model.postUpdateProReward(body as divination.S2c_divination_reward));
  }

  private keep(info: divination.S2c_divination_ui) {
    this.model.postUpdateMainInfo(info);
    // An answer without a log empties the one that is kept, as an empty list is posted for it.
    this.model.postUpdateLog(info.log ?? []);
  }
}
