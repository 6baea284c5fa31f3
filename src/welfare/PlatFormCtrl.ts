/*
 * Hands the body of message 2441 to the model's welfarepush, which an open WelfareView observes.
 */
import { BaseController } from '../framework/event/BaseController';
import { PlatFormModel } from './PlatFormModel';

/** Hears what the platform offers. */
export class PlatFormCtrl extends BaseController<PlatFormModel> {
  constructor() {
    super(PlatFormModel.ins());
    this.listen(2441, (body) => this.model.welfarepush(body));
  }
}
