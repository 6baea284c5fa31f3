/*
 * Shows a holy weapon with its attributes and its skill. The menu comes from TipGear, but is
 * extended in showMenu with a preview, which opens this same kind of tip for the record that
 * bestOf returns.
 */
import { Vopen } from '../../framework/view/ViewMgr';
import { HolyWork, HoTemCnf } from '../holy/HoTemCnf';
import { TipWin } from '../../bag/TipWin';
import { TipGear } from './TipGear';
import type { TipMenuEntry } from '../../bag/tips/tipMenu';

/** Says what a holy weapon is, and what it can do; also of one that nobody has yet. */
export class TipHeroHoly extends TipGear {
  protected override readonly road = ['menu_strengthen', 'HolyTempleView'] as const;

  override setName(): void {
    this.ui.labName.text = HoTemCnf.nameOf(this.bagItemInfo);
  }

  override showMenu(entries: readonly TipMenuEntry[]): void {
    const { menu_holy: preview } = TipWin.TipMenuList;
    // An empty menu stays empty, and a weapon opened at its place on a hero gets no preview
    // button.
    super.showMenu(entries.length && !this.isOnHero ? [...entries, preview] : entries);
  }

  override onMenuBtnsClick(btnName: string): void {
    const { ItemNo } = this.bagItemInfo;
    // Only three arguments are passed, so params[3] is missing in the preview and isOnHero is
    // false there.
    if (btnName === 'menu_holy') Vopen('TipHeroHoly', HoTemCnf.bestOf(ItemNo), false, true);
    else if (btnName !== 'menu_strengthen') super.onMenuBtnsClick(btnName);
    else {
      this.closeSelf();
      Vopen('HolyTempleView', HolyWork.STAR, ItemNo);
    }
  }

  /** The last thing that it is opened with says so. */
  protected override get isOnHero(): boolean {
    return this.params[3] === true && !!this.bagItemInfo.WearId;
  }

  protected override get risers(): TipMenuEntry[] {
    return [TipWin.TipMenuList.menu_strengthen];
  }

  protected override replace(): void {
    Vopen('HeroHolySelectView', this.bagItemInfo);
  }

  protected override addOwnAttrs(): void {
    const { name, words } = HoTemCnf.skillOf(this.bagItemInfo);
    // The attributes are added first, so that the divider and the skill text follow them.
    super.addOwnAttrs();
    this.addLine();
    this.addDesc(`|C=0xFDC44A&T=【${name}】|${words}`, true);
  }
}
