import { Emitter, frames, type Group, guard, type KindClass, type Touch, trouble } from '../../engine';
import { createDB } from '../anim/createDB';
import { Lang } from '../config/Lang';
import { netHooks } from '../net/netHooks';
import { ActivateUtils } from './ActivateUtils';
import { Backdrop } from './Backdrop';
import { comeWhole, isUnseen, replacesScreen } from './comeWhole';
import { EasyLoading, LoadingType } from './EasyLoading';
import { layers } from './layers';
import { tellFailure } from './loadResource';
import { StageUtils } from './StageUtils';
import { liveView, liveViewNamed, setLiveView, type View, type ViewClass } from './View';
import { viewCode } from './ViewCode';
import { viewHooks } from './viewHooks';
import type { OpenArgs, WindowOf, WindowRef } from './windows';
import { WinPushMgr } from './WinPushMgr';

const HOST = 1;
const KEPT = 2;
const FRONT = 3;
/** Stays open like a kept window. */
const CAMPAIGN = 'BattleView';
const CITY_BARS = 9;
const NO_BARS = 48;
/** Added to the turn of windows that are always in front. */
const AHEAD = 1e12;

type Show = (type: ViewClass) => View | undefined;

/** A window whose code is on its way. */
interface Wanted {
  /** As it was asked for last. */
  show: Show;
  view: Promise<View | undefined>;
}

/**
 * Opens and closes all windows, and knows what lies over what. Raises "open" once a frame after a change, with the class
 * in front, and "close" at once, with the class that closed.
 */
export class ViewMgr extends Emitter {
  static readonly LAYER_FIGHT = layers.LAYER_FIGHT;
  static readonly UI_MAIN = layers.UI_MAIN;
  static readonly UI_POPUP = layers.UI_POPUP;
  static readonly UI_GUIDE = layers.UI_GUIDE;

  /** The name of the picture behind a window. */
  readonly NAME_SCREENSHOT = Backdrop.NAME;
  /** Functions that are shown in a way of their own, by number; they answer whether they opened. */
  readonly ownWays = new Map<number, () => boolean>();
  /** The open windows, the bottom one first. */
  private wins: ViewClass[] = [];
  /** In which order they were asked for: what comes late goes below what was asked for after it. */
  private readonly turns = new Map<ViewClass, number>();
  private lastTurn = 0;
  private readonly wanted = new Map<string, Wanted>();
  private readonly backdrops = new Map<View, Backdrop>();
  private viewListChanged = false;
  private nextOpenCheck = true;
  private nextOpenTab = -1;
  private layerRoot: Group | null = null;

  /** Puts the layers on the root. Called once, at the start. */
  init(root: Group): void {
    this.layerRoot = root;
    netHooks.reconnecting = (isOn) => EasyLoading.ins().reconnecting(isOn);
    for (const layer of Object.values(layers)) root.add(layer);
  }

  /**
   * Opens a window, or brings it to the front and opens it anew. Answers it, unless its function is closed or its code
   * is still to come: who needs the window then waits for `ready`.
   */
  open<W extends WindowRef>(window: W, ...args: OpenArgs<W>): WindowOf<W> | undefined {
    const show = this.opener(args);
    const type = this.getCtor(window);
    if (type) return show(type) as WindowOf<W> | undefined;
    void this.bring(window as string, show);
    return undefined;
  }

  /** Opens a window and answers it when its code is there; undefined when it does not open. */
  ready<W extends WindowRef>(window: W, ...args: OpenArgs<W>): Promise<WindowOf<W> | undefined> {
    return this.openNamed(window, args) as Promise<WindowOf<W> | undefined>;
  }

  /** As `ready`, for a name that a table or the server gives. */
  async openNamed(window: WindowRef | string, args: readonly unknown[] = []): Promise<View | undefined> {
    const show = this.opener([...args]);
    const type = this.getCtor(window);
    return type ? show(type) : this.bring(window as string, show);
  }

  /** Shows a view that is no window: nothing covers it, closes it or counts it. It puts itself on its layer. */
  showBasic<W extends WindowRef>(window: W, ...args: OpenArgs<W>): WindowOf<W> | undefined {
    const type = this.getCtor(window);
    if (type) return showPlain(type, args) as WindowOf<W>;
    void this.bring(window as string, (late) => showPlain(late, args));
    return undefined;
  }

  close(window: WindowRef, ...args: unknown[]): void {
    this.wanted.delete(this.nameOf(window));
    const type = this.getCtor(window);
    const view = type && liveView(type);
    // An earlier window of that class is closed already.
    if (!type || (typeof window === 'object' && window !== view)) return;
    if (this.wins.includes(type)) {
      this.wins = this.wins.filter((other) => other !== type);
      this.invalidateViewList();
    }
    if (!view) return;
    this.end(type, view, args);
    WinPushMgr.closeView(type);
    this.raise('close', type);
  }

  /** What these show is over: they close with what `closeOver` closes. */
  closeWithOthers(...windows: readonly WindowRef[]): void {
    for (const window of windows) {
      this.closeOver(window);
      this.close(window);
    }
  }

  /** Closes all screens of its folder that lie over a window, and the pop-ups over any of them. */
  closeOver(window: WindowRef): void {
    const type = this.getCtor(window), place = type ? this.wins.indexOf(type) : -1, room = viewCode.roomOf(this.nameOf(window));
    let isOurs = true;
    const others = (place < 0 ? [] : this.wins.slice(place + 1)).filter((other) => {
      if (!other.keepUnderVisible) isOurs = !!room && viewCode.roomOf(other.name) === room;
      return isOurs && other.openLevel !== FRONT && !liveView(other)?.isFirm;
    });
    for (const other of others.reverse()) this.close(other);
  }

  /** Closes all windows of these folders, the highest first, those too whose code is on its way. Was one of the game's places among them? */
  closeRooms(rooms: readonly string[]): boolean {
    const isThere = (name: string) => rooms.includes(viewCode.roomOf(name));
    for (const name of [...this.wanted.keys()]) if (isThere(name)) this.wanted.delete(name);
    const closed = this.wins.filter((type) => isThere(type.name)).reverse();
    for (const type of closed) this.close(type);
    return closed.some((type) => type.openLevel === HOST);
  }

  /** Opens a window in the place of another, which closes. */
  reopen<W extends WindowRef>(old: WindowRef, window: W, ...args: OpenArgs<W>): WindowOf<W> | undefined {
    const view = this.open(window, ...args) as View | undefined;
    const before = this.getCtor(old);
    const from = before ? this.wins.indexOf(before) : -1;
    if (!view || !before || from < 0 || before === view.constructor) return view as WindowOf<W> | undefined;
    const type = view.constructor as ViewClass;
    view.visible = liveView(before)?.visible ?? true;
    this.wins[this.wins.indexOf(type)] = before;
    this.wins[from] = type;
    this.close(before);
    return view as WindowOf<W>;
  }

  /** The tab that the next window shows first. */
  setNextOpenTab(index: number): this {
    this.nextOpenTab = index;
    return this;
  }

  /** The next window opens even if its function is closed. */
  disableNextOpenCheck(): this {
    this.nextOpenCheck = false;
    return this;
  }

  /** Brings an open window to the front. */
  setTop(type: ViewClass): void {
    if (this.getTop() === type) return;
    this.wins = this.wins.filter((other) => other !== type);
    this.insertView(type);
    putInFront(type);
    if (type.openLevel === HOST) this.closeBetweenHosts();
    this.invalidateViewList();
  }

  getTop(): ViewClass | undefined {
    return this.wins.at(-1);
  }

  /** Is the code of a window on its way? */
  get isComing(): boolean {
    return this.wanted.size > 0;
  }

  isTop(window: WindowRef): boolean {
    return this.getTop()?.name === this.nameOf(window);
  }

  /** The open window of that name or class. */
  getView<W extends WindowRef>(window: W): WindowOf<W> | undefined {
    const view = typeof window === 'string' ? liveViewNamed(window) : liveView(this.getCtor(window)!);
    return view as WindowOf<W> | undefined;
  }

  /** The class of a window; null while the code of a name is not there. */
  getCtor(window: WindowRef | string): ViewClass | null {
    if (typeof window === 'function') return window;
    if (typeof window === 'object') return window.constructor as ViewClass;
    return windowIn(viewCode.find(window)) ?? (liveViewNamed(window)?.constructor as ViewClass | undefined) ?? null;
  }

  nameOf(window: WindowRef | string): string {
    return typeof window === 'string' ? window : this.getCtor(window)!.name;
  }

  /** Opens the window of a function of the game; true when it opens. `check` asks whether the function is open. */
  jump2ViewById(id: number, tip = true, check = true): boolean {
    const own = this.ownWays.get(id);
    if (own) return own();
    if (check && !ActivateUtils.checkIdAndTip(id, true, tip)) return false;
    const { ViewName, TabIndex = -1, ViewParams = [] } = ActivateUtils.getDataById(id) ?? {};
    if (!ViewName) return false;
    if (!Array.isArray(ViewParams)) console.error('配置参数ViewParams错误>>', id);
    void this.setNextOpenTab(TabIndex).openNamed(ViewName, Array.isArray(ViewParams) ? ViewParams : []);
    return !!this.getView(ViewName as WindowRef) || this.wanted.has(ViewName);
  }

  /** Ends everything that shows or is about to. Nobody hears of it. */
  cleanup(): void {
    const types = this.wins;
    this.wins = [];
    this.wanted.clear();
    this.viewListChanged = false;
    for (let i = (this.layerRoot?.count ?? 0) - 1; i >= 0; i--) this.empty(this.layerRoot!.at(i) as Group);
    for (const type of types) {
      const view = liveView(type);
      if (view) this.end(type, view, []);
    }
    WinPushMgr.cleanup();
  }

  /** After a reconnection in the main scene: back to the city, unless a battle covers it. */
  dealReconnect(): void {
    for (const type of [...this.wins]) if (liveView(type)?.isUnDoneReport()) this.close(type);
    const { covering } = this.seen();
    const inBattle = this.wins.slice(Math.max(0, covering)).some((type) => type.openLevel === KEPT);
    if (!inBattle) viewHooks.mainScreen?.reopen();
    layers.UI_GUIDE.visible = true;
  }

  /** Puts a picture of the screen behind a window. */
  addScreenshot(view: View, blur = false): void {
    const { uiRoot, stage } = StageUtils, below = stage.height - uiRoot.y - uiRoot.height;
    const backdrop = Backdrop.of(uiRoot, uiRoot.y, below, blur);
    if (!backdrop) return;
    if (view.stage) view.add(backdrop, 0);
    else this.backdrops.set(view, backdrop);
  }

  /** From now on a touch shows where it was. */
  initTouchEffect(): void {
    const effect = createDB({ dbName: 'dianjitexiao', loopTime: -2 });
    effect.onLoop(() => (effect.visible = false));
    effect.visible = false;
    StageUtils.addOver(effect, StageUtils._zorderTouch);
    const show = ({ stageX, stageY }: Touch) => {
      effect.stop();
      Object.assign(effect, { x: stageX, y: stageY, visible: true });
      effect.play('effect', 1);
      viewHooks.touched();
    };
    StageUtils.stage.on('down', show, this, { early: true });
  }

  /** The windows have changed: before the next drawing it is settled which of them can be seen. */
  invalidateViewList(): void {
    if (this.viewListChanged) return;
    this.viewListChanged = true;
    frames.beforeDraw(this.updateViewList, this);
  }

  private updateViewList() {
    if (!this.viewListChanged) return;
    this.viewListChanged = false;
    const { mainScreen } = viewHooks;
    if (!mainScreen || !this.wins.length) return;
    const { covering, mask } = this.seen();
    this.wins.forEach((type, i) => {
      const view = liveView(type);
      view?.setVisible(i >= covering);
      if (i < covering || !view?.parent) return;
      if (type.openLevel === FRONT) view.addToParent();
      guard(view.broughtBack, view);
    });
    mainScreen.showBars(mask ?? (covering >= 0 ? NO_BARS : CITY_BARS));
    this.raise('open', this.getTop());
    viewHooks.closeMarquee();
    const musical = this.wins.findLast((type) => liveView(type)?.bgSoundId);
    viewHooks.playTopWinSound(musical && liveView(musical)!.bgSoundId);
    WinPushMgr.next();
  }

  /** The highest window that covers those below it, -1 for none, and what the highest says of the bars. */
  private seen(): { covering: number; mask: number | undefined } {
    let mask: number | undefined;
    for (let i = this.wins.length - 1; i >= 0; i--) {
      const type = this.wins[i]!;
      const view = liveView(type);
      // One that still loads covers nothing yet.
      if (!view?.parent || isUnseen(view)) continue;
      mask ??= type.navMask;
      if (!type.keepUnderVisible) return { covering: i, mask };
    }
    return { covering: -1, mask };
  }

  /** Opens a class with what was said of the next window; that is said once. */
  private opener(args: unknown[]): Show {
    const { nextOpenTab: tab, nextOpenCheck: check } = this, turn = ++this.lastTurn;
    this.nextOpenTab = -1;
    this.nextOpenCheck = true;
    return (type) => this.show(type, args, tab, check, turn);
  }

  private show(type: ViewClass, args: unknown[], tab: number, check: boolean, turn: number): View | undefined {
    const live = liveView(type);
    if (live) {
      this.setTop(type);
      if (live.resourceLoaded) live.openWith(args);
      else live.openParams = args;
      return live;
    }
    // The player stands in another place since he asked. A battle has begun all the same, and is seen.
    const hasLeft = this.wins.some((other) => other.openLevel === HOST && this.turns.get(other)! > turn);
    if (hasLeft && type.openLevel !== FRONT && !staysBelow(type)) return undefined;
    if (check && type.funcId && !ActivateUtils.checkIsOpen(type.funcId, true)) return undefined;
    const view = new type(null, ...args);
    setLiveView(type, view);
    this.insertView(type, hasLeft && type.openLevel === KEPT ? undefined : turn);
    if (view.background) this.addScreenshot(view, view.blurBG);
    view.openParams = args;
    view.loadResource((latest) => this.opened(type, view, latest, tab));
    return view;
  }

  private opened(type: ViewClass, view: View, args: unknown[], tab: number) {
    if (liveView(type) !== view || !view.addToParent()) return;
    // What was opened after it may have come up before.
    this.wins.slice(this.wins.indexOf(type) + 1).forEach(putInFront);
    try {
      view.initUI();
    } catch (error) {
      // Without its buttons the player could not leave it.
      trouble.report(error);
      this.close(type);
      return;
    }
    const backdrop = this.backdrops.get(view);
    if (backdrop) view.add(backdrop, 0);
    this.backdrops.delete(view);
    guard(() => {
      view.initData();
      view.openWith(args);
      // It may have closed itself.
      if (liveView(type) !== view) return;
      view.setVisible(true);
      if (tab >= 0) view.showTabView(tab, ...args);
      view.showAction(view.showStyle);
    }, undefined);
    const hasScreenBefore = this.wins.some((other) => other !== type && liveView(other)?.isShow);
    if (hasScreenBefore && replacesScreen(type)) comeWhole(view, () => this.settled(type));
    else this.settled(type);
  }

  /** A window is to be seen from now on, and hides or closes what it covers. */
  private settled(type: ViewClass) {
    if (type.openLevel === HOST) this.closeBetweenHosts();
    this.invalidateViewList();
  }

  /** Brings the code of a window and then shows it. */
  private bring(name: string, show: Show): Promise<View | undefined> {
    const waiting = this.wanted.get(name);
    if (waiting) {
      waiting.show = show;
      return waiting.view;
    }
    if (viewCode.isListed && !viewCode.knows(name)) {
      console.info(`${name} is still to come`);
      viewHooks.toast(Lang.COMING_SOON);
      return Promise.resolve(undefined);
    }
    const wanted: Wanted = { show, view: Promise.resolve(undefined) };
    this.wanted.set(name, wanted);
    wanted.view = this.codeOf(name).then((type) => {
      // What has waited for it may show now.
      this.invalidateViewList();
      if (this.wanted.get(name) !== wanted) return undefined;
      this.wanted.delete(name);
      return type ? wanted.show(type) : undefined;
    });
    return wanted.view;
  }

  private async codeOf(name: string): Promise<ViewClass | null> {
    EasyLoading.ins().showLoading(LoadingType.RESOURCES);
    try {
      return windowIn(await viewCode.load(name));
    } catch (error) {
      void tellFailure(error);
      return null;
    } finally {
      EasyLoading.ins().hideLoading();
    }
  }

  private end(type: ViewClass, view: View, args: unknown[]) {
    setLiveView(type, null);
    view.removeFromParent();
    this.backdrops.get(view)?.release();
    this.backdrops.delete(view);
    guard(() => view.close(...args), undefined);
    guard(view.destroy, view);
  }

  private empty(layer: Group) {
    for (let i = layer.count - 1; i >= 0; i--) {
      const view = layer.at(i);
      const type = view?.constructor as ViewClass;
      if (!view) continue;
      if (liveView(type) === view) this.end(type, view as View, []);
      view.removeSelf();
    }
  }

  /** A window goes in front of all that were asked for before it, but those that are always in front. */
  private insertView(type: ViewClass, turn = ++this.lastTurn) {
    const { wins, turns } = this, own = turn + (type.openLevel === FRONT ? AHEAD : 0);
    turns.set(type, own);
    const at = wins.findLastIndex((other) => turns.get(other)! < own) + 1;
    this.wins = [...wins.slice(0, at), type, ...wins.slice(at)];
  }

  private closeBetweenHosts() {
    const host = this.wins.findLastIndex((type) => type.openLevel === HOST);
    for (const type of this.wins.slice(0, Math.max(0, host)).reverse()) {
      if (!staysBelow(type)) this.close(type);
    }
  }
}

/** Does it stay open below a host? */
const staysBelow = ({ openLevel, name }: ViewClass) => openLevel === KEPT || name === CAMPAIGN;

/** On its layer. One that still loads comes there when it is ready. */
function putInFront(type: ViewClass) {
  const view = liveView(type);
  if (view?.parent) view.addToParent();
}

/** A table must not open what is no window. */
const windowIn = (type: KindClass | null) => (type && 'loadResource' in type.prototype ? (type as unknown as ViewClass) : null);

function showPlain(type: ViewClass, args: unknown[]): View {
  let view = liveView(type);
  if (!view) {
    view = new type();
    setLiveView(type, view);
  }
  view.open(...args);
  view.resourceLoaded = true;
  return view;
}

/** The one window manager. */
export const Vmgr = new ViewMgr();

/** Opens a window: `Vopen('HeroView', 0)`, and inside its feature `Vopen(HeroView, 0)`. */
export const Vopen = Vmgr.open.bind(Vmgr) as ViewMgr['open'];
/** Closes a window. */
export const Vclose = Vmgr.close.bind(Vmgr) as ViewMgr['close'];
/** Opens a window and brings it, for those who need it itself. */
export const Vready = Vmgr.ready.bind(Vmgr) as ViewMgr['ready'];
