import type { vip_certification } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { ActivateModel } from '../../gate/ActivateModel';

/** Does the city show where VIP players prove who they are? */
export class VipAuthModel extends BaseModel {
  msg: vip_certification.S2c_IsOpen | null = null;

  vipcertificationpush(body: vip_certification.S2c_IsOpen): void {
    this.msg = body;
    ActivateModel.ins().updateIcon();
  }

  getIsShowVipAuthBtn(): boolean {
    return !!this.msg?.openType;
  }
}
