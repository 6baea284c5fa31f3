/*
 * Shows the tasks, skills and spirit of the current hero and plays three moments: a finished task,
 * the waking as half immortal and the ascension. Model events lead to refView, which redraws from
 * the data, or to one of those animations. Each animation takes a lock through hold and keeps the
 * returned function as its token; if its end callback finds another token in this.unlock, it does
 * nothing. Finished tasks queue in effIds and are played singly, each reported to the server
 * first.
 */
import { Tween } from '../../engine';
import { createDB } from '../../framework/anim/createDB';
import { playOnce } from '../../framework/anim/playOnce';
import { Lang } from '../../framework/config/Lang';
import { delayFrame } from '../../framework/event/marks';
import { lockUntil } from '../../framework/util/lockUntil';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';
import { HeroRareModel } from '../rare/HeroRareModel';
import { HeroRareUpRareSuccessPopView } from '../rare/HeroRareUpRareSuccessPopView';
import { MagicCanonCtrl } from './canon/MagicCanonCtrl';
import { GodSkill, MagicCanonModel } from './canon/MagicCanonModel';
import { godSkills } from './godSkills';
import { ImmortalCtrl } from './ImmortalCtrl';
import { ImmortalHelper } from './ImmortalHelper';
import { ImmortalModel } from './ImmortalModel';
import { ImmorTalTaskViewSkin } from './ImmorTalTaskViewSkin';
import { HALF_IMMORTAL, TASKS } from './ranks';

/**
 * Milliseconds of one frame at 60 a second, about 16.7; 30 * FRAME is half a second.
 */
const FRAME = 1000 / 60;
/** No animation keeps the player waiting longer. */
const LATEST = 15_000;
const TASK_SEEN = 2;
/** Where the two skills stand. */
const SKILLS = [82, 350] as const;
/**
 * wake starts both skills here, unseen, before they slide apart to SKILLS.
 */
const MIDDLE = 212;
const RAISED = -76;

/** What a hero has to do before he ascends, and the moments on his way. */
export class ImmorTalTaskView extends BaseTabPane<typeof ImmorTalTaskViewSkin> {
  static override skin: object = ImmorTalTaskViewSkin;
  private hero!: HeroItemInfo;
  /** Tasks whose effect waits to be seen. */
  private effIds: number[] = [];
  /** The hero whose spirit has woken, until that was played. */
  private woken = 0;
  /**
   * Releases the lock that is held now; null when nothing plays. Callbacks also compare it to
   * learn whether their animation is still the current one.
   */
  private unlock: (() => void) | null = null;

  protected override partsReady(): void {
    super.partsReady();
    this.ui.lblTips.text = Lang.IMM_TASK_OPEN_TIPS;
  }

  /**
   * refView can start the waking itself when woken is still set from before. Then the end of wake
   * shows the figure, and no task effects are sought here.
   */
  override onAdded(): void {
    const heroes = HeroModel.ins(), model = ImmortalModel.ins(), canon = MagicCanonCtrl.ins();
    this.ui.comTopView.setTitScoure('img_biaoti_feisheng_ysz_png');
    this.hearTouches();
    this.observe(HeroRareModel.ins().postHeroRareChange, this.rareChanged);
    this.observe(model.postHeroUpImmortalBack, this.ascend);
    this.observe(heroes.postHasPlayEff, this.playTask);
    this.refreshOn(this.showScore, ...heroes.on('HERO_PROP_CHANGE'));
    const news = [...MagicCanonModel.ins().on('magicCanon'), ...heroes.on('HERO_PROP_CHANGE')];
    this.refreshOn(this.refView, model.postImmortalDataBack, model.postTakeTRewardBack, ...news);
    this.refreshOn(this.refView, canon.changeSkillCallBack, canon.actCallBack);
    model.onEv('ACT_HALF_GOD_CLOSE_POP', this.seekEffects, this);
    heroes.onEv('HERO_RANK_BACK', this.seekEffects, this);
    this.refView();
    if (this.woken) return;
    this.showFigure();
    this.seekEffects();
  }

  /**
   * Tweens with calls still to come are stopped, and with unlock at null late end callbacks
   * return. Tasks and skills may be caught half way, invisible or out of place, so they are put
   * back. woken is kept, so that a waking that was cut short can play again.
   */
  override onRemoved(): void {
    super.onRemoved();
    this.effIds = [];
    this.unlock = null;
    const { gpBreak, blackBack, figure, gpEff, grpLim } = this.ui;
    for (const group of [gpBreak, gpEff, grpLim]) group.clear();
    figure.forget();
    for (const part of [blackBack, gpBreak, figure]) Tween.stop(part);
    blackBack.visible = false;
    for (const task of this.tasks) task.comeBack();
    this.placeSkills();
  }

  /**
   * The old score is noted before the request goes out, as the hero's own may have changed by the
   * time of the reply.
   */
  private hearTouches() {
    const { btnUp, illBtn, illBtn0, leftBtn, rightBtn, skill, skill1 } = this.ui;
    this.addTouchEvent(btnUp, () => {
      HeroRareUpRareSuccessPopView.oldScore = this.hero.Score;
      ImmortalCtrl.ins().sendHeroUpImmortal(this.hero.Id);
    });
    for (const button of [illBtn, illBtn0]) this.addTouchEvent(button, () => Vopen('ImmorTalGodSkillActView', this.hero));
    for (const item of [skill, skill1]) this.addTouchEvent(item, () => Vopen('ImmorTalSkillPreviewWin', this.hero.HeroNo, this.hero.Rare));
    this.addTouchEvent(leftBtn, () => ImmortalModel.ins().postSwitchHero(1));
    this.addTouchEvent(rightBtn, () => ImmortalModel.ins().postSwitchHero(0));
  }

  private get tasks() {
    const { task1, task2, task3, task4 } = this.ui;
    return [task1, task2, task3, task4];
  }

  // What it shows

  private refView() {
    // The item at index i shows the task with id i + 1, whatever the order of the data; an item
    // without a task is hidden.
    const hero = HeroModel.ins().currentHeroInfo;
    if (!hero) return Vclose('HeroFrameView');
    this.hero = hero;
    const all = ImmortalModel.ins().tasksOf(hero.Id);
    this.tasks.forEach((item, i) => {
      const task = all.find(({ id }) => id === i + 1);
      item.visible = !!task;
      if (task) item.data = task;
    });
    this.showSkills();
    this.showScore();
    this.setSkill();
    this.showUp();
  }

  /**
   * Index 0 stands for the place HALF, 1 for FULL. A skill that the canon holds in that place wins
   * over the one from godSkills, and only then is the item on. Where neither gives a number it is
   * hidden.
   */
  private showSkills() {
    const { skill, skill1 } = this.ui, { magicSkillD = {} } = MagicCanonModel.ins().getDataByHeroId(this.hero.Id) ?? {};
    const all = godSkills(this.hero.HeroNo, this.hero.Rare);
    [skill, skill1].forEach((item, i) => {
      const place = i ? GodSkill.FULL : GodSkill.HALF, known = magicSkillD[place]?.skillNo ?? all[i]?.skillNo;
      item.visible = !!known;
      if (known) item.data = { skillNo: known, isOn: !!magicSkillD[place] };
    });
  }

  private showScore() {
    const hero = HeroModel.ins().currentHeroInfo;
    if (hero) this.ui.bmFight.initView((this.hero = hero));
  }

  /** Until his spirit has woken a hero has no skills as a god. */
  private setSkill() {
    // While the waking plays, a refresh returns early, or it would hide gpLim and clear the effect
    // that wake has put into grpLim. For the same reason wake comes last, after the clear. The
    // loop is made only while grpLim is empty, so refreshes do not pile up copies.
    const { gpSkill, gpLim, grpLim, imgRed, imgToGod, lblTips } = this.ui, { hero } = this, isLimited = hero.Rare < HALF_IMMORTAL;
    imgToGod.visible = hero.Rare <= HALF_IMMORTAL;
    const isWaking = !isLimited && this.woken === hero.Id;
    if (isWaking && this.unlock) return;
    gpSkill.visible = !isLimited;
    gpLim.visible = lblTips.visible = isLimited;
    imgRed.visible = isLimited && ImmortalHelper.checkIsOpenImm() && ImmortalHelper.checkCanUpHalfImm(hero);
    if (!isLimited) grpLim.clear();
    else if (!grpLim.count) createDB({ dbName: 'yuanshen_xunhuan', loopTime: 0 }, 0, 0, grpLim);
    if (isWaking) this.wake();
  }

  private showUp() {
    const { btnUp, gpEff } = this.ui, canUp = ImmortalHelper.checkCanUpImm(this.hero);
    btnUp.visible = btnUp.red = canUp;
    if (!canUp) gpEff.clear();
    else if (!gpEff.count) createDB({ dbName: 'feishenanniu', loopTime: 0 }, 0, 0, gpEff);
  }

  private showFigure() {
    if (this.hero) this.ui.figure.show(this.hero);
  }

  // His spirit wakes: he is half immortal

  private rareChanged() {
    // The rank alone does not start the waking: halfGodPopParam must be there too. woken is set
    // before refView, because setSkill decides by it.
    const hero = HeroModel.ins().currentHeroInfo;
    if (hero?.Rare !== HALF_IMMORTAL || !HeroRareModel.ins().halfGodPopParam) return;
    this.woken = hero.Id;
    this.refView();
  }

  /**
   * Both groups are visible at first, the skills with alpha 0. The cue "in" runs reveal, which
   * hides gpLim and moves the skills to their places in 15 frames, 250 ms.
   */
  private wake() {
    const { gpLim, grpLim, gpSkill, illBtn0, skill, skill1 } = this.ui;
    const unlock = this.hold();
    gpLim.visible = gpSkill.visible = true;
    illBtn0.visible = false;
    for (const item of [skill, skill1]) Object.assign(item, { alpha: 0, x: MIDDLE });
    const reveal = () => {
      gpLim.visible = false;
      illBtn0.visible = true;
      [skill, skill1].forEach((item, i) => Tween.of(item).to({ x: SKILLS[i]!, alpha: 1 }, 15 * FRAME, 'sineOut'));
    };
    playOnce(grpLim, {
      dbName: 'yuanshen_jihuo', endsByTouch: true, cue: (name) => name === 'in' && reveal(),
      // If the animation ends before its cue came, gpLim is still visible and reveal is made up
      // for. The pop-up parameters are set to null before the window opens, so that one rise is
      // announced once.
      done: () => {
        if (this.unlock !== unlock) return;
        if (gpLim.visible) reveal();
        this.woken = 0;
        this.endLock(unlock);
        this.showFigure();
        const shown = HeroRareModel.ins().halfGodPopParam;
        HeroRareModel.ins().halfGodPopParam = null;
        if (shown) Vopen('ImmHalfGodUpRareSucView', ...shown);
      },
    });
  }

  private placeSkills() {
    const { skill, skill1, illBtn0 } = this.ui;
    [skill, skill1].forEach((item, i) => {
      Tween.stop(item);
      Object.assign(item, { x: SKILLS[i], alpha: 1 });
    });
    illBtn0.visible = true;
  }

  /** No touch disturbs what plays now; what played before has ended with it. */
  private hold(): () => void {
    // The old lock is released before the new one is stored; from then on callbacks of the earlier
    // animation hold a stale token.
    this.unlock?.();
    return (this.unlock = lockUntil(this, LATEST));
  }

  private endLock(unlock: () => void) {
    unlock();
    this.unlock = null;
  }

  // He ascends

  private ascend(id: number) {
    // The tasks light up together, but only the end of the one at index TASKS - 1 leads on, so
    // gather runs once.
    if (id !== this.hero.Id) return;
    const { blackBack } = this.ui, unlock = this.hold();
    blackBack.visible = true;
    Tween.of(blackBack).set({ alpha: 0 }).to({ alpha: 0.7 }, 30 * FRAME);
    this.tasks.forEach((task, i) => task.playActive(() => i === TASKS - 1 && this.unlock === unlock && this.gather(id, unlock)));
  }

  /**
   * The tasks fly to the origin of gpEff. After 12 frames, 200 ms, the animation starts in the
   * hidden gpBreak, which appears 6 frames later. Its cue "in2" brings the tasks back, and its end
   * calls ascended.
   */
  private gather(id: number, unlock: () => void) {
    const { gpEff, gpBreak } = this.ui, at = gpEff.toStage(0, 0);
    for (const task of this.tasks) task.gather(at);
    gpBreak.visible = false;
    Tween.of(gpBreak).wait(12 * FRAME).call(() => {
      playOnce(gpBreak, {
        dbName: 'feisheng', aniName: 'effect', x: -6, y: -60, endsByTouch: true, cue: (name) => name === 'in2' && this.comeBack(),
        done: () => this.ascended(id, unlock),
      });
    }).wait(6 * FRAME).call(() => (gpBreak.visible = true));
  }

  /**
   * The tasks stay away for 24 frames, 400 ms, then fade in over about 267 ms; the figure changes
   * as they begin to appear.
   */
  private comeBack() {
    for (const task of this.tasks) task.comeBack(24 * FRAME, 16 * FRAME);
    Tween.of(this.ui.figure).wait(24 * FRAME).call(() => this.showFigure());
  }

  /**
   * Sets the final look by itself, since the cue and the tweens may not have come so far when the
   * animation ends.
   */
  private ascended(id: number, unlock: () => void) {
    if (this.unlock !== unlock) return;
    this.ui.gpBreak.visible = true;
    this.ui.blackBack.visible = false;
    for (const task of this.tasks) task.comeBack();
    this.refView();
    this.showFigure();
    Vopen('ImmorShowUpRareView', id);
    ImmortalModel.ins().postRefreshRed();
    this.endLock(unlock);
  }

  // Tasks that are done are seen one after the other

  @delayFrame(3)
  private seekEffects(): void {
    // Tasks in playEffPos are left out. With 1, 2 and 3 done and 1 in playEffPos, effIds becomes 2
    // and 3; 2 is reported now, and 3 waits until playTask has finished.
    const { heroRank, playEffPos } = HeroModel.ins(), { hero } = this;
    if (!this.stage || this.unlock || !hero || hero.Rare < HALF_IMMORTAL || heroRank?.Id !== hero.Id) return;
    const done = ImmortalModel.ins().tasksOf(hero.Id).filter(ImmortalHelper.isTaskDone);
    this.effIds = done.map(({ id }) => id).filter((id) => !playEffPos.includes(id));
    this.reportNext();
  }

  private reportNext() {
    const next = this.effIds.shift();
    if (next) HeroCtrl.ins().sendClickGod(this.hero.Id, TASK_SEEN, next);
  }

  /** The server may not have noted it: then nothing is played. */
  private playTask(task?: number) {
    // Task ids count from 1, so id 2 plays on tasks[1]. show runs at the cue and again at the end,
    // where ImmortalFigure skips a stage that it already shows. The lock is released before the
    // next task is reported, because playTask refuses to start while one is held.
    if (!task || this.unlock) return;
    const { gpBreak } = this.ui, unlock = this.hold();
    const show = () => {
      this.showFigure();
      this.showUp();
    };
    this.tasks[task - 1]?.playFinished();
    Tween.of(gpBreak).wait(6 * FRAME).call(() => {
      playOnce(gpBreak, {
        dbName: 'xianjietupo', y: RAISED, endsByTouch: true, cue: (name) => name === 'in' && show(),
        done: () => {
          if (this.unlock !== unlock) return;
          show();
          this.endLock(unlock);
          this.reportNext();
        },
      });
    });
  }
}
