/*
 * Carries the subscription state between the server and WxSubscribeModel: the three requests and
 * the push all end in take, which hands the state to the model.
 */
import type { subscribe } from '../../../build/types/messages';
import { BaseController } from '../../framework/event/BaseController';
import { isOffered } from '../../login/host/WebPlatform';
import { WxSubscribeModel } from './WxSubscribeModel';

const OPEN = 1;

/** Tells the server what the player has subscribed to, and takes what that brings. */
export class WxSubscribeCtrl extends BaseController<WxSubscribeModel> {
  constructor() {
    super(WxSubscribeModel.ins());
    this.listen(1792, (state) => this.take(state));
  }

  /** Can messages be subscribed to here? */
  isOpen(): boolean {
    return isOffered('subscribeMessage') && this.model.actState === OPEN;
  }

  sendSubscribeUi(): void {
    this.send(1780, {}, (state) => this.take(state));
  }

  sendSubscribeDrawnReward(): void {
    this.send(1781, {}, (state) => this.take(state));
  }

  sendSubscribeAdd(no: number): void {
    this.send(1793, { no }, (state) => this.take(state));
  }

  /**
   * A field the message leaves out counts as 0, which is TAKEN for the reward and, not being OPEN,
   * closed for the activity.
   */
  private take({ reward_state = 0, act_state = 0 }: Partial<subscribe.S2c_subscribe_ui>) {
    this.model.updateState(reward_state, act_state);
  }
}
