import type { hero } from '../../../build/types/messages';
import type { Fits, Parts, Ui } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { MoneyType } from '../../role/MoneyType';
import { RoleModel } from '../../role/RoleModel';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { PropItemInfo } from '../../records/PropItemInfo';
import type { AttrStep } from '../attr/HeroAttributeItem';
import { HeroCtrl } from '../HeroCtrl';
import { BREAK_STONE, HeroModel } from '../HeroModel';
import { WarForceFormulaUtils } from '../WarForceFormulaUtils';
import type { popAttrs, popFoot, popHead } from './gradePopSkin';
import { cashHeld, type GradeCost, heroExpHeld, stonesHeld } from './gradeRules';
import { showCost } from './HeroGradePane';

type Common = Ui<{ frame: { is: 'Group'; parts: typeof popHead & typeof popFoot & { attList: typeof popAttrs } } }>;

/** Asks before a hero rises, and shows what that costs and brings. */
export abstract class HeroGradePop<S extends Fits<S> = Parts> extends BaseWin<S> {
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  protected heroInfo!: HeroItemInfo;

  protected get common(): Common {
    return this.ui as unknown as Common;
  }

  override initUI(): void {
    super.initUI();
    const { imgGold, imgHeroExp, heroMaterialImg, okBtn, noBtn } = this.common;
    CommonUtils.addTips(imgGold, 1, 'cash', this);
    CommonUtils.addTips(imgHeroExp, 1, 'heroexp', this);
    CommonUtils.addTips(heroMaterialImg, 3, BREAK_STONE, this);
    heroMaterialImg.source = PropItemInfo.getSmallIconUrl(BREAK_STONE);
    imgGold.source = RoleModel.ins().getRoleImgByAttr(MoneyType.Cash) ?? null;
    this.addTouchEvent(okBtn, this.onOkBtnHandler);
    this.addTouchEvent(noBtn, this.closeSelf);
  }

  protected abstract onOkBtnHandler(): void;

  /** `nextGrade` is the level to ask for, see the request. */
  protected ask(info: HeroItemInfo, nextGrade: number): void {
    const { hero: head, attList } = this.common;
    this.heroInfo = info;
    head.data = info;
    head.redVisible = false;
    attList.rows.replaceAll([]);
    this.observe(HeroModel.ins().postHeroNextGradeScore, this.onGetNextScore);
    HeroCtrl.ins().heroGetNextGradeScore(info.Id, nextGrade);
  }

  protected showCosts({ cash, heroExp, stones }: GradeCost): void {
    const { goldLab, heroMetLab, sparlab, meteralGroup } = this.common;
    showCost(goldLab, cashHeld(), cash, Lang.COMMON_MONEY_TIP_1);
    showCost(heroMetLab, heroExpHeld(), heroExp, Lang.COMMON_MONEY_TIP_1);
    showCost(sparlab, stonesHeld(), stones, Lang.COMMON_MONEY_TIP_1);
    DisplayUtils.setVisibleAndLayout(meteralGroup, stones > 0);
  }

  /** What he will be: his power, and the attributes that change. */
  private onGetNextScore({ score, attr }: hero.S2c_hero_nextgrade_score) {
    if (!attr) return;
    const { heroInfo: info } = this;
    const steps: AttrStep[] = [
      { key: 'Score', cvalue: WarForceFormulaUtils.heroFightCount1(info), nvalue: score },
      ...attr
        .filter(({ key, value }) => value !== info.attr[key])
        .map(({ key, value }) => ({ key, cvalue: info.attr[key] ?? 0, nvalue: value })),
    ];
    steps.at(-1)!.isShow = true;
    this.common.attList.rows.replaceAll(steps);
  }
}
