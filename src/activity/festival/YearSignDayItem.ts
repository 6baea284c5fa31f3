/*
 * Fills in what FestivalDay leaves open for one row of the days that are signed and shared: the
 * reward it shows, the price of a missed day, and the requests to the server. The row changes no
 * state itself; a request carries only day_no.
 */
import { RewardHelp } from '../../records/RewardHelp';
import { MoneyType } from '../../role/MoneyType';
import type { ShareDay } from '../theme/links/ThemeFestivalsData';
import { ThemeActivityCtrl } from '../theme/ThemeActivityCtrl';
import { ThemeActivityModel } from '../theme/ThemeActivityModel';
import { FestivalDay } from './FestivalDay';

/** A day that is signed and shared. */
export class YearSignDayItem extends FestivalDay<ShareDay> {
  protected reward() {
    return RewardHelp.allRewardInfo(this.data.dinfo)[0];
  }

  protected price() {
    return { type: MoneyType.RealYuanBao, needNum: this.info?.need_yuanbao ?? 0 };
  }

  protected claim(): void {
    ThemeActivityCtrl.ins().sendShareTakeReward(this.data.day_no);
  }

  protected makeUp(): void {
    ThemeActivityCtrl.ins().sendSignShareTakeSign(this.data.day_no);
  }

  /**
   * Asks for the whole tab again, so that the server tells how the days stand now. Until the main
   * info has come there is no tab_no to ask with, and nothing is sent.
   */
  protected override dayTurned(): void {
    const { info } = this;
    if (info) ThemeActivityCtrl.ins().sentThemeViewUiMsg(ThemeActivityModel.ins().getThemetId(), info.tab_no, info.act_type);
  }

  private get info() {
    return ThemeActivityModel.ins().signShareMainInfo;
  }
}
