/*
 * Extends the gear tip with the suit of a fire and sends its menu choices to the star window, the
 * picker or the server. parseParam splits the query: the whole of it is kept for the suit and the
 * slot, while the base class gets only the equipment.
 */
import { Vopen } from '../../../framework/view/ViewMgr';
import { RelicCtrl } from '../RelicCtrl';
import { RelicHelp, type SuitQuery } from '../RelicHelp';
import { TipWin } from '../../../bag/TipWin';
import { EleMagicElfSuit } from '../../../bag/ways/EleMagicElfSuit';
import type { TipRecord } from '../../../bag/tips/TipBase';
import { TipGear } from '../../../hero/tips/TipGear';
import type { TipMenuEntry } from '../../../bag/tips/tipMenu';

/** Says what a strange fire of the relic force is, and what its suit brings. */
export class TipMagicElfEquip extends TipGear {
  protected override readonly road = ['menu_strengthen', 'RelicForceMainView'] as const;
  private dress!: SuitQuery;

  override parseParam(args: readonly unknown[]): void {
    const [dress] = args as readonly [SuitQuery & { equip: TipRecord }];
    // Kept before the base class runs, so the getters that read it find the current query.
    this.dress = dress;
    super.parseParam([dress.equip]);
  }

  override onMenuBtnsClick(btnName: string): void {
    if (btnName !== 'menu_upstart') return super.onMenuBtnsClick(btnName);
    this.closeSelf();
    Vopen('RelicForceStrengView', this.bagItemInfo);
  }

  /** Was it opened at its place? */
  protected override get isOnHero(): boolean {
    // Both are needed: the query must be for the real suit and the piece must have a wearer.
    return !!this.dress.realSuit && !!this.bagItemInfo.WearId;
  }

  protected override get risers(): TipMenuEntry[] {
    const { ItemNo, Streng = 0 } = this.bagItemInfo;
    // At the highest star the entry is left out.
    return Streng < RelicHelp.getMaxSteng(ItemNo) ? [TipWin.TipMenuList.menu_upstart2] : [];
  }

  protected override replace(): void {
    Vopen('RelicForceWearView', this.bagItemInfo);
  }

  protected override takeOff(): void {
    // Id 0 empties the slot, which comes from the query and not from the piece.
    RelicCtrl.ins().sendWearMsg(0, this.dress.slot);
  }

  protected override addOwnAttrs(): void {
    super.addOwnAttrs();
    this.addLine();
    this.addScrollGroup(new EleMagicElfSuit(RelicHelp.getSuitInfo(this.dress), true));
    this.addLine();
  }
}
