import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';

/** Leads to the event that runs; that of the server's first weeks goes first. */
export class ThemeActivitypJumpView extends BaseWin {
  override open(): void {
    super.open();
    if (ActivateUtils.checkIsOpen(Func.THEME_SECOND)) Vopen('ThemeActivityView2');
    else if (ActivateUtils.checkIsOpen(Func.THEME)) Vopen('ThemeActivityView');
    this.closeSelf();
  }
}
