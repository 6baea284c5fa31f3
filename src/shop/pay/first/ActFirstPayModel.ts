import type { firstpay } from '../../../../build/types/messages';
import { BaseModel } from '../../../framework/event/BaseModel';
import { post } from '../../../framework/event/marks';
import { ActivateModel } from '../../../gate/ActivateModel';
import { ActFirstPayHelp } from './ActFirstPayHelp';

const READY = 1;
const TAKEN = 2;

/** What the player gets for his first payments. */
export class ActFirstPayModel extends BaseModel {
  /** Is the player in the city, where the window may open by itself? */
  isLoginViewOpend = false;
  /** What he has paid in all, in yuan. */
  userPayNum = 0;
  /** Is there something that he was not told of? */
  isNew = false;
  /** Until everything is taken. */
  isOpen = false;
  hasAnyRewardCanGet = false;
  private states: ReadonlyMap<string, number> = new Map();

  @post
  postUpdateInfo({ rmb, is_new, rewards }: firstpay.S2c_First_Pay): void {
    const wasOpen = this.isOpen, all = ActFirstPayHelp.PayIds.flatMap((payId) => ActFirstPayHelp.getDataCnfsArrByPayId(payId));
    this.userPayNum = rmb;
    this.isNew = !!is_new;
    this.states = new Map((rewards ?? []).map(({ id, pay_id, state }) => [`${pay_id} ${id}`, state]));
    this.isOpen = all.some(({ id, pay_id }) => !this.hasGainReward(id, pay_id));
    this.hasAnyRewardCanGet = all.some(({ id, pay_id }) => this.canGetReward(id, pay_id));
    if (this.isOpen !== wasOpen) ActivateModel.ins().updateIcon();
  }

  canGetReward(id: number, payId: number): boolean {
    return this.states.get(`${payId} ${id}`) === READY;
  }

  hasGainReward(id: number, payId: number): boolean {
    return this.states.get(`${payId} ${id}`) === TAKEN;
  }

  hasRewardCanGet(payId: number): boolean {
    return ActFirstPayHelp.getDataCnfsArrByPayId(payId).some(({ id }) => this.canGetReward(id, payId));
  }
}
