/*
 * Sends the two requests of the collection and passes the answers to the model, whose posts tell
 * the views.
 */
import { BaseController } from '../../framework/event/BaseController';
import { MiniGameColleModel } from './MiniGameColleModel';

export class MiniGameColleCtrl extends BaseController<MiniGameColleModel> {
  constructor() {
    super(MiniGameColleModel.ins());
  }

  ask(): void {
    this.send(4753, {}, (info) => void this.model.postCollectUiBack(info));
  }

  takeReward(): void {
    this.send(4754, {}, (info) => {
      // The new state is stored before the reward is announced, so listeners find `uiInfo`
      // current.
      this.model.postCollectUiBack(info);
      this.model.postGetCollectReward();
    });
  }
}
