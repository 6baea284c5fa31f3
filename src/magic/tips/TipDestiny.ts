/*
 * Builds the tip of a destiny piece as a stack of blocks: star attributes, washed attributes,
 * skills and then the buttons. All of them read the same bagItemInfo, and the order of the calls
 * in setView is the order on screen. A click on a button either opens a view for the piece or
 * sends the request to take it off.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call, feature } from '../../framework/event/features';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { EquipUitls } from '../../hero/equip/EquipUitls';
import { HeroModel } from '../../hero/HeroModel';
import { attrRowOf } from '../../records/destinyRules';
import { TipWin } from '../../bag/TipWin';
import { TipDestinyWashAttrItem } from './TipDestinyWashAttrItem';
import { TipBase } from '../../bag/tips/TipBase';
import { TipDestinySkill } from './TipDestinySkill';
import { typeLine } from '../../bag/tips/tipLines';

/** The red point of heroes whose destiny can gain a star. */
const UP_STAR = 10;

/** Says what a piece of destiny is, and leads to where it is worn and raised. */
export class TipDestiny extends TipBase {
  override menuLine = true;

  override setView(): void {
    super.setView();
    // Without DestinyInfo there is no star or washing to show, so the tip ends with the text of
    // the table and gets no menu either.
    if (!this.bagItemInfo.DestinyInfo) return this.addDesc(this.propData.Info);
    this.addStarAttr();
    this.addLine();
    this.addWashAttr();
    this.addLine();
    this.addScrollGroup(new TipDestinySkill(this.bagItemInfo));
    this.addMuenu();
  }

  override setInfo(): void {
    const { item, itemDestiny } = this.ui;
    const score = EquipUitls.getEquipScore(this.bagItemInfo);
    item.visible = false;
    itemDestiny.visible = true;
    itemDestiny.data = this.propItem;
    // A score of 0 puts undefined in place of the score line.
    this.setInfos([typeLine(this.propData.EquipDsc), score ? { title: Lang.APPREISAL2, text: `${score}` } : undefined]);
  }

  override judgeMenuItem(): boolean {
    return true;
  }

  override addBtnRedImg(): void {
    const { WearId } = this.bagItemInfo;
    const button = this.menuBtns?.getBtn('menu_upstart');
    // The menu is not added in every case, so the button may be missing. A piece that nobody wears
    // has no WearId and gets no red point.
    if (button) button.red = !!WearId && !!HeroModel.ins().getRedPoint(UP_STAR, WearId);
  }

  override onMenuBtnsClick(btnName: string): void {
    super.onMenuBtnsClick(btnName);
    const { bagItemInfo: info } = this;
    // Every name but these two falls through to taking the piece off, so a new menu entry needs a
    // branch of its own.
    if (btnName === 'menu_upstart') Vopen('DestinyView', 0, info);
    else if (btnName === 'rune_replace') Vopen('DestinyList', feature('DestinyModel')?.heroId);
    else call('DestinyCtrl.sendOffMsg', info.Id);
  }

  /** What its star gives. */
  private addStarAttr() {
    const { ItemNo, DestinyInfo } = this.bagItemInfo;
    // A missing star counts as 0. Where no row is found, key 0 is tried, and a missing row there
    // leaves the list empty.
    const row = attrRowOf(ItemNo, DestinyInfo?.DestinyStar ?? 0);
    this.addAttr({ attr: Object.entries(Conf.DestinyAttr[row ?? 0] ?? {}).map(([key, value]) => ({ key, value })) });
  }

  /** What washing has brought; places that are closed say from which star on they open. */
  private addWashAttr() {
    const washed = this.bagItemInfo.DestinyInfo?.shufAttr ?? [];
    const attr = Array.from({ length: Conf.DestinyCfg.MaxBaptizeCnt }, (_, i) => {
      // Places count from 1 and i from 0, so i = 2 looks for no 3. A place without a match gets an
      // empty key and the value 0, by which TipDestinyWashAttrItem knows to show extra instead.
      const { name = '', value = 0 } = washed.find(({ no }) => no === i + 1) ?? {};
      const waits = StringUtils.format(Lang.DESTINY_WASH_NO_ACTIVE, i + 1);
      return { key: name, value, extra: `|C=${ColorUtil.DARK_COMMON_RED}&T=(${waits})|` };
    });
    this.addAttr({ attr, title: Lang.DESTINY_WAS_ATTR, itemRenderer: TipDestinyWashAttrItem });
  }

  private addMuenu() {
    const { TipMenuList: menu } = TipWin;
    if (!Vmgr.getView('BagView')) this.showMenu([menu.rune_putoff, menu.menu_upstart, menu.rune_replace]);
  }
}
