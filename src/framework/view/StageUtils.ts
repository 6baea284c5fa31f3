import { frames, Group, host, Picture, showScrollHint, Skeleton, stage, time, type Visual } from '../../engine';
import { Singleton } from '../event/Singleton';
import { genv } from '../res/genv';
import { AppVars } from '../util/AppVars';
import { SECOND } from '../util/milliseconds';
import { GPUDisplay } from './GPUDisplay';

declare module '../util/AppVars' {
  interface LaunchData {
    /** Does the device cover the top of the screen, and how much of it? */
    bFitScreen?: number | boolean;
    bFitScreenH?: number;
    /** The same of the bottom. */
    bFitScreenBar?: number | boolean;
    bFitScreenBarH?: number;
    /** A width that the windows always have. */
    showGameWidth?: number;
    deviceModel?: string;
    /** In pixels of the device. */
    screenWidth?: number;
  }
}

/** Those with a bar at the bottom of the screen in place of a button. */
const HOME_BAR_DEVICES = [
  'iPhone10,3', 'iPhone10,6', 'iPhone11,2', 'iPhone11,4', 'iPhone11,6', 'iPhone11,8', 'iPhone12,1', 'iPhone12,3',
  'iPhone12,5', 'iPhone13,1', 'iPhone13,2', 'iPhone13,3', 'iPhone13,4', 'iPhone14,2', 'iPhone14,3', 'iPhone14,4',
  'iPhone14,5', 'iPhone14,7', 'iPhone14,8', 'iPhone15,2', 'iPhone15,3',
];
const HOME_BAR = 22;
const NOTCH = 44;
const FILLER = 'login_top_btm_png';
const FULL_RATE = 60;

/** Knows the stage, and the root that holds the layers of windows. */
export class StageUtils extends Singleton {
  static readonly stage = stage;
  /** Where the windows lie; smaller than the stage where the device covers an edge. */
  static readonly uiRoot = new Group();
  /** How far in front what lies on the stage itself is. */
  static readonly _zorderLoading = 1001;
  static readonly _zorderTouch = 1002;
  static readonly _zorderStatistics = 1003;
  static _screenHigh = 0;
  /** How much higher than designed the stage is. */
  static _offsetHeight = 0;
  /** The frames of the last second. */
  static frameRate = FULL_RATE;

  /** Start-up says that it is over: what it showed does not fill the covered edges any more. */
  isRunEndGame = false;
  private designWidth = 0;
  private designHeight = 0;
  private resizeCallback: (() => void) | null = null;
  private _gpuDisplay: GPUDisplay | null = null;
  private totalTime = 0;
  private totalTick = 0;
  private costRender = 0;
  private costTicker = 0;

  /** Puts something on the stage itself, in front of the windows. */
  static addOver(object: Visual, zorder: number): void {
    stage.byDepth = true;
    object.depth = zorder;
    stage.add(object);
  }

  /** How many objects a group holds at any depth, and how many of them are skeletons. */
  static DisplayNums(container: Group): [objects: number, skeletons: number] {
    let objects = container.count;
    let skeletons = 0;
    for (let i = 0; i < container.count; i++) {
      const child = container.at(i);
      if (child instanceof Skeleton) skeletons++;
      if (!(child instanceof Group)) continue;
      const [within, moving] = this.DisplayNums(child);
      objects += within;
      skeletons += moving;
    }
    return [objects, skeletons];
  }

  get uiRootWidth(): number {
    return StageUtils.uiRoot.width;
  }

  get uiRootHeight(): number {
    return StageUtils.uiRoot.height;
  }

  getWidth(): number {
    return stage.width;
  }

  getHeight(): number {
    return stage.height;
  }

  /** The object that a touch at that point of the stage would hit. */
  getTarget(x: number, y: number): Visual | null {
    return stage.pick(x, y);
  }

  /** Lets touches reach what stands on the stage, or none of it. */
  setTouchChildren(on: boolean): void {
    stage.touchesOn = on;
  }

  /** How many fingers are heard at once. */
  setMaxTouches(count: number): void {
    stage.maxFingers = count;
  }

  /** Puts something on the stage itself, above the windows unless an index says where. */
  addToStage(object: Visual, index?: number): void {
    stage.add(object, index);
  }

  /** Calls `fit` now and whenever the stage has another size. */
  startFullscreenAdaptation(designWidth: number, designHeight: number, fit: () => void): void {
    Object.assign(this, { designWidth, designHeight, resizeCallback: fit });
    stage.on('resize', this.stageOnResize, this);
    this.stageOnResize();
    stage.settle();
  }

  /** Keeps the windows off the edges that the device covers. They follow every other size of the stage. */
  fixCutOut(): void {
    const { showGameWidth } = AppVars;
    Object.assign(StageUtils.uiRoot, {
      ...this.covered,
      left: 0,
      right: showGameWidth ? null : 0,
      width: showGameWidth || null,
      percentWidth: null,
      percentHeight: null,
    });
    this.isAddTopImg();
  }

  /** Some devices do not tell that they cover an edge: their model does. */
  isIosAddBarImg(): void {
    const { deviceModel = '', screenWidth, bFitScreen } = AppVars;
    if (host.system !== 'iOS' || !HOME_BAR_DEVICES.includes(deviceModel)) return;
    AppVars.bFitScreenBar = true;
    AppVars.bFitScreenBarH = screenWidth ? (HOME_BAR * screenWidth) / this.designWidth : HOME_BAR;
    if (bFitScreen) AppVars.bFitScreenH = NOTCH;
    this.fixCutOut();
  }

  /** Fills the covered edges with pictures, once start-up is over. */
  isAddTopImg(): void {
    if (!this.isRunEndGame) return;
    const { top, bottom } = this.covered;
    fillEdge('top_bar', 'top', top);
    fillEdge('btm_bar', 'bottom', bottom);
  }

  /** Begins to measure how long frames take. */
  initFrameRate(): void {
    const { draw } = frames;
    let last = frames.now;
    frames.draw = () => {
      const from = time.exact();
      draw();
      this.frameUpdate(time.exact() - from, from - frames.began, frames.now - last);
      last = frames.now;
    };
  }

  /** Counts a frame: how many milliseconds its drawing and all else took, and how long after the last it came. */
  frameUpdate(render: number, ticker: number, passed: number): void {
    this.totalTime += passed;
    this.totalTick++;
    this.costRender += render;
    this.costTicker += ticker;
    if (this.totalTime < SECOND) return;
    const { totalTick, totalTime } = this;
    StageUtils.frameRate = Math.min(FULL_RATE, Math.ceil((SECOND * totalTick) / totalTime));
    this._gpuDisplay?.updateFPS({
      fps: StageUtils.frameRate,
      costRender: Math.round(this.costRender / totalTick),
      costTicker: Math.round(this.costTicker / totalTick),
    });
    Object.assign(this, { totalTime: totalTime % SECOND, totalTick: 0, costRender: 0, costTicker: 0 });
  }

  /** Shows the statistics, or hides them. */
  showFPS(): void {
    if (!this._gpuDisplay) {
      this._gpuDisplay = new GPUDisplay();
      this._gpuDisplay.visible = false;
      this.initFrameRate();
    }
    const display = this._gpuDisplay;
    display.visible = !display.visible;
    StageUtils.addOver(display, StageUtils._zorderStatistics);
  }

  /** Asks the player of a mobile browser to scroll its bars away. */
  showMaxScreen(): void {
    if (genv.isWeb && genv.isMobile) showScrollHint('请滑动到底部');
  }

  /** How much of the edges is covered: a native host says it, other pages know it of themselves. */
  private get covered(): { top: number; bottom: number } {
    const { bFitScreen, bFitScreenH = 0, bFitScreenBar, bFitScreenBarH = 0 } = AppVars;
    const { top, bottom } = genv.isNative ? { top: 0, bottom: 0 } : StageUtils.stage.covered;
    return { top: bFitScreen ? bFitScreenH : top, bottom: bFitScreenBar ? bFitScreenBarH : bottom };
  }

  private stageOnResize() {
    StageUtils._screenHigh = stage.height;
    StageUtils._offsetHeight = stage.height - this.designHeight;
    this.resizeCallback?.();
  }
}

/** The picture reaches from the edge of the windows as far as there is room. A landscape in them may go on before it. */
function fillEdge(name: string, edge: 'top' | 'bottom', height: number) {
  const before = stage.find(name);
  if (before) before.height = height;
  if (before || !height) return;
  const room = new Group();
  Object.assign(room, { name, left: 0, right: 0, [edge]: 0, height, depth: -1, clip: 'box' });
  const picture = new Picture(FILLER);
  Object.assign(picture, { midX: 0, [edge === 'top' ? 'bottom' : 'top']: 0 });
  room.add(picture);
  stage.add(room);
}
