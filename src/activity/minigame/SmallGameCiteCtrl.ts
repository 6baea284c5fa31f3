import { BaseController } from '../../framework/event/BaseController';
import { SmallGameCiteModel } from './SmallGameCiteModel';

/** Small games of other makers call it; their levels are kept on the device, so that it asks for nothing. */
export class SmallGameCiteCtrl extends BaseController<SmallGameCiteModel> {
  constructor() {
    super(SmallGameCiteModel.ins());
  }

  sendGetPassReward(_level: unknown): void {}

  sendSavePass(_level: unknown): void {}
}
