import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import type { GameWindow } from '../../framework/view/GameWindow';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { HeroCtrl } from '../HeroCtrl';
import { EquipUitls } from '../equip/EquipUitls';
import { AttrUtil } from '../../records/AttrUtil';
import { TipWin } from '../../bag/TipWin';
import { TipBase } from '../../bag/tips/TipBase';
import { typeLine } from '../../bag/tips/tipLines';
import type { TipMenu, TipMenuEntry } from '../../bag/tips/tipMenu';

/** Says what a piece is that heroes wear or take along. */
export class TipGear extends TipBase {
  override menuLine = true;
  /** The button of what the player owns, and the window behind it. */
  protected readonly road: readonly [entry: keyof TipMenu, window: GameWindow] | null = null;

  override setView(): void {
    super.setView();
    this.addOwnAttrs();
    this.addDesc(this.propData.Info);
    this.showMenu(this.menu);
  }

  override setInfo(): void {
    this.setInfos([typeLine(this.propData.EquipDsc), this.scoreLine]);
  }

  override judgeMenuItem(btnName: string): boolean {
    return btnName === 'menu_get_way' ? this.judgeMenuGetWay() : !!this.bagItemInfo.Id;
  }

  override onMenuBtnsClick(btnName: string): void {
    super.onMenuBtnsClick(btnName);
    if (btnName === 'menu_get_way') this.handleMenuGetWay();
    else if (btnName === 'rune_putoff') this.takeOff();
    else if (btnName === 'rune_replace') this.replace();
    else if (this.road) void Vmgr.openNamed(this.road[1]);
  }

  protected get menu(): TipMenuEntry[] {
    const { TipMenuList: menu } = TipWin;
    const road = this.road ? [menu[this.road[0]]] : [];
    return this.isOnHero ? [menu.rune_putoff, menu.rune_replace, ...this.risers] : [menu.menu_get_way_2, ...road];
  }

  /** Was it opened at its place on a hero? Then it can be changed and taken off. */
  protected get isOnHero(): boolean {
    return this.params[1] === true && !!this.bagItemInfo.WearId;
  }

  /** What else can be done with it there. */
  protected get risers(): TipMenuEntry[] {
    return [];
  }

  protected replace(): void {
    Vopen('EquipReplaceView', this.bagItemInfo);
  }

  protected takeOff(): void {
    HeroCtrl.ins().sendTakeOfEquipMsg(this.bagItemInfo.Id);
  }

  /** How good it is, where somebody knows. */
  protected get scoreLine() {
    const { bagItemInfo: info } = this;
    const score = info.Appreisal || info.Score || EquipUitls.getEquipScore(info);
    return score ? { title: Lang.APPREISAL2, text: CommonUtils.transNum(score) } : undefined;
  }

  /** What it adds by itself, at its level. */
  protected addOwnAttrs(): void {
    const attr = AttrUtil.getAttrArr(AttrUtil.getPieceAttrs(this.bagItemInfo));
    if (attr.length) this.addAttr({ attr });
  }
}
