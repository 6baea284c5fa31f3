import { Conf } from '../../framework/config/Conf';
import { Vopen } from '../../framework/view/ViewMgr';
import { PotentialCtrl } from '../equip/potential/PotentialCtrl';
import { TipWin } from '../../bag/TipWin';
import { TipGear } from './TipGear';
import type { TipMenuEntry } from '../../bag/tips/tipMenu';

/** Says what a scroll of potential is. Opened with `false` it has no buttons. */
export class TipPotential extends TipGear {
  protected override readonly road = ['menu_uprare3', 'PotentialUpView'] as const;

  override judgeMenuItem(btnName: string): boolean {
    if (this.params[1] === false) return false;
    return btnName === 'menu_uprare' ? !!this.bagItemInfo.Id && this.bagItemInfo.ItemNo in Conf.PotentialUpGrade : super.judgeMenuItem(btnName);
  }

  override onMenuBtnsClick(btnName: string): void {
    if (btnName !== 'menu_uprare') return super.onMenuBtnsClick(btnName);
    this.closeSelf();
    Vopen('PotentialUpView', this.bagItemInfo);
  }

  protected override get risers(): TipMenuEntry[] {
    return [TipWin.TipMenuList.menu_uprare3];
  }

  protected override replace(): void {
    Vopen('PotentialSelectView', this.bagItemInfo);
  }

  protected override takeOff(): void {
    PotentialCtrl.ins().potTackOff(this.bagItemInfo.Id);
  }
}
