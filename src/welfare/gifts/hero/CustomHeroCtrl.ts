/*
 * Sends the player's choices about hero gifts and hands the server's list of activities to the
 * model.
 */
import { BaseController } from '../../../framework/event/BaseController';
import { CustomHeroModel } from './CustomHeroModel';

export class CustomHeroCtrl extends BaseController<CustomHeroModel> {
  constructor() {
    super(CustomHeroModel.ins());
    // A message without acts empties the list, and then the model holds no activity as open.
    this.listen(4347, ({ acts = [] }) => this.model.postUpdateInfo(acts));
  }

  /** From now on the gifts are for this hero. */
  sendLock(type: number, heroNo: number): void {
    this.send(4345, { type, heroNo });
  }

  sendTakeFree(type: number, rare: number): void {
    this.send(4346, { type, rare });
  }
}
