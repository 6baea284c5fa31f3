import { type Fits, frames, type Group, type Ui } from '../../engine';
import { BagModel } from '../../bag/BagModel';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { delayFrame } from '../../framework/event/marks';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { SoundId } from '../../framework/sound/SoundId';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { RoleModel } from '../../role/RoleModel';
import { feature } from '../../framework/event/features';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { firstShort } from '../../ui/cost/firstShort';
import { pressAndHold } from '../../ui/kit/pressAndHold';
import { Toast } from '../../ui/toast/Toast';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';
import { closedGate, gradeCost, isBreakGrade, levelsOfPress, maxRare, pricesOf } from './gradeRules';
import type { gradePaper } from './gradeSkin';
import { HeroDetailSkillItem } from './HeroDetailSkillItem';
import { type HeroSkill, skillsOf } from './skillRules';

/** So much of its sound is heard before the next level begins it anew. */
const MELODY = 400;
/** Two taps within that time: the player may not know that he can hold the button. */
const HINT = 2000;
const RESONANCE = 2;
const STAR_TAB = 1;

type Common = Ui<{ paper: { is: 'Paper'; parts: typeof gradePaper } }> & { effect: Group };

/** A page of the hero window from which the shown hero can rise. */
export abstract class HeroGradePane<S extends Fits<S> = any> extends BaseTabPane<S> {
  protected hero: HeroItemInfo | null = null;
  private showMsg = true;
  /** When the sound of a new level began last. */
  private rang = -Infinity;
  private upEffect: BaseUIEntity | null = null;
  private rareSkill: HeroDetailSkillItem | null = null;
  /** Its timer is that of the hint. */
  private readonly hinting = {};

  protected get common(): Common {
    return this.ui as unknown as Common;
  }

  /** Shows another hero. */
  abstract refreshView(): void;

  refreshInfoByHeroId(id: number): void {
    this.hero = HeroModel.ins().heroInfo[id] ?? this.hero;
    this.refreshView();
  }

  protected hearGrades(): void {
    const { gradeBtn, skillList } = this.common;
    const model = HeroModel.ins();
    pressAndHold(gradeBtn, () => this.sendMsgToServer(), () => this.mayHold);
    this.addTouchEvent(gradeBtn, this.showClickMsg);
    this.addTouchList(skillList, ({ item }) => this.onSkillTap(item));
    model.onEv('HERO_GRADE_CHANGE', this.onGradeChange, this);
    model.onEv('HERO_RESET_SUC', this.refreshView, this);
    this.refreshOn(this.refreshUpGradeNeed, ...RoleModel.ins().on('EVENT_ATTR_UPDATE'), ...BagModel.ins().on('BAG_INFO_CAHNGE'));
    this.refreshOn(this.gradeBtnRed, model.postHeroTab, model.setXuKongRed);
    this.observe(model.setSelectHeroId, this.refreshInfoByHeroId);
  }

  // The button

  /** Can the next level be paid? Where not, and for a break, `lead` opens the window that the player needs. */
  getUpGradeNeed(hero: HeroItemInfo, lead = false): boolean {
    const cost = gradeCost(hero.Grade);
    const short = firstShort(pricesOf(cost), lead);
    if (lead && !short && cost.stones) Vopen('HeroBreakGradePopView', hero);
    return !short && !cost.stones;
  }

  /** The same for the hero that is shown. */
  get canPay(): boolean {
    return !!this.hero && this.getUpGradeNeed(this.hero);
  }

  /** The window of a break comes first. */
  protected get mayPress(): boolean {
    return HeroModel.ins().isCanUpgrade;
  }

  private get mayHold(): boolean {
    return HeroModel.ins().isCanUpgrade && feature('GuideModel')?.stepConf?.sence !== 'HeroFrameView';
  }

  /** One press, or one beat of a held button. False when the hero does not rise now; the player sees why. */
  protected sendMsgToServer(): boolean {
    const { hero } = this;
    if (!hero || !this.mayPress) return false;
    const limit = maxRare(hero);
    if (hero.BackupGrade) Vopen('HeroRareView', RESONANCE);
    else if (hero.Grade >= limit.maxGrade && hero.Rare >= limit.maxRare) Toast.popTip(Lang.HERO_UP_MAX_GRADE);
    else if (!this.isRefused(hero)) {
      HeroCtrl.ins().sendHeroUpStageMsg(hero.Id, levelsOfPress(hero));
      return true;
    }
    return false;
  }

  /** Why the hero does not rise now; the player sees it. */
  private isRefused(hero: HeroItemInfo): boolean {
    const { Grade } = hero;
    if (Grade >= maxRare(hero).maxGrade) {
      Vopen('HeroFrameView', STAR_TAB, undefined, undefined, hero);
      return true;
    }
    if (!this.getUpGradeNeed(hero, true)) return true;
    if (isBreakGrade(Grade)) {
      Vopen('HeroBreakGradePopView', hero);
      return true;
    }
    const gate = closedGate(Grade);
    if (gate) Toast.popTip(StringUtils.format(Lang.HERO_UP_GRADE_LI, gate.amount, gate.grade));
    return !!gate;
  }

  /** Who taps twice may not know that he can hold the button. */
  private showClickMsg() {
    const { hero } = this;
    const model = HeroModel.ins();
    if (!hero || isBreakGrade(hero.Grade) || hero.Grade === maxRare(hero).maxGrade || !model.canUpGrade(hero.Grade)) return;
    if (!model.isCanUpgrade || !this.getUpGradeNeed(hero)) return;
    TimerMgr.ins().removeAll(this.hinting);
    if (this.showMsg) TimerMgr.ins().delayTimer(HINT, () => (this.showMsg = true), this.hinting);
    else Toast.popTip(Lang.HERO_UP_ALLWAY);
    this.showMsg = !this.showMsg;
  }

  // The answer

  /** The answer for another hero, who was shown before, changes nothing. */
  protected onGradeChange(id: number): void {
    if (id !== this.hero?.Id) return;
    this.hero = HeroModel.ins().heroInfo[id] ?? this.hero;
    this.heroRose(this.hero);
    this.refreshUpGradeNeed();
    this.playShengjiDG();
    this.refreshSkillView();
    if (isBreakGrade(this.hero.Grade - 1) || frames.now < this.rang + MELODY) return;
    this.rang = frames.now;
    SoundMgr.ins().stopEffect();
    SoundMgr.ins().playSoundById(SoundId.RISE);
  }

  /** What a page shows of his new level. */
  protected abstract heroRose(hero: HeroItemInfo): void;

  @delayFrame(1)
  private playShengjiDG(): void {
    const { effect } = this.common;
    if (!this.stage) return;
    if (!this.upEffect) {
      const onLoop = () => this.upEffect && (this.upEffect.visible = false);
      const rise = { dbName: 'yingxiongshengji', aniName: 'effect', loopTime: 1, onLoop };
      this.upEffect = createDB(rise, 400, 820, effect, 2.6, 2.6);
      return;
    }
    this.upEffect.stop();
    this.upEffect.play('effect', 1);
    this.upEffect.visible = true;
  }

  // What it shows

  /** The button says what a press does; where it does nothing, a line tells why. */
  protected showUpBtn(): void {
    const { hero } = this;
    if (!hero) return;
    const { gradeBtn, currencyGroup, desLab } = this.common;
    const { Grade, Rare, BackupGrade } = hero;
    const limit = maxRare(hero);
    const isFull = !BackupGrade && Grade >= limit.maxGrade;
    const isOver = isFull && Rare >= limit.maxRare;
    const levels = levelsOfPress(hero);
    const gate = closedGate(Grade);
    if (BackupGrade) gradeBtn.label = Lang.HEOR_GO_WANGZUO;
    else if (isFull) gradeBtn.label = isOver ? Lang.HEOR_MAX_GRADE : Lang.GO_UP_RARE;
    else if (isBreakGrade(Grade)) gradeBtn.label = Lang.HERO_BREAK_GRADE;
    else gradeBtn.label = levels > 1 ? StringUtils.format(Lang.HEOR_UP_FIVE_GRADE, levels) : Lang.HEOR_UP_GRADE;
    gradeBtn.greyed = isOver;
    // Nothing is left to do there: it is no larger than the others.
    Object.assign(gradeBtn, isOver ? { top: 370, width: 200, height: 64 } : { top: 364, width: 270, height: 76 });
    desLab.text = gate ? StringUtils.format(Lang.HERO_UP_GRADE_LI, gate.amount, gate.grade)
      : isFull ? (isOver ? Lang.HERO_UP_MAX_GRADE : Lang.HERO_UP_RARE) : '';
    currencyGroup.visible = !BackupGrade && !isFull && !gate;
  }

  /** The price is that of all levels that the button names. */
  protected refreshUpGradeNeed(): void {
    const { hero } = this;
    if (!hero) return;
    this.showUpBtn();
    this.common.currencyGroup.show(pricesOf(gradeCost(hero.Grade, hero.Grade + levelsOfPress(hero))));
  }

  protected gradeBtnRed(): void {
    if (!this.hero) return;
    const model = HeroModel.ins();
    const { Id, HeroNo } = this.hero;
    const seen = model.xuKongRed[HeroNo];
    this.common.gradeBtn.red = model.judgeXkHero(this.hero) ? !seen?.isclick && !seen?.isbing : model.getRedPoint(1, Id, 1);
  }

  protected refreshSkillView(): void {
    if (!this.hero) return;
    const { skillList, skillGroup } = this.common;
    const { Id: heroId, config } = this.hero;
    const skills = skillsOf(this.hero);
    skillList.rows.replaceAll(skills);
    const skillConfig = Conf.HeroSkillDes[config?.RareSkillGroup ?? 0];
    if (!skillConfig) this.dropRareSkill();
    else {
      if (!this.rareSkill) {
        this.rareSkill = skillGroup.add(new HeroDetailSkillItem());
        this.rareSkill.on('tap', () => this.onRareSkillTap(), this);
      }
      this.rareSkill.data = { heroId, redIndex: skills.length, skillConfig, type: 2 };
    }
  }

  protected onSkillTap({ skillConfig }: HeroSkill): void {
    const { Id, Grade: lv, Rare: rare } = this.hero!;
    const skillNo = skillConfig.SkillLv[0]?.SkillNo ?? 0;
    Vopen('CmnSkillTip', { type: 1, lv, rare, skillNo });
    HeroCtrl.ins().sendClickNewSkill(Id, skillNo);
  }

  private onRareSkillTap() {
    const skillNo = this.rareSkill!.data.skillConfig.SkillLv[0]?.SkillNo ?? 0;
    Vopen('CmnSkillTip', { type: 3, lv: this.hero!.Rare, skillNo });
  }

  private dropRareSkill() {
    this.rareSkill?.removeSelf();
    this.rareSkill = null;
  }

  override onRemoved(): void {
    super.onRemoved();
    this.upEffect?.release();
    this.upEffect = null;
    this.dropRareSkill();
    feature('GodEquipModel')?.clearReplceBarIndex?.();
  }
}
