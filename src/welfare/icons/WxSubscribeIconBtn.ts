/*
 * Leads to one of two windows, depending on whether the reward for subscribing was taken. The
 * state lives in the model; each change of it paints the icon again, and a tap reads it afresh.
 */
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { SubscribeReward, WxSubscribeModel } from '../operator/WxSubscribeModel';
import { CommonIconBtn } from '../../main/icons/CommonIconBtn';

/** Messages of the host that a player can subscribe to: first what they bring, later the list. */
export class WxSubscribeIconBtn extends CommonIconBtn {
  override viewOpen(): void {
    const ViewName = this.isTaken ? 'WxSubscribeListView' : 'WxSubscribeMainView';
    // Works on a copy, so the icon's own data keeps its window.
    ActivateUtils.viewOpen({ ...this.data, ViewName });
  }

  override get isShowRP(): boolean {
    return super.isShowRP || WxSubscribeModel.ins().rewardState === SubscribeReward.READY;
  }

  override dataChanged(): void {
    super.dataChanged();
    this.ui.btn.icon = `wx_sub_icon${this.isTaken ? 2 : 1}_png`;
  }

  protected override addEvents(): void {
    super.addEvents();
    // The picture depends on the state too, so the whole icon is painted and not just its red
    // point.
    this.refreshOn(this.dataChanged, WxSubscribeModel.ins().postRewardState);
  }

  private get isTaken() {
    return WxSubscribeModel.ins().rewardState === SubscribeReward.TAKEN;
  }
}
