/*
 * Lays out the tip of a piece of gear and routes its buttons. setView runs the base first, then
 * adds the table's attributes, the description and a menu. A subclass mostly just sets road, which
 * names both the extra button in that menu and the window that a click on it opens.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { CommonUtils } from '../../framework/util/CommonUtils';
import type { GameWindow } from '../../framework/view/GameWindow';
import { Vmgr } from '../../framework/view/ViewMgr';
import { TipWin } from '../TipWin';
import { TipBase } from './TipBase';
import { typeLine } from './tipLines';
import type { TipMenu } from './tipMenu';

/** Says what a piece is that heroes wear or take along. */
export class TipGear extends TipBase {
  override menuLine = true;
  /** The button of what the player owns, and the window behind it. */
  protected readonly road: readonly [entry: keyof TipMenu, window: GameWindow] | null = null;

  override setView(): void {
    super.setView();
    this.addOwnAttrs();
    this.addDesc(this.propData.Info);
    const { TipMenuList: menu } = TipWin;
    this.showMenu([menu.menu_get_way_2, ...(this.road ? [menu[this.road[0]]] : [])]);
  }

  override setInfo(): void {
    this.setInfos([typeLine(this.propData.EquipDsc), this.scoreLine]);
  }

  /**
   * Buttons other than the one for sources need a record with an Id, so a piece known by its
   * number alone does not offer its road.
   */
  override judgeMenuItem(btnName: string): boolean {
    return btnName === 'menu_get_way' ? this.judgeMenuGetWay() : !!this.bagItemInfo.Id;
  }

  override onMenuBtnsClick(btnName: string): void {
    super.onMenuBtnsClick(btnName);
    if (btnName === 'menu_get_way') this.handleMenuGetWay();
    else if (this.road) void Vmgr.openNamed(this.road[1]);
  }

  /** How good it is, where somebody knows. */
  protected get scoreLine() {
    // A score of 0 counts as missing: Appreisal comes first, then Score, then the helper's
    // reckoning. Without any of them the line is undefined.
    const { bagItemInfo: info } = this;
    const score = info.Appreisal || info.Score || call('EquipUitls.getEquipScore', info);
    return score ? { title: Lang.APPREISAL2, text: CommonUtils.transNum(score) } : undefined;
  }

  /** What it adds by itself, at its level. */
  protected addOwnAttrs(): void {
    // The table goes by attribute number, then by Streng, with 0 for a piece that has none. A
    // missing row adds nothing.
    const levels = Conf.EquipNoFormulaAttrData[this.propData.NoFormulaAttrNo ?? 0];
    const attrs = levels?.[this.bagItemInfo.Streng || 0];
    if (attrs) this.addAttr({ attr: Object.entries(attrs).map(([key, value]) => ({ key, value })) });
  }
}
