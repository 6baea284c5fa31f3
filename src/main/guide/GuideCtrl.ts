import type { guideline } from '../../../build/types/messages';
import { storage } from '../../engine';
import { BaseController } from '../../framework/event/BaseController';
import { call, feature } from '../../framework/event/features';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DateUtils } from '../../framework/util/DateUtils';
import { Log } from '../../framework/util/Log';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { EasyLoading } from '../../framework/view/EasyLoading';
import type { ViewClass } from '../../framework/view/View';
import { viewHooks } from '../../framework/view/viewHooks';
import { viewCode } from '../../framework/view/ViewCode';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import type { WindowName } from '../../framework/view/windows';
import { MainScene } from '../../login/scene/MainScene';
import { SceneMgr } from '../../login/scene/SceneMgr';
import { PHPReportAPI } from '../../login/web/PHPReportAPI';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { finishKinds } from './finishKinds';
import { GuideConfigsHelp } from './GuideConfigsHelp';
import { GuideModel } from './GuideModel';
import { Hint, Jump, specialGuideStepIds } from './guideSteps';

const CAMPAIGN = 1;
const CAMPAIGN_FIGHT = 'CharpterFightView';
/** A task of the first days that the player has taken up. */
const TAKEN_UP = 3;
/** Steps of the way to become stronger: to the hook, to the heroes, and past a new level. */
const Stronger = { HOOK: 20135, HEROES: 20139, LEVEL_UP: 20158 } as const;
/** A full rage has a lesson, for two heroes. */
const Rage = { FIRST: 20007, SECOND: 20027 } as const;
const CALLED_BY = { DEFEAT: 7, RAGE: 8 } as const;
/** Its own windows change nothing for it. */
const OWN = ['GuideView', 'GuideView1', 'GuideFightDialogView'] as const;

const level = (): number => feature('BattleModel')?.currLevelId ?? 0;
const account = () => RoleModel.ins().getAttrValue<string>(RoleAttr.Urs);

/** Leads new players by the hand: hears from the server what they have to learn, and tells it what they have learnt. */
export class GuideCtrl extends BaseController<GuideModel> {
  guideData: guideline.S2c_trigger | undefined;
  isPushJumpGuide = false;
  loginParseList: number[] = [];
  private _loginParseListStr = '';

  constructor() {
    super(GuideModel.ins());
    this.listen(515, this.guidelineTrigger);
    this.listen(2664, this.onJumpGuideNotice);
    Vmgr.on('open', this.viewOpened, this);
    Vmgr.on('close', this.viewClosed, this);
    viewHooks.touched = () => {
      if (this.model.getTime) this.model.updGoCampLastTime();
    };
  }

  override destroy(): void {
    super.destroy();
    Vmgr.off('open', this.viewOpened, this);
    Vmgr.off('close', this.viewClosed, this);
  }

  // What changes around it

  guidelineTrigger(data: guideline.S2c_trigger): void {
    this.guideData = data;
    this.model.guidelineTriggerBack(data);
    this.startGuide();
  }

  startGuide(): void {
    if (this.guideData && SceneMgr.getCurrentScene() === MainScene) this.model.startGuide();
  }

  private viewOpened({ data }: { data?: unknown }) {
    const shown = Vmgr.getView('GuideView1')?.currStepId;
    if (shown && specialGuideStepIds.includes(shown)) Vclose('GuideView1');
    this.viewsChanged(data);
  }

  private viewClosed({ data }: { data?: unknown }) {
    if ((data as ViewClass).name === CAMPAIGN_FIGHT) this.battleEnd();
    this.viewsChanged(data);
  }

  private viewsChanged(view: unknown) {
    if ((OWN as readonly string[]).includes((view as ViewClass | undefined)?.name ?? '')) return;
    this.model.updGoCampLastTime();
    if (this.isGuiding && !this.model.reconnecting) this.model.checkAndShow();
  }

  // Lessons

  /** Does a lesson run? */
  get isGuiding(): boolean {
    return !!this.model.currentId;
  }

  /** Reports a lesson, or a hint, once. */
  guidelineFinish(group = this.model.currentId, forced = true): void {
    if (!group) return;
    const { model } = this, waiting = forced ? model.list : model.unForceList, at = waiting.indexOf(group);
    if (at >= 0) waiting.splice(at, 1);
    if (model.finishList.includes(group)) return;
    model.finishList.push(group);
    if (!forced) model.dispatch('UFLISTEVENT');
    this.send(516, { id: group });
  }

  overGuideAndNext(group: number): void {
    this.guidelineFinish(group);
    this.model.finish();
  }

  /** The running lesson waits no more, and is not reported yet. */
  finishDelay(): void {
    const { model } = this;
    model.list = model.list.filter((group) => group !== model.currentId);
  }

  /** The player has done what the step shows. */
  next(): void {
    const { model } = this, { track } = model.stepConf ?? {};
    model.clearWay();
    EasyLoading.ins().showGuideG();
    if (track && !model.tarckList.includes(track)) {
      model.tarckList.push(track);
      PHPReportAPI.ins().track(track);
    }
    model.currentIndex = (model.currentIndex ?? -1) + 1;
    if (model.stepConfId === Jump.GUIDESEND) {
      this.guidelineFinish();
      model.currentIndex++;
    }
    if (model.stepConfId) return model.nextShow();
    if (model.groupConf?.BattleEnd) {
      model.battleEndId = model.currentId;
      this.finishDelay();
    } else this.guidelineFinish();
    model.finish();
  }

  /** The battle has ended that a lesson began. */
  battleEnd(): void {
    const { battleEndId, currentId } = this.model;
    if (battleEndId && battleEndId === currentId) this.guidelineFinish(battleEndId);
    this.model.battleEndId = undefined;
  }

  setGuide(group?: number): void {
    if (!group) return console.error(Log.LangLog[1073]);
    const { model } = this;
    if (!model.list.includes(group)) model.list.push(group);
    model.clearWay();
    Object.assign(model, { currentId: group, currentIndex: 0 });
    model.checkAndShow();
  }

  // Steps that are called for

  isCanTrigger(view: string, step: number, force = false): boolean {
    const { model } = this, { currentId, currentIndex, stepConf } = model;
    if (!model.debugGuide || !currentId || currentIndex === undefined || !(model.cantr || force)) return false;
    if (step !== model.stepConfId) return false;
    if (!stepConf) {
      console.error(Log.LangLog[step ? 1071 : 1072], step ?? '');
      return false;
    }
    const { openView, special, sence } = stepConf;
    if (openView && !special && !Vmgr.getView(openView as WindowName)) return false;
    return !sence || sence === view;
  }

  trigger(view: string, step: number, force = false, always = false): boolean {
    if (!always && !this.isCanTrigger(view, step, force)) return false;
    this.model.cantr = false;
    this.model.show();
    return true;
  }

  ignoreFinish(view: string, step: number, force = false): void {
    if (!this.isCanTrigger(view, step, force)) return;
    this.guidelineFinish();
    this.model.finish();
  }

  /** The player has done that step by himself. */
  ignoreFinishIndex(view: string, step: number, force = false): void {
    const { model } = this, Group = model.groupConf?.Group ?? [], place = Group.indexOf(step);
    if (!this.isCanTrigger(view, step, force) || place + 1 >= Group.length || model.currentIndex! > place) return;
    this.next();
    this.passIndex();
  }

  passIndex(): void {
    const { model } = this, { stepConf, stepConfId } = model;
    if (stepConfId && stepConf?.pass !== 1) {
      if (stepConfId !== Jump.CLOSEGUIDEID && stepConfId !== Jump.GUIDESEND && !stepConf?.special) return;
      this.next();
      this.passIndex();
    } else {
      model.cantr = false;
      model.checkAndShow();
    }
  }

  ignoreCurViewStep(view: string): void {
    const { stepConfId } = this.model;
    if (stepConfId && this.isCanTrigger(view, stepConfId, true)) this.next();
  }

  /** A hero's rage is full: the battle waits while the player learns what that is good for. */
  triggerHeroRageGuide(hero: number, view: string, found: (step: number) => void): void {
    const { rageHero, rageHero1 } = GuideConfigsHelp.commonCnf;
    const isFor = (who: number, step: number) => hero === who && this.isCanTrigger(view, step);
    const step = isFor(rageHero, Rage.FIRST) ? Rage.FIRST : isFor(rageHero1, Rage.SECOND) ? Rage.SECOND : 0;
    if (!step) return;
    found(step);
    this.trigger(view, step, false, true);
  }

  // What others must know

  /** While it leads, battles of the campaign are not left before a certain level. */
  checkExitBattleBtnVisible(): boolean {
    const { currentId, battleEndId } = this.model;
    return !(currentId || battleEndId) || level() > GuideConfigsHelp.commonCnf.hidePause;
  }

  isAirShipViewGuide(): boolean {
    return this.isGuiding && this.model.stepConf?.sence === 'AirShipView';
  }

  setUIVisible(on: boolean): void {
    const icons = Vmgr.getView('MainUIView');
    Vmgr.getView('MainBottomNavBar')?.setVisible(on);
    const top = Vmgr.getView('BattleView')?.ui.grpReward;
    if (top) top.visible = on;
    if (on) icons?.setGroupVisable1(icons.type);
    else if (icons) icons.ui.uiIcons.visible = false;
  }

  // Is its purpose met?

  /** Reports a lesson, or a hint, that the player needs no more. */
  checkUnforceEnd(group: number, forced = true): boolean {
    const { Finish } = GuideConfigsHelp.getGroupCnf(group) ?? {};
    if (!Finish) return !forced;
    if (!Object.entries(Finish).every(([kind, value]) => finishKinds[kind]?.(value) ?? true)) return false;
    Log.warn(Log.LangLog[1076], group, Finish);
    this.guidelineFinish(group, forced);
    return true;
  }

  /** Tells whether a task of the first days is taken up. */
  private askTask(task: number, answer: (isTakenUp: boolean) => void) {
    this.send(743, { taskNo: [task] }, ({ task_list }) => answer(task_list?.[0]?.status === TAKEN_UP), () => answer(false));
  }

  checkTask(task: number, group: number): void {
    this.askTask(task, (isTakenUp) => {
      if (isTakenUp) this.model.nextShow();
      else this.overGuideAndNext(group);
    });
  }

  checkTasklogin(task: number, group: number, depth: number): void {
    this.askTask(task, (isTakenUp) => {
      if (isTakenUp) return this.model.finish();
      this.guidelineFinish(group);
      this.loginParseConf(depth);
    });
  }

  // Who comes back

  /** Goes through what waits: ends what the player needs no more, and begins the first lesson that he does. */
  loginParseConf(depth?: number): void {
    const { model } = this;
    for (const view of OWN) Vclose(view);
    if (depth === undefined) {
      this.loginParseList = [...model.list];
      this._loginParseListStr = this.loginParseList.join(',');
    }
    const { loginParseList: list } = this, left = depth ?? list.length;
    if (!list.length) return;
    const group = Math.min(...list);
    list.splice(list.indexOf(group), 1);
    if (left < 0) {
      const text = `loginParseConf -- max stack size >>${list.join(',')}，${Log.LangLog[1294]}${this._loginParseListStr}`;
      console.error(text);
      return PHPReportAPI.ins().error(text);
    }
    model.clearWay();
    Object.assign(model, { currentId: group, currentIndex: 0 });
    const { RcIgnore, CheckMain, Params, TaskNo } = model.groupConf ?? {};
    if (this.checkUnforceEnd(group)) return this.loginParseConf(left - 1);
    if (CheckMain && !RcIgnore) return;
    if (RcIgnore || (Params?.funcNo && !ActivateUtils.checkIsOpen(Params.funcNo, false))) {
      this.guidelineFinish(group);
      this.loginParseConf(left - 1);
    } else if (TaskNo) this.checkTasklogin(TaskNo, group, left - 1);
    else model.parseConf();
  }

  // Hints

  ufinishUForce(group: number): boolean {
    return this.model.unForceList.includes(group);
  }

  checkUnForce(group: number): boolean {
    return this.model.debugGuide && this.ufinishUForce(group) && !Vmgr.getView('GuideView') && !Vmgr.getView('GuideView1');
  }

  /** Shows a hint, once for each key. */
  showGuide(group: number, key = `GuideId${group}`, extra = false, once = true): void {
    if (once) {
      if (CommonUtils.getCheckBState(key)) return;
      CommonUtils.saveCheckBState(key, true);
    }
    this.hint(group, extra);
  }

  showUnForceGuide(group: number, extra = true, keep = false, force = false): void {
    if (!force && !this.checkUnForce(group)) return;
    this.hint(group, extra, keep);
    if (!keep) this.guidelineFinish(group, false);
  }

  /** Shows a hint once a day, which begins at that hour. */
  showDailyGuide(group: number, hour = 0): void {
    const now = GameSceneModel.ins().serverTime, isEarly = DateUtils.parseTime2Date(now).h < hour;
    const { year, month, day } = DateUtils.parseTime2Date(isEarly ? DateUtils.daysFrom(now, -1) : now);
    this.showGuide(group, `GuideDaily${group}_${year}.${month}.${day}`);
  }

  /** A hint never keeps the player from going on: nothing covers the screen while its code comes. */
  private hint(group: number, extra: boolean, keep = false) {
    const step = this.model.unForceGuide(group, this.dealUnf(group, 0));
    if (!step) return;
    const show = () => void Vmgr.showBasic('GuideView1', step, extra, keep);
    if (viewCode.find('GuideView1')) show();
    else viewCode.load('GuideView1').then(show, () => {});
  }

  /** The player has followed the hint. */
  unForceNext(report = false): void {
    const { model } = this, { currentUId: group, currentUIndex = 0 } = model;
    const step = group && model.unForceGuide(group, this.dealUnf(group, currentUIndex + 1));
    const view = Vmgr.getView('GuideView1');
    if (step) {
      if (view) view.delayView = undefined;
      Vmgr.showBasic('GuideView1', step, report);
      return;
    }
    Vclose('GuideView1');
    model.currentUId = undefined;
    if (group && report) this.guidelineFinish(group, false);
  }

  /** Leaves out the steps of a hint that would lead nowhere now. */
  dealUnf(group: number, index: number): number {
    const { model } = this, steps = GuideConfigsHelp.getGroupCnf(group)?.Group ?? [];
    let at = index;
    if (group === Hint.STRONGER) {
      if (steps[at] === Stronger.HOOK && !feature('BattleModel')?.getOverMinTime) at = steps.indexOf(Stronger.HEROES);
      if (steps[at] === Stronger.LEVEL_UP && !Vmgr.getView('ActivateLevelUpPopView')) at++;
    }
    return (model.currentUIndex = at);
  }

  /** Does something call for the hint? */
  uFNeedGuide(group: number): boolean {
    const { Trigger, Params } = GuideConfigsHelp.getGroupCnf(group) ?? {};
    if (Trigger === CALLED_BY.DEFEAT) return (feature('BattleModel')?.levelId ?? 0) < (Params?.passId ?? 0);
    return Trigger === CALLED_BY.RAGE && this.checkRageTip();
  }

  checkRageTip(): boolean {
    const isOn = !!call('FightCtrl.getFightViewByType', CAMPAIGN);
    return isOn && GuideConfigsHelp.commonCnf.showRageTip.includes(level());
  }

  battleEndUpgradeGuide(): void {
    if (this.uFNeedGuide(Hint.STRONGER)) this.showUnForceGuide(Hint.STRONGER, true, false, true);
  }

  /** The hint of that list in the settings which the player still needs; 0 for none. */
  checkCommonConf2Guide(key: string, besideLessons = false): number {
    const among = (GuideConfigsHelp.commonCnf as unknown as Record<string, readonly number[]>)[key] ?? [];
    const group = this.model.unForceList.find((one) => among.includes(one));
    if (!group || this.checkUnforceEnd(group, false)) return 0;
    return besideLessons && Vmgr.getView('GuideView')?.visible ? 0 : group;
  }

  checkGodeVideoShow(): void {
    const seen = Number(storage.read(`${account()}gv`)) || 0;
    if (storage.read(`${account()}guigv`) || seen >= GuideConfigsHelp.commonCnf.queenVideo) return;
    this.showGuide(Hint.GODDESS, `${account()}guigv`);
  }

  // All at once

  /** The server offers to leave out all lessons. */
  onJumpGuideNotice(): void {
    this.isPushJumpGuide = true;
    if (Vmgr.getView('AirShipView')) this.popupGuideJumpWin();
  }

  popupGuideJumpWin(): void {
    if (!this.isPushJumpGuide) return;
    Vclose('ActFirstPayMainView');
    Vopen('GuideDialogJumpView');
  }
}
