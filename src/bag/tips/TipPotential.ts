/*
 * Adds to the common gear tip the window for raising a scroll, and the ways to replace it and take
 * it off.
 */
import { call } from '../../framework/event/features';
import { Vopen } from '../../framework/view/ViewMgr';
import { TipWin } from '../TipWin';
import { TipGear } from './TipGear';
import type { TipMenuEntry } from './tipMenu';

/** Says what a scroll of potential is. */
export class TipPotential extends TipGear {
  protected override readonly road = ['menu_uprare3', 'PotentialUpView'] as const;

  /**
   * The same button as in road, so the two must change together.
   */
  protected override get risers(): TipMenuEntry[] {
    return [TipWin.TipMenuList.menu_uprare3];
  }

  protected override replace(): void {
    Vopen('PotentialSelectView', this.bagItemInfo);
  }

  /**
   * This call gets the bare Id, not a list.
   */
  protected override takeOff(): void {
    call('PotentialCtrl.potTackOff', this.bagItemInfo.Id);
  }
}
