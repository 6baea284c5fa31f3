/*
 * Serves two icons with one class, told apart by the function in their data. A tap opens no
 * window: it asks for the reward, after sharing if need be, or says what is still to be done.
 */
import { Lang } from '../../framework/config/Lang';
import { platform } from '../../login/host/WebPlatform';
import { Toast } from '../../ui/toast/Toast';
import { ChannelReward, YYActsCtrl } from '../operator/YYActsCtrl';
import { YYActsModel } from '../operator/YYActsModel';
import { Func } from '../../gate/Func';
import { CommonIconBtn } from '../../main/icons/CommonIconBtn';

/** What there is for following the channel of the host, or for sharing the game in it. */
export class ChannelIconBtn extends CommonIconBtn {
  /**
   * The icon for sharing is red as long as it stands there, the one for following once the channel
   * is followed.
   */
  override get isShowRP(): boolean {
    return super.isShowRP || !this.isFollow || !!YYActsModel.ins().channelIsFocus;
  }

  override viewOpen(): void {
    if (this.isFollow) {
      if (YYActsModel.ins().channelIsFocus) YYActsCtrl.ins().getChannelActReward(ChannelReward.FOLLOW);
      else Toast.popTip(Lang.CHANNEL_FOCUS_TIP);
      return;
    }
    platform().shareAppMessage({});
    YYActsCtrl.ins().getChannelActReward(ChannelReward.SHARE);
  }

  private get isFollow() {
    return this.data.FuncId === Func.CHANNEL_FOLLOW;
  }
}
