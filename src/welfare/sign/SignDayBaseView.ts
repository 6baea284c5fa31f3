/*
 * Fills the pane of a sign-in event and sends its taps on. It keeps no days itself: a tap goes out
 * through SignDayCtrl, the reply is posted in SignDayModel, and any of the three posts runs
 * showDays, which reads the model afresh.
 */
import type { GoldButton } from '../../ui/kit/GoldButton';
import type { Group, Label, List, Picture } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import type { SignDay } from './DayCell';
import { DayState } from './DayState';
import { SIGN_DAY_RED, SignDayCtrl } from './SignDayCtrl';
import { SignDayModel } from './SignDayModel';

interface SignParts {
  imgScene: Picture;
  grpEffect: Group;
  labTitle: Label;
  labTime: Label;
  list: List<SignDay>;
  btnTake: GoldButton;
}

/** The days of an event of the daily sign, and a button that takes all that waits. */
export abstract class SignDayBaseView extends BaseTabPane {
  /**
   * The cast is unchecked, so the skin of a subclass must name all these parts, at whatever depth.
   */
  protected get parts(): SignParts {
    return this.ui as SignParts;
  }

  override onAdded(): void {
    const { labTitle, btnTake } = this.parts, model = SignDayModel.ins();
    labTitle.text = Lang.SIGNDAY_SIGN_TITLE;
    this.addTouchEvent(btnTake, () => SignDayCtrl.ins().sendGetReward(0));
    this.refreshOn(this.showDays, model.postMainUiInfo, model.postgetReward, model.postSignBack);
    this.observeServerRedPoint(btnTake, SIGN_DAY_RED);
    this.decorate();
  }

  /** What moves in its scene. */
  protected decorate(): void {}

  private showDays() {
    const { mainUiInfo, endTime } = SignDayModel.ins(), { list, labTime, btnTake } = this.parts;
    if (!mainUiInfo) return;
    // When the time is up the event is asked for again, and the reply draws the pane anew.
    showTimeLeft(labTime, endTime, { words: Lang.ACTIVE_LEFT_TIME4, done: () => SignDayCtrl.ins().sendMainUi() });
    list.rows.replaceAll(mainUiInfo.signList);
    // A missed day does not count: with -1, 2, 2, 0 the button is off.
    btnTake.enabled = mainUiInfo.signList.some(({ status }) => status === DayState.READY);
    btnTake.label = btnTake.enabled ? Lang.PICK : Lang.PICKED;
  }
}
