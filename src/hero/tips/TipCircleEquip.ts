/*
 * Builds the tip of a circle's bone, either for a real record or as a preview of an item that has
 * no Id. The mode decides which menu is offered, and a pressed entry comes back through
 * onMenuBtnsClick, which handles wearing and raising itself and leaves the rest to TipGear. Menu,
 * replacement and removal all rely on the same position, taken from the record or else from the
 * item's config.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { Vopen } from '../../framework/view/ViewMgr';
import { MYZLCtrl } from '../circle/MYZLCtrl';
import { MYZLHelp } from '../circle/MYZLHelp';
import { MYZLModel } from '../circle/MYZLModel';
import { canRaise, raiseBone } from '../circle/raiseBone';
import { AttrUtil } from '../../records/AttrUtil';
import { TipWin } from '../../bag/TipWin';
import { TipGear } from './TipGear';
import type { TipMenuEntry } from '../../bag/tips/tipMenu';

/** Says what a bone of a circle is. One that the player doesn't own yet is shown for the place where it belongs. */
export class TipCircleEquip extends TipGear {
  protected override readonly road = ['menu_upgrade2', 'MYZLMainView'] as const;

  /**
   * TipGear's check asks for an Id, which a preview lacks, so the wear button has to be let
   * through here.
   */
  override judgeMenuItem(btnName: string): boolean {
    return btnName === 'menu_wear' || super.judgeMenuItem(btnName);
  }

  /** Temples have them, as long as their table says so. */
  override judgeMenuGetWay(): boolean {
    return (!!this.bagItemInfo.Id || this.isPreview) && this.bagItemInfo.ItemNo in Conf.FateTempleDiaoluo;
  }

  override handleMenuGetWay(): void {
    Vopen('ItemGetWayViewMYZL', this.bagItemInfo.ItemNo);
  }

  override onMenuBtnsClick(btnName: string): void {
    if (btnName !== 'menu_uprare' && btnName !== 'menu_wear') return super.onMenuBtnsClick(btnName);
    this.closeSelf();
    if (btnName === 'menu_wear') this.replace();
    else raiseBone(this.bagItemInfo);
  }

  protected override get menu(): TipMenuEntry[] {
    const { menu_wear: wear, menu_get_way: way } = TipWin.TipMenuList;
    // super.menu already holds the risers for a worn bone; they are appended only for one that
    // isn't worn, or they would appear twice.
    if (!this.isPreview) return this.isOnHero ? super.menu : [...super.menu, ...this.risers];
    // A preview offers wearing when the bag model finds something fitting for this position, and
    // otherwise the way to get the item.
    return MYZLModel.ins().getFitting(this.pos).length ? [{ ...wear, labDsiplaytxt: Lang.EQUIP }] : [way];
  }

  /** It lies in a circle, not on a hero. */
  protected override get isOnHero(): boolean {
    return !!this.bagItemInfo.WearId;
  }

  protected override get risers(): TipMenuEntry[] {
    return this.bagItemInfo.Id && canRaise(this.bagItemInfo) ? [TipWin.TipMenuList.menu_uprare3] : [];
  }

  protected override replace(): void {
    // The digits before the last one give the circle: position 23 lies in circle 2. The full
    // position is passed on as well.
    const { pos } = this, circle = Math.floor(pos / 10);
    Vopen('MYZLEquipReplaceView', MYZLHelp.getInfoCnf(circle).SubKind, circle, pos);
  }

  protected override takeOff(): void {
    MYZLCtrl.ins().sendTakeOffRock(this.pos);
  }

  protected override addOwnAttrs(): void {
    const { ItemNo, Star } = this.bagItemInfo;
    // A missing or zero Star is read as 1.
    const attr = AttrUtil.getAttrArr(MYZLHelp.getBaseAttrObj(ItemNo, Star || 1) ?? {});
    if (attr.length) this.addAttr({ attr });
  }

  private get isPreview(): boolean {
    return this.params[1] === true && !this.bagItemInfo.Id;
  }

  /** Where it lies or belongs. */
  private get pos(): number {
    // A Pos of 0 counts as none and falls back to the first limit in RelaKey, then to 0.
    return this.bagItemInfo.Pos || (this.propData.RelaKey?.Limit?.[0] ?? 0);
  }
}
