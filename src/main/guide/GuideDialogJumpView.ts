/*
 * Puts one question with two answers. Staying closes the window and leaves the guide as it stands.
 * Skipping hands the lessons to GuideCtrl one by one, lets GuideModel move on, and then closes as
 * well.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';
import { GuideConfigsHelp } from './GuideConfigsHelp';
import { GuideCtrl } from './GuideCtrl';
import { GuideModel } from './GuideModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 400, title: '新手引导', parts: {
      labAsk: { is: 'Label', ...onPaper.body, ...across, top: 120, alignX: 'middle', lineGap: 10, text: '已经熟悉这个世界了吗？\n可以跳过所有引导，直接启程。' },
      btnStay: { is: 'BlueButton', midX: -130, bottom: 44, label: '继续引导' },
      btnJump: { is: 'GoldButton', midX: 130, bottom: 44, label: '全部跳过' },
    },
  },
} satisfies Parts;

/** Asks whether the player wants to leave out all lessons. */
export class GuideDialogJumpView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { btnStay, btnJump } = this.ui;
    this.addTouchEvent(btnStay, () => this.closeSelf());
    this.addTouchEvent(btnJump, () => this.jump());
  }

  private jump() {
    // Hints are kept out of the skipping. The map's keys are strings and become numbers first,
    // since includes() would match no hint otherwise.
    const ctrl = GuideCtrl.ins(), { unForceConfList: hints } = GuideConfigsHelp.commonCnf;
    // Also those that would come with later functions.
    const lessons = Object.keys(GuideConfigsHelp.getGroupCnfsMap()).map(Number).filter((group) => !hints.includes(group));
    // GuideModel's finish() has to follow this loop: it drops the running lesson and takes the
    // smallest number that is then still in its list.
    for (const group of lessons) ctrl.guidelineFinish(group);
    GuideModel.ins().finish();
    this.closeSelf();
  }
}
