/*
 * Builds the tip of one spirit: a head with type and score, a list of its skills, its description
 * and, where allowed, buttons that lead to other views. setView puts these together in order and
 * decides through isInBag which buttons the player gets. Presses on the menu arrive in
 * onMenuBtnsClick, which hands the same bag record on to the view it opens, while a finished reset
 * of a spirit closes the tip.
 */
import type { Touch } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { BagHelp } from '../BagHelp';
import { TipWin } from '../TipWin';
import type { MenuButton } from './EleBtnMenu';
import { TipBase } from './TipBase';
import { typeLine } from './tipLines';
import type { TipMenuEntry } from './tipMenu';
import { TipSpiritSkill } from './TipSpiritSkill';

const RULES = 161;

/** Says what a spirit is and does, and leads to where it is raised. */
export class TipSpiril extends TipBase {
  override menuLine = true;

  /** Of one that the player only looks at. */
  static openByItemNo(ItemNo: number): void {
    // The record is made up from the number alone, with one piece and the star from the table; an
    // unknown number leaves the star undefined.
    Vopen('TipSpiril', BagHelp.bagInfo({ ItemNo, Amount: 1, Star: Conf.ItemData[ItemNo]?.Star }), false, true);
  }

  override initUI(): void {
    super.initUI();
    const { btnDestroy } = this.ui;
    btnDestroy.label = Lang.HERO_LAY_OFF_3;
    this.addTouchEvent(btnDestroy, () => Vopen('SpiritResetView', this.bagItemInfo));
    this.observe('SpiritTreeModel.postResetElf', this.closeSelf);
  }

  override onHelpTouch({ stageX: x, stageY: y }: Touch): void {
    Vopen('RuleTipsView', { x, y }, 1, RULES);
  }

  override setView(): void {
    super.setView();
    const { bagItemInfo: bagInfo, propData: itemData, ui: { btnHelp, btnDestroy } } = this;
    const { TipMenuList: menu } = TipWin;
    btnHelp.visible = true;
    this.addScrollGroup(new TipSpiritSkill({ itemData, bagInfo }));
    this.addLine();
    this.addDesc(itemData.Info);
    if (this.isInBag || this.params[1]) this.showMenu([menu.menu_decomposition, menu.menu_upstart, menu.menu_spirit_battle]);
    // A missing star counts as 0, so a spirit with star 1 or none offers no reset.
    btnDestroy.visible = this.isInBag && (bagInfo.Star ?? 0) > 1;
  }

  override addDesc(text: string | undefined): void {
    super.addDesc(text, true);
  }

  override setInfo(): void {
    const { Appreisal, ItemNo } = this.bagItemInfo;
    // A score in the record wins; where it is missing or 0 the helper works one out from the
    // number. If that is 0 too, the row is left out.
    const score = Appreisal ? CommonUtils.transNum(Appreisal) : call('SpiritHelper.getSkillScore', ItemNo);
    this.setInfos([typeLine(this.propData.EquipDsc), score ? { title: Lang.APPREISAL2, text: `${score}` } : undefined]);
  }

  override judgeMenuItem(): boolean {
    return true;
  }

  override onRefreshMenuItem(button: MenuButton, { btnName }: TipMenuEntry): void {
    // The button stays in the menu but is disabled for spirits without an entry in this table.
    if (btnName === 'menu_upstart') button.enabled = this.bagItemInfo.ItemNo in Conf.ElfUpStarItem;
  }

  override onMenuBtnsClick(btnName: string): void {
    super.onMenuBtnsClick(btnName);
    if (btnName === 'menu_decomposition') Vopen('SpiritDelView', this.bagItemInfo);
    else if (btnName === 'menu_upstart') Vopen('SpiritUpStarView', this.bagItemInfo);
    else {
      Vclose('SpiritBagView');
      Vopen('SpiritAdjustView', 1, 1, 1);
    }
  }

  /** Is it the player's, and was it tapped in the bag of spirits? */
  private get isInBag(): boolean {
    // A record without an Id counts as not owned. The views for stars and for decomposition must
    // be closed, so a tip shown over them doesn't offer the way to them again.
    return !!this.bagItemInfo.Id && !!Vmgr.getView('SpiritBagView') && !Vmgr.getView('SpiritUpStarView') && !Vmgr.getView('SpiritDelView');
  }
}
