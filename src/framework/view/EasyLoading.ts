import { assets, Group, type Label, type Visual, Widget } from '../../engine';
import { Lang } from '../config/Lang';
import { Singleton } from '../event/Singleton';
import { TimerMgr } from '../event/TimerMgr';
import { ResCleaner } from '../res/ResCleaner';
import { AverageUtils } from '../util/AverageUtils';
import { EasyLoadingSkin } from './EasyLoadingSkin';
import { StageUtils } from './StageUtils';
import { viewHooks } from './viewHooks';

/** What the player waits for. */
export const LoadingType = { REQUEST: 10, KIT_LOGIN: 20, RECONNECT: 21, RESOURCES: 30, OTHER: 100 } as const;

/** Until then the cover cannot be seen. */
const PATIENCE = 2000;
const DOT_TIME = 800;
/** Degrees a millisecond. */
const SPEED = 0.48;
const GUIDE_TIME = 5000;
/** Clear, but in the way of every touch. */
const CLEAR = 0.01;

/** Covers the stage while the client waits. Each wait counts; the cover is to be seen only when it takes long. */
export class EasyLoading extends Singleton {
  /** Says itself that the game loads: while it shows, the cover stays clear. */
  screen: Visual | null = null;
  private readonly content = new Widget<typeof EasyLoadingSkin>();
  private readonly turns = new AverageUtils();
  private _showCount = 0;
  private type: number = LoadingType.OTHER;
  private dotCount = 0;
  /** The animation that turns in place of the picture. */
  private db: Visual | null = null;
  private guideG: Group | null = null;
  /** Is the connection being sought? The cover stays then, whatever else ends. */
  private isLost = false;

  constructor() {
    super();
    const { content } = this;
    content.skin = EasyLoadingSkin;
    content.touchable = true;
    content.childrenTouchable = false;
  }

  get labDesc(): Label {
    return this.content.ui.labDesc;
  }

  /** Brings the sign of a lost connection: later nothing may be to be had any more. */
  bringSign(): void {
    const { source } = this.content.ui.imgReel;
    ResCleaner.ins().filterPaths.push('load_reel');
    void assets.get(source as string);
  }

  /** One more wait; each is ended by `hideLoading`. */
  showLoading(type: number = LoadingType.OTHER): void {
    this.setType(type);
    if (this._showCount++ > 0) return;
    this.content.alpha = CLEAR;
    this.cover();
    TimerMgr.ins().delayTimer(PATIENCE, this.showContent, this);
  }

  hideLoading(): void {
    if (this._showCount > 0) this._showCount--;
    if (this._showCount > 0) return;
    if (this.isLost) this.showLoadingForce(LoadingType.RECONNECT);
    else this.hideLoadingForce();
  }

  /** Shows the cover at once, whatever is counted. */
  showLoadingForce(type: number = LoadingType.OTHER): void {
    this.setType(type);
    this.cover();
    this.showContent();
  }

  hideLoadingForce(): void {
    TimerMgr.ins().remove(this.showContent, this);
    TimerMgr.ins().remove(this.turn, this);
    TimerMgr.ins().remove(this.addDot, this);
    this.content.removeSelf();
    this.db?.removeSelf();
    this.content.ui.imgReel.rotation = 0;
  }

  /** Forgets all waits. */
  closeForce(): void {
    this._showCount = 0;
    this.isLost = false;
    this.hideLoadingForce();
  }

  /** The connection is lost, or back. */
  reconnecting(isOn: boolean): void {
    this.isLost = isOn;
    if (isOn) this.showLoadingForce(LoadingType.RECONNECT);
    else if (this.type === LoadingType.RECONNECT) this.closeForce();
  }

  /** Keeps all touches from the screen while the tutorial prepares a step, for 5 seconds at most. */
  showGuideG(): void {
    if (!this.guideG) {
      this.guideG = new Group();
      this.guideG.name = 'guideGroup';
      this.guideG.touchable = true;
      this.guideG.percentWidth = 100;
      this.guideG.percentHeight = 100;
      StageUtils.stage.add(this.guideG);
    }
    this.guideG.visible = true;
    TimerMgr.ins().delayTimer(GUIDE_TIME, this.uncover, this);
  }

  hideGuideG(delay = 100): void {
    TimerMgr.ins().delayTimer(delay || 100, this.uncover, this);
  }

  /** Has its size at once: a second finger may come in the same frame. */
  private cover() {
    const { stage } = StageUtils;
    this.content.width = stage.width;
    this.content.height = stage.height;
    StageUtils.addOver(this.content, StageUtils._zorderLoading);
  }

  private uncover() {
    if (this.guideG) this.guideG.visible = false;
  }

  private showContent() {
    const { content } = this;
    TimerMgr.ins().remove(this.showContent, this);
    TimerMgr.ins().remove(this.turn, this);
    this.db?.removeSelf();
    if (this.screen?.stage && this.type !== LoadingType.RECONNECT) {
      content.alpha = CLEAR;
      return void TimerMgr.ins().delayTimer(PATIENCE, this.showContent, this);
    }
    content.alpha = 1;
    if (this.type !== LoadingType.RECONNECT) this.db ??= viewHooks.animation('loading');
    const turning = this.type === LoadingType.RECONNECT ? null : this.db;
    content.ui.imgReel.visible = !turning;
    if (turning) {
      turning.midX = 0;
      turning.midY = 30;
      content.add(turning);
    } else TimerMgr.ins().doFrame(1, 0, this.turn, this);
    TimerMgr.ins().doTimer(DOT_TIME, 0, this.addDot, this);
  }

  /** As fast as the last frames were on average, so that it does not tremble. */
  private turn(elapsed: number) {
    this.turns.push(elapsed * SPEED);
    this.content.ui.imgReel.rotation += this.turns.getValue();
  }

  private setType(type: number) {
    this.type = type;
    this.dotCount = 0;
    this.addDot();
  }

  private addDot() {
    const { type } = this;
    this.dotCount++;
    const text =
      type === LoadingType.RECONNECT
        ? Lang.LOADING_RECONNECT
        : type === LoadingType.RESOURCES
          ? Lang.LOADING_RES_LOAD
          : Lang.LOADING_NORMAL;
    this.labDesc.text = text ? text + '·'.repeat(this.dotCount % 4) : '';
  }
}
