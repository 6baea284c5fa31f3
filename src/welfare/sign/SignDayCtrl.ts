import { BaseController } from '../../framework/event/BaseController';
import { feature } from '../../framework/event/features';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { WinPushMgr } from '../../framework/view/WinPushMgr';
import { RedPointModel } from '../../role/RedPointModel';
import { SignDayModel } from './SignDayModel';

/** The server's red point: a day can be taken. */
export const SIGN_DAY_RED = 24101;

const seenToday = () => `_SignDaySeen_${CommonUtils.getDailyKey(0)}`;

/** Signs the player in, day by day. */
export class SignDayCtrl extends BaseController<SignDayModel> {
  constructor() {
    super(SignDayModel.ins());
  }

  sendMainUi(): void {
    this.send(1443, {}, (reply) => this.model.postMainUiInfo(reply));
  }

  /** Takes what a day brings; 0 takes all that waits. */
  sendGetReward(day_no: number): void {
    this.send(1442, { day_no }, (reply) => this.model.postgetReward(reply));
  }

  /** Makes up for a missed day, for its price. */
  sendTakeSign(day_no: number): void {
    this.send(1444, { day_no }, (reply) => this.model.postSignBack(reply));
  }

  /** Once a day the window comes by itself, where a day can be taken and nobody is being taught. */
  loginShowMainView(): void {
    if (this.isDue() && !feature('GuideCtrl')?.isGuiding) {
      WinPushMgr.addWin({ view: 'SignDayMainView', doViews: ['AirShipView'], isDue: () => this.isDue() });
    }
  }

  /** The player has been there today. */
  noteSeen(): void {
    CommonUtils.saveCheckBState(seenToday(), true);
  }

  private isDue() {
    return RedPointModel.ins().getServerRP(SIGN_DAY_RED) && !CommonUtils.getCheckBState(seenToday());
  }
}
