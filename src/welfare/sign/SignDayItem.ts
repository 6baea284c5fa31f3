import { RewardHelp } from '../../records/RewardHelp';
import { RoleHelper } from '../../role/RoleHelper';
import { DayCell } from './DayCell';
import { SignDayCtrl } from './SignDayCtrl';
import { SignDayModel } from './SignDayModel';

/** So many days stand in the first row of the week; the others stand in the middle below them. */
export const IN_ROW = 4;
export const DAY_GAP = 22;
/** From one day to the next. */
export const DAY_STEP = 124 + DAY_GAP;

/** A day of the daily sign. */
export class SignDayItem extends DayCell {
  protected override dataChanged(): void {
    super.dataChanged();
    this.offsetX = this.index < IN_ROW ? 0 : DAY_STEP / 2;
  }

  protected reward() {
    return RewardHelp.allRewardInfo(SignDayModel.ins().mainUiInfo?.rinfo?.[this.data.day_no - 1]?.dinfo)[0];
  }

  protected claim(): void {
    SignDayCtrl.ins().sendGetReward(this.data.day_no);
  }

  protected price() {
    const [cost] = SignDayModel.ins().mainUiInfo?.cinfo ?? [];
    return cost && { type: RoleHelper.getMoneyId(cost.tagtype), needNum: cost.count };
  }

  protected makeUp(): void {
    SignDayCtrl.ins().sendTakeSign(this.data.day_no);
  }

  protected override dayTurned(): void {
    SignDayCtrl.ins().sendMainUi();
  }
}
