/*
 * Shows the reward for the first subscription, with one button to the list of messages and one to
 * take the reward. The state comes from the server: initUI asks for it, WxSubscribeCtrl writes the
 * answer to the model, and postRewardState brings showReward to draw it. Taking the reward goes
 * the same round.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { showWebPicture } from '../../framework/res/webPicture';
import { AppVars } from '../../framework/util/AppVars';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { across, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { WxSubscribeCtrl } from './WxSubscribeCtrl';
import { SubscribeReward, WxSubscribeModel } from './WxSubscribeModel';

declare module '../../framework/util/AppVars' {
  interface LaunchData {
    wxSubscribeParam?: { banner_url?: string };
  }
}

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 660, title: '订阅有礼', parts: {
      imgBanner: { is: 'Picture', left: 18, right: 18, top: 70, height: 250, source: 'ui2/welfare/subscribe_gift.jpg', touchable: false },
      labHint: { is: 'Label', ...onPaper.body, midX: 0, top: 340, text: '订阅任意通知，即可领取一次奖励' },
      list: { is: 'List', rowClass: 'WxSubscribeRewardRender', midX: 0, top: 396, row: { gap: 16 } },
      grpButtons: {
        is: 'Group', ...across, bottom: 40, row: { gap: 30, alignX: 'middle' }, parts: {
          btnSubscribe: { is: 'BlueButton' },
          btnTake: { is: 'GoldButton' },
        },
      },
    },
  },
} satisfies Parts;

/** What the first subscription to a message of the host brings. */
export class WxSubscribeMainView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { btnSubscribe, btnTake, imgBanner } = this.ui;
    this.hideBtnClose();
    btnSubscribe.label = Lang.WX_SUBCRIBE_BTN;
    void showWebPicture(imgBanner, AppVars.wxSubscribeParam?.banner_url);
    this.addTouchEvent(btnSubscribe, () => Vopen('WxSubscribeListView'));
    this.addTouchEvent(btnTake, this.takeReward);
    // Tied to the model before the request goes out, so the answer finds showReward waiting.
    this.refreshOn(this.showReward, WxSubscribeModel.ins().postRewardState);
    WxSubscribeCtrl.ins().sendSubscribeUi();
  }

  /**
   * The model starts at 0, which is TAKEN, so until the server has told otherwise the button is
   * switched off and labelled as picked.
   */
  private showReward() {
    const { btnTake, list } = this.ui, { rewardState } = WxSubscribeModel.ins(), isTaken = rewardState === SubscribeReward.TAKEN;
    btnTake.label = isTaken ? Lang.PICKED : Lang.PICK;
    btnTake.enabled = !isTaken;
    btnTake.red = rewardState === SubscribeReward.READY;
    // The rows are set anew along with the state because WxSubscribeRewardRender reads it in
    // dataChanged, and the stamp depends on it.
    list.rows.replaceAll(PropType.getRewardList(Conf.SubscribeCommonData.RewardNo));
  }

  /**
   * AHEAD gives a hint, READY sends the request, and TAKEN does nothing. The state is not touched
   * here; it changes when the answer arrives.
   */
  private takeReward() {
    const { rewardState } = WxSubscribeModel.ins();
    if (rewardState === SubscribeReward.AHEAD) Toast.popTip(Lang.WX_SUBCRIBE_TIP);
    else if (rewardState === SubscribeReward.READY) WxSubscribeCtrl.ins().sendSubscribeDrawnReward();
  }

  protected override leftStage(): void {
    super.leftStage();
    WxSubscribeModel.ins().deleteCfgs();
  }
}
