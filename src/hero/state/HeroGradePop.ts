/*
 * Forms the shared base of windows that ask before a hero rises. A subclass calls ask, which
 * stores the hero, empties the attribute list and sends a request; the reply later fills the list
 * with old and new values. The price goes through showCosts, and what confirming does is left to
 * the subclass.
 */
import type { hero } from '../../../build/types/messages';
import type { Fits, Parts, Ui } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import type { AttrStep } from '../attr/HeroAttributeItem';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';
import { WarForceFormulaUtils } from '../WarForceFormulaUtils';
import type { popAttrs, popFoot, popHead } from './gradePopSkin';
import { type GradeCost, pricesOf } from './gradeRules';

/**
 * Names the parts that a subclass skin has to bring along, as the cast in common checks nothing.
 * The frame's own name is free: HeroBreakGradePopView calls it groupBg.
 */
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
    const { okBtn, noBtn } = this.common;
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
    // Listens before the request goes out, so that the reply finds a listener.
    this.observe(HeroModel.ins().postHeroNextGradeScore, this.onGetNextScore);
    HeroCtrl.ins().heroGetNextGradeScore(info.Id, nextGrade);
  }

  protected showCosts(cost: GradeCost): void {
    this.common.currencyGroup.show(pricesOf(cost));
  }

  /** What he will be: his power, and the attributes that change. */
  private onGetNextScore({ score, attr }: hero.S2c_hero_nextgrade_score) {
    // Without attributes the list stays empty, as ask left it.
    if (!attr) return;
    const { heroInfo: info } = this;
    // Score comes first. An attribute at 80 now and 100 in the reply gives a step from 80 to 100;
    // equal values drop out, and one he lacks starts from 0.
    const steps: AttrStep[] = [
      { key: 'Score', cvalue: WarForceFormulaUtils.heroFightCount1(info), nvalue: score },
      ...attr
        .filter(({ key, value }) => value !== info.attr[key])
        .map(({ key, value }) => ({ key, cvalue: info.attr[key] ?? 0, nvalue: value })),
    ];
    // The Score step guarantees a last entry even when no attribute changes.
    steps.at(-1)!.isShow = true;
    this.common.attList.rows.replaceAll(steps);
  }
}
