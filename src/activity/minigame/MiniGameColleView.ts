/*
 * Shows the collection and lets the player take its reward. Opening asks for the state; the answer
 * goes through the controller into the model, whose post calls refresh, and that fills the list
 * and chooses between button and badge. The answer to taking the reward comes back by the same
 * path.
 */
import type { Parts } from '../../engine';
import { showWebPicture } from '../../framework/res/webPicture';
import { AppVars } from '../../framework/util/AppVars';
import { BaseWin } from '../../framework/view/BaseWin';
import { RewardHelp } from '../../records/RewardHelp';
import { across, onPaper } from '../../ui/kit/look';
import { MiniGameColleCtrl } from './MiniGameColleCtrl';
import { MiniGameColleModel } from './MiniGameColleModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 660, title: '小游戏合集', parts: {
      imgGames: { is: 'Picture', ...across, top: 90, height: 240, source: 'ui2/themeBg/mini_games.png' },
      labNote: { is: 'Label', ...onPaper.strong, midX: 0, top: 354, text: '来过小游戏合集的玩家，可领取一份见面礼' },
      list: { is: 'List', midX: 0, top: 404, rowClass: 'BasePropItem', row: { gap: 16 } },
      btnTake: { is: 'GoldButton', midX: 0, bottom: 40, label: '领 取' },
      imgTaken: { is: 'Badge', midX: 0, bottom: 60, text: '已领取', colour: 'green', visible: false },
    },
  },
} satisfies Parts;

/** The host's collection of small games, and what it brings once. */
export class MiniGameColleView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { btnTake, imgGames } = this.ui, ctrl = MiniGameColleCtrl.ins();
    // Off until an answer says whether the reward is still to be had.
    btnTake.enabled = false;
    void showWebPicture(imgGames, AppVars.minGaCollImgUrl);
    this.addTouchEvent(btnTake, () => ctrl.takeReward());
    this.refreshOn(this.refresh, MiniGameColleModel.ins().postCollectUiBack);
    // Asked last, when refresh is already listening for the answer.
    ctrl.ask();
  }

  private refresh() {
    const { uiInfo } = MiniGameColleModel.ins(), { list, btnTake, imgTaken } = this.ui;
    if (!uiInfo) return;
    list.rows.replaceAll(RewardHelp.allRewardInfo(uiInfo.rinfo));
    // Button and badge exclude each other: while the reward waits, the button is shown, enabled
    // and marked red; once it is taken, only the badge stands there.
    btnTake.enabled = btnTake.red = btnTake.visible = !uiInfo.is_taken;
    imgTaken.visible = uiInfo.is_taken;
  }
}
