/*
 * Shows a hero's exclusive item with its attributes, its skills and whatever its status allows.
 * parseParam stores the status, and setView then builds the content from it: a closed piece names
 * the rank it needs, one at a grade shows that grade, and one that can be activated or is active
 * gets a menu. The wearer decides through isSealed whether the buttons work, while the hero whose
 * window is open decides about red dots, ranks and forging. Both actions on the piece, raising and
 * resetting, are passed on to other windows.
 */
import type { Touch } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call, feature } from '../../framework/event/features';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { HeroModel } from '../HeroModel';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { Toast } from '../../ui/toast/Toast';
import { TipWin } from '../../bag/TipWin';
import type { MenuButton } from '../../bag/tips/EleBtnMenu';
import { EleDesc } from '../../bag/tips/EleDesc';
import { TipBase, type TipRecord } from '../../bag/tips/TipBase';
import { TipExclusiveSkill } from './TipExclusiveSkill';
import { typeLine } from '../../bag/tips/tipLines';

/** How far the piece has come, and whether it is only shown. */
const Status = { CLOSED: 0, CAN_ACTIVATE: 1, ACTIVE: 2, SHOWN: 3, AT_GRADE: 4 } as const;
const VOID_CAMP = 8;

type Piece = TipRecord & { isSkyCrack?: boolean; SkyExclusiveGrade?: number };

/** Says what the exclusive item of a hero does, and leads to where it rises. */
export class TipExclusiveEqu extends TipBase {
  override menuLine = true;
  declare bagItemInfo: Piece;
  private status: number = Status.SHOWN;

  /**
   * The second argument is the status. Without it the piece counts as SHOWN, which gives no menu,
   * rank or grade.
   */
  override parseParam(args: readonly unknown[]): void {
    super.parseParam(args);
    this.status = Number(args[1] ?? Status.SHOWN);
  }

  override initUI(): void {
    super.initUI();
    const { btnDestroy } = this.ui;
    btnDestroy.label = Lang.HERO_LAY_OFF_3;
    this.addTouchEvent(btnDestroy, this.openDestroyView);
    const { postEquDestroy } = feature('ExclusiveEquCtrl')?.getModel() ?? {};
    // The tip closes itself once the piece has been reset, as its record no longer fits; without
    // the feature there is nothing to observe.
    if (postEquDestroy) this.observe(postEquDestroy, this.closeSelf);
  }

  override onHelpTouch({ stageX: x, stageY: y }: Touch): void {
    Vopen('RuleTipsView', { x, y }, 1, Conf.ExclusiveCnf.Help);
  }

  override setView(): void {
    super.setView();
    const { bagItemInfo: bagInfo, status, propData: itemData } = this;
    this.ui.btnHelp.visible = true;
    this.initAttr();
    this.addLine();
    this.addScrollGroup(new TipExclusiveSkill({ itemData, bagInfo, status }));
    this.addLine();
    this.addDesc(itemData.Info);
    // Resetting is offered for an active piece, and in any status for one raised in the crack.
    this.ui.btnDestroy.visible = this.isRaisedInCrack || status === Status.ACTIVE;
    // SHOWN matches none of the branches and ends with the description; CAN_ACTIVATE and ACTIVE
    // are what remains for the menu.
    if (status === Status.CLOSED) this.addDesc1();
    else if (status === Status.AT_GRADE) this.showGrade();
    else if (status !== Status.SHOWN) this.addMuenu();
  }

  override addDesc(text: string | undefined): void {
    super.addDesc(text, true);
  }

  override setInfo(): void {
    const score = this.bagItemInfo.Appreisal;
    this.setInfos([
      typeLine(this.propData.EquipDsc), score ? { title: Lang.APPREISAL2, text: CommonUtils.transNum(score) } : undefined,
    ]);
  }

  /** Its level decides about its rarity. */
  override setQuality(level = this.bagItemInfo.Streng ?? 0): void {
    // Stored in propData before super.setQuality runs. Where the helper returns nothing, the
    // rarity already there stays.
    this.propData.Rare = call('ExclusiveEquipHelper.getRareByStreng', level) ?? this.propData.Rare;
    super.setQuality();
  }

  override judgeMenuItem(btnName: string): boolean {
    // addMuenu passes both entries, and this lets just one through: strengthening when ACTIVE,
    // activating otherwise.
    return btnName === (this.status === Status.ACTIVE ? 'menu_exclusive_strengthen' : 'menu_exclusive_active');
  }

  override onRefreshMenuItem(button: MenuButton): void {
    // Greying is only the look: onMenuBtnsClick checks isSealed again and answers with a message.
    button.greyed = this.isSealed;
  }

  override addBtnRedImg(): void {
    const red = call('ExclusiveEquCtrl.getModel')?.getIsRed?.(this.hero);
    for (const name of ['menu_exclusive_active', 'menu_exclusive_strengthen']) {
      const button = this.menuBtns?.getBtn(name);
      if (button) button.red = !!red;
    }
  }

  override onMenuBtnsClick(btnName: string): void {
    super.onMenuBtnsClick(btnName);
    const isActivating = btnName === 'menu_exclusive_active';
    // The last argument tells the window which page is wanted: 1 for activating, 0 for
    // strengthening.
    if (this.isSealed) Toast.popTip(isActivating ? Lang.XK_ACTIVE : Lang.XK_STRONG);
    else Vopen('ExclusiveEqActView', this.bagItemInfo, isActivating ? 1 : 0);
  }

  /** The hero whose window is open. */
  private get hero(): HeroItemInfo | undefined {
    return HeroModel.ins().currentHeroInfo;
  }

  /** A void hero can do nothing with it before he is bound. */
  private get isSealed(): boolean {
    // A piece without a WearId turns into NaN here, finds no wearer and so isn't sealed.
    const wearer = HeroModel.ins().heroInfo[Number(this.bagItemInfo.WearId)];
    return !!wearer && Conf.HeroData[wearer.HeroNo]?.Camp === VOID_CAMP && !wearer.BingNormalSId;
  }

  private get isRaisedInCrack(): boolean {
    const { SkyExclusiveGrade = 0, SkyExclusiveInitGrade = 0 } = this.hero ?? {};
    // The grade must have risen above the initial one: 3 over 2 counts, 2 over 2 doesn't. Missing
    // values are 0, so they don't count either.
    return !!this.bagItemInfo.isSkyCrack && SkyExclusiveGrade > SkyExclusiveInitGrade;
  }

  /** What it adds now, or what it can add at most. */
  private initAttr() {
    const levels = Conf.EquipNoFormulaAttrData[this.propData.NoFormulaAttrNo ?? 0];
    if (!levels) return;
    const { status, bagItemInfo: { Streng = 0 } } = this;
    // Only an active or shown piece with a level of 0 or more uses its own level. Otherwise the
    // highest key of the table is taken: with levels 0, 10 and 20, a piece that can be activated
    // shows the values of 20.
    const isNow = (status === Status.ACTIVE || status === Status.SHOWN) && Streng >= 0;
    const attrs = levels[isNow ? Streng : Math.max(...Object.keys(levels).map(Number))];
    const isPreview = status <= Status.CAN_ACTIVATE;
    this.addAttr({
      attr: Object.entries(attrs ?? {}).map(([key, value]) => ({ key, value })),
      tipShow: true,
      tipShowTxt: isPreview ? Lang.STRENGTH_TIP_ELE_PREVIEW_DESC : Lang.STRENGTH_TIP_ELE_UP_DESC,
      tipShowTxtColor: isPreview ? ColorUtil.DARK_COMMON_RED : ColorUtil.DARK_COMMON_GREEN,
    });
  }

  /** At which star rank it can be activated. */
  private addDesc1() {
    const rank = call('ExclusiveEquipHelper.getOpenRare', this.hero?.HeroNo) ?? 0;
    this.addLine(undefined, this.ui.scrollContent);
    this.addScrollContent(new EleDesc(Lang.EXCLUSIVE_LIMIT_TIP + HeroConfigsHelper.getRareName(rank) + Lang.EXCLUSIVE_LIMIT_TIP2));
  }

  private showGrade() {
    const { SkyExclusiveGrade: grade } = this.bagItemInfo;
    // A grade of 0 or none leaves the level, rarity and name that setView has already drawn.
    if (!grade) return;
    this.ui.item.setLevel(grade);
    // The grade stands in for Streng here, so the rarity follows the grade and not the piece's own
    // level.
    this.setQuality(grade);
    this.setName();
  }

  private addMuenu() {
    const { TipMenuList: menu } = TipWin;
    const { ForgeId = 0 } = Conf.ExlusiveItems[this.hero?.HeroNo ?? 0] ?? {};
    // The menu depends on a next level in the forge table: at Streng 9 it looks for 10, and a
    // missing Streng looks for 1. Without such a row a text takes the place of the buttons.
    const next = Conf.ExlusiveForge[ForgeId]?.[(this.bagItemInfo.Streng ?? 0) + 1];
    if (next) return this.showMenu([menu.menu_exclusive_active, menu.menu_exclusive_strengthen]);
    this.addScrollContent(new EleDesc(`|S=22&C=${ColorUtil.DARK_COMMON_GREEN}&T=${Lang.EXCLUSIVE_LIMIT_TIP5}|`));
  }

  private openDestroyView() {
    // Checked before closeSelf, so a refused reset leaves the tip open.
    if (this.isSealed) return Toast.popTip(Lang.XK_RESETEQUIP);
    this.closeSelf();
    Vopen(this.isRaisedInCrack ? 'SkyCrackExclusiveResetView' : 'ExclusiveEquipRebackView', this.bagItemInfo);
  }
}
