/*
 * Lists the player's heroes by favour, above them the bonuses of the common grade and those the
 * next active one will bring. Changes in the model lead to refresh, which fills everything at once
 * if the window is visible and otherwise only notes that it is out of date. broughtBack then makes
 * up for the missed refresh. Closing also clears the hero list that the single hero's window works
 * with.
 */
import type { RowTap } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { call } from '../../../framework/event/features';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { EuiUtils } from '../../../framework/util/EuiUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { Func } from '../../../gate/Func';
import { AttrUtil, type AttrRow } from '../../../records/AttrUtil';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { HeroIllustrationStoryHelper } from '../../HeroIllustrationStoryHelper';
import { HeroModel } from '../../HeroModel';
import { FAVOUR_RULES, FavorHelper } from './FavorHelper';
import { FavorHeroMainWin } from './FavorHeroMainWin';
import { FavorModel } from './FavorModel';
import { below, BONUS, FavorViewSkin, LAST_BONUS } from './FavorViewSkin';

/** All heroes with what they feel for the player, and what that brings. */
export class FavorView extends BaseWin<typeof FavorViewSkin> {
  static override skin: object = FavorViewSkin;
  static override readonly funcId = Func.FAVOUR;
  override titNameSource = 'img_biaoti_hgd_ysz_png';
  /** Has something changed since it was filled? */
  private isOld = false;

  override initUI(): void {
    super.initUI();
    this.state = CommonUtils.getIsCn() ? 'cn' : 'en';
    this.setBtnHelp(FAVOUR_RULES);
    const { list, scroll, comHeart } = this.ui;
    // The row's index is looked up in getHeroAry, which is sorted anew at each read, so the list
    // must be filled from the same getter.
    this.addTouchList(list, ({ index }: RowTap<HeroItemInfo>) => FavorHeroMainWin.showView(index, FavorModel.ins().getHeroAry, 0));
    this.addTouchEvent(comHeart, () => Vopen('FavorTipsView'));
    // Opening switches the zoom of the items on; the first scroll ends it.
    this.addEUIEvent(scroll, 'scroll', () => (HeroModel.ins().isPlayItemZoom = false));
  }

  override open(): void {
    super.open();
    call('HeroIllustrationCtrl.heroManualInfo');
    HeroModel.ins().isPlayItemZoom = true;
    this.refreshOn(this.refresh, FavorModel.ins().postUpdateHero);
  }

  override broughtBack(): void {
    if (this.isOld) this.refresh();
  }

  override close(): void {
    super.close();
    // FavorHeroView.refresh reads both values, so they are reset together: an old index must not
    // point into a later list.
    HeroIllustrationStoryHelper.tempAllHeros = [];
    HeroIllustrationStoryHelper.tempSelectedIdx = 0;
  }

  /** Behind the window of a hero nothing has to move. */
  private refresh() {
    // A refresh that is skipped leaves the mark set; one that runs clears it.
    this.isOld = !this.visible;
    if (this.isOld) return;
    this.showBonuses();
    this.ui.comHeart.refreshGrade();
    EuiUtils.setListDelay(this.ui.list, FavorModel.ins().getHeroAry);
  }

  private showBonuses() {
    const { paperBonus, paper, listNow, labNone, listAct, labAct, imgAct } = this.ui;
    const level = RoleModel.ins().getAttrValue(RoleAttr.FeelGrade), next = FavorHelper.getGradeAct(level);
    // The upper list holds the plain bonuses of the present grade, the lower one only the
    // percentages of the next active grade.
    listNow.rows.replaceAll(bonusesOf(level).filter(({ isPrecent }) => !isPrecent));
    labNone.visible = !listNow.rows.length;
    listAct.rows.replaceAll(bonusesOf(next).filter(({ isPrecent }) => isPrecent));
    labAct.text = StringUtils.format(Lang.HERO_FAVOR_ACTIVE, next);
    // With no further grade next is 0 or missing: the lower part vanishes and the paper shrinks to
    // LAST_BONUS.
    listAct.visible = labAct.visible = imgAct.visible = !!next;
    paperBonus.height = next ? BONUS : LAST_BONUS;
    // The hero list begins below the bonus paper and has to move whenever its height changes.
    paper.top = below(paperBonus.height);
  }
}

/**
 * Copies each row before adding the sign, so 50 becomes "+50" and the rows from AttrUtil stay as
 * they were. An unknown grade gives no rows.
 */
function bonusesOf(level: number): AttrRow[] {
  const attrs = Conf.HeroFeelAttr[Conf.FeelRoleGrade[level]?.AttrNo ?? 0] ?? {};
  return AttrUtil.getAttrArr(attrs).map((row) => ({ ...row, attrValue: `+${row.attrValue}` }));
}
