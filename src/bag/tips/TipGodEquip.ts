/*
 * Adds to the common gear tip the strengthen window, and the ways to replace the piece and take it
 * off.
 */
import { call } from '../../framework/event/features';
import { Vopen } from '../../framework/view/ViewMgr';
import { TipWin } from '../TipWin';
import { TipGear } from './TipGear';
import type { TipMenuEntry } from './tipMenu';

/** Says what a piece of holy dress is. */
export class TipGodEquip extends TipGear {
  protected override readonly road = ['menu_strengthen', 'GodEquipStrengView'] as const;

  /**
   * The same button as in road, so the two must change together.
   */
  protected override get risers(): TipMenuEntry[] {
    return [TipWin.TipMenuList.menu_strengthen];
  }

  protected override replace(): void {
    Vopen('GodEquipReplaceView', this.bagItemInfo);
  }

  /**
   * The call gets a list, here with one Id.
   */
  protected override takeOff(): void {
    call('GodEquipCtrl.sendTakeoff', [this.bagItemInfo.Id]);
  }
}
