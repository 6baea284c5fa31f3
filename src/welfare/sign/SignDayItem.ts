import { RewardHelp } from '../../records/RewardHelp';
import { RoleHelper } from '../../role/RoleHelper';
import { DayCell } from './DayCell';
import { SignDayCtrl } from './SignDayCtrl';
import { SignDayModel } from './SignDayModel';

/** A day of the daily sign. */
export class SignDayItem extends DayCell {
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
