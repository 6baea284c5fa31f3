import { BaseController } from '../../framework/event/BaseController';
import { VipAuthModel } from './VipAuthModel';

/** Hears whether VIP players may prove who they are. */
export class VipAuthCtrl extends BaseController<VipAuthModel> {
  constructor() {
    super(VipAuthModel.ins());
    this.listen(2439, (body) => this.model.vipcertificationpush(body));
  }
}
