/*
 * Extends the gear tip with the suit of a holy dress piece. TipGear's setView calls addOwnAttrs,
 * which adds the piece's attributes, then any extra ones, then a SuitLines block between two
 * dividers. What that block lists depends on whether a hero wears the piece. Strengthening,
 * replacing and taking off go to the holy dress windows and controller.
 */
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { GodEquipCtrl } from '../equip/god/GodEquipCtrl';
import { GodEquipHelp } from '../equip/god/GodEquipHelp';
import { suitBonuses } from '../equip/god/suits';
import { AttrUtil } from '../../records/AttrUtil';
import { ItemKind } from '../../records/itemKinds';
import { BagModel } from '../../bag/BagModel';
import { TipWin } from '../../bag/TipWin';
import { SuitLines } from './SuitLines';
import { TipGear } from './TipGear';
import type { TipMenuEntry } from '../../bag/tips/tipMenu';

/** Says what a piece of holy dress is, and what it brings with others of its suit. */
export class TipGodEquip extends TipGear {
  protected override readonly road = ['menu_strengthen', 'GodEquipStrengView'] as const;

  override onMenuBtnsClick(btnName: string): void {
    // Strengthening doesn't reach super, because TipGear would open the window in road by name
    // alone, without the piece.
    if (btnName !== 'menu_strengthen') return super.onMenuBtnsClick(btnName);
    this.closeSelf();
    Vopen('GodEquipStrengView', this.bagItemInfo);
  }

  protected override get risers(): TipMenuEntry[] {
    return [TipWin.TipMenuList.menu_strengthen];
  }

  protected override replace(): void {
    Vopen('GodEquipReplaceView', this.bagItemInfo);
  }

  protected override takeOff(): void {
    GodEquipCtrl.ins().sendTakeoff([this.bagItemInfo.Id]);
  }

  protected override addOwnAttrs(): void {
    const { ItemNo, Streng, XHAttrs = [] } = this.bagItemInfo;
    this.addAttr({ attr: AttrUtil.getAttrArr(AttrUtil.getEquipAttrs(ItemNo, Streng)) });
    // The extra attributes get a titled block of their own, left out when there are none.
    if (XHAttrs.length) this.addAttr({ title: '附加属性', attr: XHAttrs.map(({ key, value }) => ({ key, value })) });
    this.addLine();
    this.addScrollGroup(new SuitLines(StringUtils.format(Lang.XINGZUO_SUIT, GodEquipHelp.getSuitName(this.suit)), this.suitEntries));
    this.addLine();
  }

  private get suit(): number {
    // The config's Star field serves as the suit number for this kind of item.
    return this.propData.Star ?? 0;
  }

  /** What his hero has of the suit; all that it could bring where nobody wears it. */
  private get suitEntries() {
    const { WearId, ItemNo } = this.bagItemInfo;
    // Nobody wearing it means there is no set to count, so the suit's full list is shown.
    // Otherwise the bonuses come from all the holy dress of the wearer, and those of his other
    // suits are filtered out.
    if (!WearId) return GodEquipHelp.getSuitAttrs(ItemNo);
    const bonuses = suitBonuses(BagModel.ins().getEquipArrByHeroId(WearId, [ItemKind.HOLY_DRESS]));
    return GodEquipHelp.suitEntries(bonuses.filter(({ suit }) => suit === this.suit));
  }
}
