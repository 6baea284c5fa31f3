/*
 * Shows one task of the wish tree in a window and leads the player to where it is done. The task
 * comes in as the parameter of open, from a tap on the tree's task list, and fills the window
 * once; later progress isn't followed.
 */
import type { themeactivity } from '../../../build/types/messages';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr } from '../../framework/view/ViewMgr';
import { RewardHelp } from '../../records/RewardHelp';
import { VowTaskDescViewSkin } from './VowTaskDescViewSkin';

const ZOOM = 3;

/** A task of the wish tree: how far the player is, what it brings, and the way there. */
export class VowTaskDescView extends BaseWin<typeof VowTaskDescViewSkin> {
  static override skin: object = VowTaskDescViewSkin;
  static override readonly keepUnderVisible = true;

  override showStyle = ZOOM;
  override titNameSource = 'img_biaoti_xuyuanrenwu_ysz_png';

  override open({ Desc, CurProgress, MaxProgress, Rewards, JumpToView }: themeactivity.VowTask): void {
    super.open();
    const { lblDesc, progressTask, listReward, btnJump } = this.ui;
    lblDesc.text = Desc;
    // The maximum is written first, so the bar already has it when the value comes.
    Object.assign(progressTask, { max: MaxProgress, value: CurProgress, text: `${CurProgress}/${MaxProgress}` });
    listReward.rows.replaceAll(RewardHelp.allRewardInfo(Rewards));
    this.addTouchEvent(btnJump, () => {
      Vmgr.jump2ViewById(JumpToView);
      this.closeSelf();
    });
  }
}
