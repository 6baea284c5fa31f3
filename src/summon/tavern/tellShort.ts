/*
 * Picks one of three answers to a missing price: items other than diamonds open the window of ways
 * to get them, while diamonds lead to the recharge view, or to a mere toast when isMiniGmAudit is
 * set.
 */
import { Lang } from '../../framework/config/Lang';
import { AppVars } from '../../framework/util/AppVars';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { Toast } from '../../ui/toast/Toast';
import { Money } from './TavernConst';

/** Tells what a draw lacks, and where to get it. */
export function tellShort(itemNo: number | string): void {
  if (itemNo !== Money.DIAMONDS) Vopen('ItemGetWayView', itemNo);
  else if (AppVars.isMiniGmAudit) Toast.popTip(Lang.REAL_YUAN_BAO_NOT_ENOUGH);
  else ConfirmWin.showTips(Lang.DIAMOND_NOT_ENOUGH, () => Vmgr.jump2ViewById(Func.RECHARGE));
}
