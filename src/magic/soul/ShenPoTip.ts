/*
 * Fits the tips for gear to soul pieces. The attributes are read from a table by the piece's
 * attribute set and level, and the menu depends on whether a hero wears it. Taking off goes
 * straight to the server, while strengthening and replacing open a further window with the piece.
 */
import { TipWin } from '../../bag/TipWin';
import { TipGear } from '../../hero/tips/TipGear';
import { Tip_Ele_Shenpo } from '../../bag/tips/Tip_Ele_Shenpo';
import type { TipMenuEntry } from '../../bag/tips/tipMenu';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { Vopen } from '../../framework/view/ViewMgr';
import { AttrUtil } from '../../records/AttrUtil';
import { Toast } from '../../ui/toast/Toast';
import { UniverseCtrl } from './UniverseCtrl';
import { levelOf } from './UniverseModel';

/** Every piece reads so, whatever its own level. */
const SHOWN_LEVEL = 1;

/** Says what a soul piece is, and what can be done with it where a hero wears it. */
export class ShenPoTip extends TipGear {
  protected override addOwnAttrs(): void {
    const { ItemNo, Streng = 0 } = this.bagItemInfo, { NoFormulaAttrNo = 0, SubKind = 0 } = this.propData;
    this.addScrollGroup(new Tip_Ele_Shenpo({ types: [SubKind], lv: SHOWN_LEVEL }));
    // A piece without a level is looked up as level 0.
    const attrs = Conf.EquipNoFormulaAttrData[NoFormulaAttrNo]?.[Streng];
    // A missing row is logged, and the tips keep only the description of the element.
    if (!attrs) return console.error(`Item ${ItemNo} has no attributes ${NoFormulaAttrNo} at level ${Streng}`);
    this.addLine();
    this.addAttr({ attr: AttrUtil.getAttrArr(attrs) });
    this.addLine();
  }

  override judgeMenuItem(): boolean {
    return true;
  }

  override onMenuBtnsClick(btnName: string): void {
    super.onMenuBtnsClick(btnName);
    // The other entries are left to the parent, which has already been called.
    if (btnName !== 'menu_strengthen') return;
    // A level without a cost is the last one, so a message appears in place of the window.
    if (levelOf(this.bagItemInfo)?.Cost) Vopen('ShenPoUpLevelView', this.bagItemInfo);
    else Toast.popTip(Lang.SHENPO_MANJI);
  }

  protected override get menu(): TipMenuEntry[] {
    const { rune_putoff, menu_strengthen, rune_replace, menu_get_way } = TipWin.TipMenuList;
    return this.bagItemInfo.WearId ? [rune_putoff, menu_strengthen, rune_replace] : [menu_get_way];
  }

  protected override takeOff(): void {
    UniverseCtrl.ins().godsoulOffReq(this.bagItemInfo.Id);
  }

  protected override replace(): void {
    // Passes the piece itself, where an empty place passes only a kind.
    Vopen('ShenPoReplaceView', this.bagItemInfo);
  }
}
