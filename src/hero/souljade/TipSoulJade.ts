/*
 * Adapts the gear tip to jades: upgrading, replacing and taking off lead to the jade windows and
 * to SoulJadeCtrl. The hero comes from the parameters the tip was opened with.
 */
import { TipWin } from '../../bag/TipWin';
import { TipGear } from '../tips/TipGear';
import type { TipMenuEntry } from '../../bag/tips/tipMenu';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { SoulJadeCtrl } from './SoulJadeCtrl';
import { SoulJadeModel } from './SoulJadeModel';

/** Says what a soul jade is. Opened with the jade, and with the number and the id of the hero whom it is for. */
export class TipSoulJade extends TipGear {
  override onMenuBtnsClick(btnName: string): void {
    super.onMenuBtnsClick(btnName);
    if (btnName !== 'menu_upgrade') return;
    Vclose('SoulJadeChangeView');
    Vopen('SoulJadeUpView', this.bagItemInfo);
  }

  protected override get isOnHero(): boolean {
    // WearId is text, so the id is made text too. Without a hero the id is 0 and the answer is
    // false.
    return !!this.heroId && this.bagItemInfo.WearId === `${this.heroId}`;
  }

  protected override get risers(): TipMenuEntry[] {
    return [TipWin.TipMenuList.menu_upgrade];
  }

  protected override replace(): void {
    // Finds the place by the jade's own id; if the hero no longer wears it, nothing opens.
    const slot = SoulJadeModel.ins().slotsOf(this.heroId).find(({ BagItem }) => BagItem?.Id === this.bagItemInfo.Id);
    if (slot) Vopen('SoulJadeChangeView', slot, this.heroId, Number(this.params[1]));
  }

  protected override takeOff(): void {
    SoulJadeCtrl.ins().sendTakeOff(this.heroId, this.bagItemInfo.Id);
    Vclose('SoulJadeChangeView');
  }

  private get heroId(): number {
    return Number(this.params[2] ?? 0);
  }
}
