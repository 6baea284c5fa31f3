import type { guideline } from '../../../build/types/messages';
import type { GuideGroupData, GuideStepData } from '../../../build/types/tables';
import type { HeroGradePane } from '../../hero/state/HeroGradePane';
import { frames } from '../../engine';
import { BaseModel } from '../../framework/event/BaseModel';
import { call, feature } from '../../framework/event/features';
import { delayFrame } from '../../framework/event/marks';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { AppVars } from '../../framework/util/AppVars';
import { Log } from '../../framework/util/Log';
import { SECOND } from '../../framework/util/milliseconds';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { EasyLoading } from '../../framework/view/EasyLoading';
import { layers } from '../../framework/view/layers';
import { StageUtils } from '../../framework/view/StageUtils';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import type { WindowName } from '../../framework/view/windows';
import { PHPReportAPI } from '../../login/web/PHPReportAPI';
import { GuideConfigsHelp } from './GuideConfigsHelp';
import { GuideCtrl } from './GuideCtrl';
import { BAR, Hint, isJump, Jump, limitShopGuideGroup, nextBattle1, TO_CITY, TO_GUARDIAN, TO_RISE, TOUCHCAMP } from './guideSteps';

declare module '../../framework/util/AppVars' {
  interface LaunchData {
    /** Lessons that are left out, a bit for each. */
    skipGuideSwitch?: number;
  }
}

const HOST = 1;
const BATTLE = 2;
const CAMPAIGN = 1;
const DOUBLE = 2;
/** They end by themselves when the battle is what they teach. */
const AUTO_FIGHT = 1601;
const DOUBLE_SPEED = 5601;

const isHere = (view: string | undefined) => !!view && !!Vmgr.getView(view as WindowName);

/** Which lessons the player still has to go through, and where he stands in the running one. */
export class GuideModel extends BaseModel {
  /** The lessons that wait; hints wait apart from them. */
  list: number[] = [];
  unForceList: number[] = [];
  /** What was reported already: lessons, and steps that are counted. */
  finishList: number[] = [];
  tarckList: number[] = [];
  /** The step within the running lesson; -1 on the way over the bar. */
  currentIndex: number | undefined;
  /** The hint that is shown. */
  currentUId: number | undefined;
  currentUIndex: number | undefined;
  /** The lesson that is reported when its battle has ended. */
  battleEndId: number | undefined;
  /** The next step waits until it is called for. */
  cantr = true;
  /** The main screen is being built anew. */
  reconnecting = false;
  /** The idle player is watched, in that pace; when he last did something. */
  getTime = false;
  waitTime = 0;
  oTime = 0;
  fingerX = 0;
  fingerY = 0;
  gvDebug = false;
  /** On these windows the player may be pointed to the campaign. */
  readonly showGoCampTopViews: readonly string[] = [
    'AirShipView', 'HeroView', 'BagView', 'ProvingWidget', 'ArenaView', 'GuildListView', 'GuildView',
  ];

  private _currentId: number | undefined;
  private _debugGuide = true;
  private _guideTime = 0;
  private _targetTime = 0;
  private readonly _mGroupConf = new Map<number, GuideGroupData>();
  /** The way over the bar to the window of the step; the index stands before that step meanwhile. */
  private _stepCnf: GuideStepData | undefined;

  constructor() {
    super();
    this.reset();
  }

  override reset(): void {
    this.list = [];
    this.finishList = [];
    this.tarckList = [];
    this.unForceList = [];
    this.cantr = true;
    this.getTime = false;
    this.oTime = 0;
    this._mGroupConf.clear();
    this._stepCnf = undefined;
    TimerMgr.ins().remove(this.goCamp, this);
    this.currentUId = this.currentId = this.currentIndex = undefined;
    this.fingerX = StageUtils.stage.width / 2;
    this.fingerY = StageUtils.stage.height / 2;
  }

  get currentId(): number | undefined {
    return this._currentId;
  }
  set currentId(group: number | undefined) {
    if (group === 0) PHPReportAPI.ins().error(`${Log.LangLog[1111]}`);
    else this._currentId = group;
  }

  /** The switch of the whole guide. */
  get debugGuide(): boolean {
    return this._debugGuide;
  }
  set debugGuide(on: boolean) {
    this._debugGuide = on;
    if (on) this.finish();
    else this.close();
  }

  // Where it stands

  /** The running lesson, as it goes for this player. */
  get groupConf(): GuideGroupData | undefined {
    const id = this._currentId, row = id && GuideConfigsHelp.getGroupCnf(id);
    if (!row) return undefined;
    let own = this._mGroupConf.get(id);
    if (!own) this._mGroupConf.set(id, (own = { ...row, Group: [...row.Group] }));
    return own;
  }

  get stepConfId(): number | undefined {
    return this.groupConf?.Group[this.currentIndex ?? -1];
  }

  get stepConf(): GuideStepData | undefined {
    if (this._stepCnf) return this._stepCnf;
    return this.stepConfId ? GuideConfigsHelp.getStepCnf(this.stepConfId) : undefined;
  }

  get view(): string {
    return this.stepConf?.openView ?? '';
  }

  get smallest(): number | undefined {
    return this.list.length ? Math.min(...this.list) : undefined;
  }

  isNavViewOpen(name: string): boolean {
    const view = Vmgr.getView(name as WindowName);
    return !!view && (name !== 'BattleView' || view.visible);
  }

  /** Is a lesson left out by the launch data? Switches count from 1. */
  getGuideSwotchStatus(no: number): boolean {
    return !!((AppVars.skipGuideSwitch ?? 0) & (1 << (no - 1)));
  }

  // What the server wants

  guidelineTriggerBack({ list = [] }: guideline.S2c_trigger): void {
    const { unForceConfList } = GuideConfigsHelp.commonCnf;
    for (const group of list) {
      if (!GuideConfigsHelp.getGroupCnf(group) || group === this.battleEndId || isShopClosed(group)) continue;
      if (unForceConfList.includes(group)) {
        this.unForceList.push(group);
        if (group === Hint.CAMPAIGN && !this.getTime) this.goGampTimerAdd();
        this.dispatch('UFLISTEVENT');
      } else if (!this.list.includes(group) && !this.finishList.includes(group)) this.list.push(group);
    }
  }

  /** Shops have closed: their lessons go. */
  invalidShopGroups(): void {
    const closed = this.list.filter(isShopClosed), { currentId } = this;
    this.list = this.list.filter((group) => !closed.includes(group));
    if (currentId && closed.includes(currentId)) GuideCtrl.ins().overGuideAndNext(currentId);
  }

  // From lesson to lesson

  startGuide(): void {
    if (!this.list.length || !layers.UI_GUIDE.stage) return;
    if (!this.currentId || (this.currentIndex === 0 && !isHere('GuideView'))) this.finish();
  }

  /** The running lesson is over; the next one comes. */
  finish(): void {
    this.currentId = this.currentIndex = undefined;
    this.close();
    EasyLoading.ins().showGuideG();
    if (this.smallest) GuideCtrl.ins().checkUnforceEnd(this.smallest);
    this.findNext();
  }

  findNext(): void {
    const next = this.smallest;
    this.currentId = next;
    this.currentIndex = next && 0;
    this._stepCnf = undefined;
    if (!next) {
      EasyLoading.ins().hideGuideG();
      this.dispatch('FINGERBATTLE');
      return;
    }
    if (this.stepConfId === TO_GUARDIAN && isHere('GuardianView')) this.currentIndex = 1;
    const { TaskNo } = this.groupConf!;
    if (GuideCtrl.ins().checkUnforceEnd(next)) this.findNext();
    else if (TaskNo) GuideCtrl.ins().checkTask(TaskNo, next);
    else this.nextShow();
  }

  /** For who comes back: the lesson begins at a step that makes sense there. */
  parseConf(): void {
    const { groupConf } = this, first = groupConf?.Group[0];
    if (groupConf && first) {
      const { Group } = groupConf, ignore = GuideConfigsHelp.getStepCnf(first)?.ignore;
      if (ignore === 1) Group.shift();
      else if (ignore) Group.unshift(ignore);
      if (first in nextBattle1) Group[0] = TOUCHCAMP;
    }
    this.finish();
  }

  // From step to step

  @delayFrame(4)
  nextShow(): void {
    if (!this.groupConf || !this.stepConfId) return EasyLoading.ins().hideGuideG();
    const { stepConf, view } = this;
    // Whatever opens meanwhile, it comes when it is called for.
    if (stepConf?.special) this.cantr = true;
    if (!view) return this.show();
    this.skipWayToCity();
    if (Vmgr.isTop(view as WindowName)) {
      if (!stepConf?.special) return this.show();
    } else if (this.changeView()) return;
    this.wait();
  }

  /** The windows have changed. */
  checkAndShow(): void {
    EasyLoading.ins().showGuideG();
    this.lookAgain();
  }

  @delayFrame(3)
  private lookAgain() {
    this.hide();
    if (!AppVars.isMiniGmAudit && this.changeView()) return;
    if (this.isGuideViewTop()) return this.show();
    EasyLoading.ins().hideGuideG();
    if (this.currentId && GuideCtrl.ins().checkUnforceEnd(this.currentId)) this.finish();
  }

  private isGuideViewTop(): boolean {
    const { stepConf, view } = this;
    if (!stepConf && !isJump(this.stepConfId ?? 0)) return false;
    return !(stepConf?.special && this.cantr) && (!view || Vmgr.isTop(view as WindowName));
  }

  /** Shows the step, whatever is in front, or goes where it leads. */
  show(): void {
    const { groupConf, currentId } = this;
    if (!this.debugGuide || !groupConf || !currentId) return EasyLoading.ins().hideGuideG();
    if (this.currentIndex === 0) this.resetTimer(groupConf.Passtime);
    if (this.isKnown(currentId, groupConf)) return GuideCtrl.ins().overGuideAndNext(currentId);
    if (!this._stepCnf && !this.stepConfId) return this.finish();
    this.skipWayToCity();
    const { stepConf, stepConfId = 0 } = this;
    // Nobody is led away from the battle that he watches.
    if (stepConf?.sence === BAR && Vmgr.getTop()?.openLevel === BATTLE) return this.wait();
    // Who comes back may have spent all on new levels already.
    const pane = stepConfId === TO_RISE ? Vmgr.getView('HeroFrameView')?.getCurPanel<HeroGradePane>() : undefined;
    if (pane?.canPay === false) return GuideCtrl.ins().next();
    if (!this._stepCnf && isJump(stepConfId)) this.jump(stepConfId);
    else if (stepConf) this.point(stepConf);
    else this.dropGroup(currentId);
  }

  /** The player does already what it teaches, or cannot do it yet. */
  private isKnown(group: number, { Params }: GuideGroupData): boolean {
    const { fightAuto, fightTimeScale } = feature('FightModel') ?? {};
    if (group === AUTO_FIGHT && fightAuto) return true;
    if (group === DOUBLE_SPEED && fightTimeScale === DOUBLE) return true;
    return !!Params?.funcNo && !ActivateUtils.checkIsOpen(Params.funcNo, false);
  }

  private skipWayToCity() {
    if (this.stepConfId === TO_CITY && isHere('AirShipView')) this.currentIndex = 1;
  }

  /** One of its steps is not written: the player is not kept in it. It comes again after the next login. */
  private dropGroup(group: number) {
    console.error(Log.LangLog[1071], group, this.stepConfId);
    this.list = this.list.filter((other) => other !== group);
    this.finish();
  }

  private point(step: GuideStepData) {
    this.closeGuide1();
    Vmgr.showBasic('GuideView', step);
    EasyLoading.ins().hideGuideG();
    this.dispatch('FINGERBATTLE');
  }

  private jump(to: number) {
    if (to === Jump.GUIDESEND) return GuideCtrl.ins().next();
    if (to === Jump.JUMPFIGHT) {
      GuideCtrl.ins().next();
      return call('FightCtrl.goFight', CAMPAIGN);
    }
    this.currentIndex!++;
    if (to === Jump.CLOSEGUIDEID) {
      this.cantr = true;
      this.wait();
    } else if (to === Jump.JUMPARRAY) call('BattleCtrl.openMainFight');
    else if (to === Jump.JUMPCAMP) {
      if (this.isNavViewOpen('BattleView')) this.checkAndShow();
      Vopen('BattleView');
    } else {
      TimerMgr.ins().setDelayFrame(1, () => Vclose('TavernView'), this, []);
      if (Vmgr.isTop('AirShipView')) this.nextShow();
      else Vopen('AirShipView');
    }
  }

  /** The player has come further by himself, or must be led over the bar first. True when that was done. */
  private changeView(): boolean {
    const { stepConf, currentIndex = 0, groupConf } = this;
    if (!stepConf) return false;
    const bar = Vmgr.getView(BAR), isBar = stepConf.sence === BAR;
    if (isBar) {
      const next = GuideConfigsHelp.getStepCnf(groupConf?.Group[currentIndex + 1] ?? 0)?.openView;
      if (!next || !this.isNavViewOpen(next)) return false;
      GuideCtrl.ins().next();
      return true;
    }
    const top = Vmgr.getTop(), { view } = this, button = view && bar?.getButtonNameByViewName(view);
    if (top?.openLevel !== HOST || bar?.navGroup.value === undefined || !button || this.isNavViewOpen(view)) return false;
    this.currentIndex = currentIndex - 1;
    this._stepCnf = { button, sence: BAR, openView: top.name };
    this.point(this._stepCnf);
    return true;
  }

  /** The way over the bar is done. */
  clearWay(): void {
    this._stepCnf = undefined;
  }

  // The windows

  hide(): void {
    const view = Vmgr.getView('GuideView');
    if (view) view.visible = false;
  }

  close(): void {
    Vclose('GuideView');
    SoundMgr.ins().stopGuideEffect();
  }

  @delayFrame(3)
  closeGuide1(): void {
    Vclose('GuideView1');
  }

  private wait() {
    this.hide();
    EasyLoading.ins().hideGuideG();
  }

  // Hints

  /** The step of a hint, which becomes the one that is shown. */
  unForceGuide(group: number, index: number): GuideStepData | undefined {
    const step = GuideConfigsHelp.getStepCnf(GuideConfigsHelp.getGroupCnf(group)?.Group[index] ?? 0);
    if (step) Object.assign(this, { currentUId: group, currentUIndex: index });
    return step;
  }

  // Whoever needs long may skip it

  get maySkip(): boolean {
    return !!this._targetTime && this._guideTime >= this._targetTime;
  }

  private resetTimer(target = 0) {
    Object.assign(this, { _guideTime: 0, _targetTime: target });
    TimerMgr.ins().remove(this.addGuideTime, this);
    if (target) TimerMgr.ins().doTimer(SECOND, 0, this.addGuideTime, this);
  }

  private addGuideTime() {
    this._guideTime += SECOND;
    if (this._guideTime < this._targetTime) return;
    TimerMgr.ins().remove(this.addGuideTime, this);
    this.dispatch('SHOWSKIPBTN');
  }

  // Whoever does nothing is pointed to the campaign

  goGampTimerAdd(): void {
    this.getTime = true;
    this.waitTime = GuideConfigsHelp.commonCnf.guideFightTime;
    this.updGoCampLastTime();
    TimerMgr.ins().doTimer(this.waitTime, 0, this.goCamp, this);
  }

  updGoCampLastTime(): void {
    this.oTime = frames.now;
  }

  /** So far the player has come in the campaign: once he has been pointed there, only beginners still are. */
  checkDelayGoCamp(progress?: number): void {
    const [low, high] = GuideConfigsHelp.commonCnf.GoBattleLimits;
    if (!progress || !low || !high) return;
    if (progress >= low && progress <= high) {
      if (!this.getTime) this.goGampTimerAdd();
    } else if (!this.unForceList.includes(Hint.CAMPAIGN)) {
      this.getTime = false;
      TimerMgr.ins().remove(this.goCamp, this);
    }
  }

  private goCamp() {
    const isBusy = !this.showGoCampTopViews.includes(Vmgr.getTop()?.name ?? '') || Vmgr.getView('MainUIView')?.isShowGuide ||
      this.currentId || isHere('GuideView1') || !Vmgr.getView(BAR)?.visible;
    if (isBusy) return this.updGoCampLastTime();
    const isIdle = this.getTime && !this.isNavViewOpen('BattleView') && frames.now - this.oTime >= this.waitTime;
    if (!isIdle || layers.LAYER_FIGHT.count || isHere('ArrayView')) return;
    this.updGoCampLastTime();
    const ctrl = GuideCtrl.ins();
    if (this.unForceList.includes(Hint.CAMPAIGN)) ctrl.showUnForceGuide(Hint.CAMPAIGN);
    else ctrl.showGuide(Hint.CAMPAIGN, undefined, true, false);
    this.checkDelayGoCamp(feature('BattleModel')?.currLevelId ?? 0);
  }
}

function isShopClosed(group: number): boolean {
  const shop = limitShopGuideGroup[group];
  return !!shop && !call('ShopModel.checkShopOpen', shop);
}
