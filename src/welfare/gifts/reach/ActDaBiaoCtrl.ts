/*
 * Passes each 4349 record to ActDaBiaoModel and sends claims as 4348; a claim itself changes
 * nothing in the model.
 */
import { BaseController } from '../../../framework/event/BaseController';
import { ActDaBiaoModel } from './ActDaBiaoModel';

export class ActDaBiaoCtrl extends BaseController<ActDaBiaoModel> {
  constructor() {
    super(ActDaBiaoModel.ins());
    this.listen(4349, (info) => this.model.postUpdateInfo(info));
  }

  /** 1 to 3 for a goal, 4 for the last reward. */
  requestGetReward(takeType: number): void {
    this.send(4348, { takeType });
  }
}
