import { Conf } from '../../framework/config/Conf';
import { feature } from '../../framework/event/features';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';

const RECHARGE = 3;

/** Shows nothing itself: it leads to where diamonds are to be had now. */
export class RechargeJumpView extends BaseWin {
  static override readonly keepUnderVisible = true;
  /** The functions that it can lead to, the first one first. */
  static readonly arr: readonly number[] = [Func.OPENING_GIFTS, Func.RECHARGE];

  /** The first of them that is open and has a window. */
  static getOpenFunId(ids: readonly number[]): number | undefined {
    return ids.find((id) => Conf.ActivateData[id]?.ViewName && ActivateUtils.checkIsOpen(id));
  }

  /** The red point of the page that a function shows. */
  static getRedNoByFunId(id: number): number | undefined {
    return feature('WelfareHelp')?.getRows(RECHARGE).find(({ FunId }) => FunId === id)?.RedTipsNo?.[0];
  }

  override open(_isWanted = false): void {
    super.open();
    const id = RechargeJumpView.getOpenFunId(RechargeJumpView.arr);
    this.closeSelf();
    Vmgr.jump2ViewById(id ?? Func.RECHARGE);
  }
}
