import type { Fits, Group, Visual } from '../../engine';
import { type AllHeard, renew } from '../event/renew';
import { BaseView } from './BaseView';
import { arrive } from './arrive';
import type { BaseTabPane } from './BaseTabPane';
import { layers } from './layers';
import { loadCovered } from './loadResource';
import { type PaneClass, TabPaneStack } from './TabPaneStack';
import { UIContainerFinder } from './UIContainerFinder';
import { liveView, setLiveView, type View, type ViewClass } from './View';
import { viewHooks } from './viewHooks';
import { Vmgr } from './ViewMgr';

/** A window as large as the screen, which the window manager opens and closes. */
export class BaseEuiView<S extends Fits<S> = any> extends BaseView<S> {
  /** 1: closes the windows below it. 2: stays when such a one opens. 3: always in front. */
  static readonly openLevel: number | undefined;
  /** Which bars of the main screen show with it: 1 the top one, 2 the icons, 8 the bottom one; 16, 32 hide icons. */
  static readonly navMask: number | undefined;
  /** Can the windows below it be seen? */
  static readonly keepUnderVisible: boolean = false;
  /** The function that must be open to the player. */
  static readonly funcId: number | undefined;
  /** May the player go to that tab? */
  static readonly openCheck: ((tab: number) => boolean) | undefined;

  /** The layer that it belongs to; null once it is closed. */
  myParent: Group | null;
  /** Resources that are loaded before it shows. */
  resources: readonly string[] = [];
  /** Does a picture of the screen as it was lie behind it? */
  background = false;
  blurBG = false;
  /** How it arrives: 1 from the left, 2 from the right, 3 grows, 0 at once. */
  showStyle = 0;
  /** The music while it is the highest window that has one; 0 for none. */
  bgSoundId = 0;
  /** Has it been opened, and not only made? */
  resourceLoaded = false;
  /** What it will be opened with when everything is loaded. */
  openParams: unknown[] = [];
  /** Do the animations in it rest while it is hidden? */
  enabledVisibleDB = true;
  private _stack: TabPaneStack | null = null;
  /** What it hears since it was opened. */
  private _heard: AllHeard = [];

  /** The open window of exactly this class; it is never made here. */
  static ins<T extends View>(this: ViewClass<T>): T | undefined {
    return liveView(this);
  }

  static setIns(this: ViewClass, view: View | null): void {
    setLiveView(this, view);
  }

  static get className(): string {
    return this.name;
  }

  /** The layer is that of pop-ups when none is given. What it opens with follows. */
  constructor(layer?: Group | null, ..._args: unknown[]) {
    super();
    this.myParent = layer ?? layers.UI_POPUP;
    this.touchable = true;
    this.percentWidth = 100;
    this.percentHeight = 100;
  }

  /** The place to set the window up: its parts are there. */
  initUI(): void {}

  initData(): void {}

  /** Runs at each opening, with what it was opened with. */
  open(..._args: any[]): void {
    this.addModelEvents();
  }

  /** The window manager opens it so. Opened anew it hears each thing once, as before. */
  openWith(args: readonly unknown[]): void {
    this._heard = renew(this, this._heard, () => this.open(...args));
  }

  /** The place to listen to models. */
  addModelEvents(): void {}

  close(..._args: any[]): void {
    this.removeAllTabPane();
  }

  destroy(): void {
    this.myParent = null;
    this.resources = [];
  }

  setResources(names: readonly string[]): void {
    this.resources = names;
  }

  loadResource(ready: (args: unknown[]) => void): void {
    loadCovered(this, () => this.begin(ready));
  }

  /** All is there: it opens with the latest arguments. */
  protected begin(ready: (args: unknown[]) => void): void {
    const args = this.openParams;
    this.openParams = [];
    this.resourceLoaded = true;
    ready(args);
  }

  /** Is the pane that it shows still on its way? */
  get isComing(): boolean {
    return this._stack?.isComing ?? false;
  }

  /** Is it on the stage and visible? */
  get isShow(): boolean {
    return !!this.stage && this.visible;
  }

  /** Puts it in front on its layer; false when it has none any more. */
  addToParent(): boolean {
    this.myParent?.add(this);
    return !!this.myParent;
  }

  removeFromParent(): void {
    this.removeSelf();
  }

  /** Called after each change of the windows while this one is to be seen. */
  broughtBack(): void {}

  /** Does only a button close it? */
  get isFirm(): boolean {
    return false;
  }

  /** Does it replay a battle that still goes on? Such a window does not outlast a lost connection. */
  isUnDoneReport(): boolean {
    return false;
  }

  closeSelf(): void {
    Vmgr.close(this);
  }

  /** What it shows is over: it goes, and so does what lies over it. */
  expire(): void {
    Vmgr.closeWithOthers(this);
  }

  setVisible(on: boolean): void {
    this.visible = on;
  }

  override get visible(): boolean {
    return super.visible;
  }
  override set visible(on: boolean) {
    if (on === super.visible) return;
    super.visible = on;
    if (this.enabledVisibleDB) viewHooks.showAnimations(this, on);
  }

  /** Moves its part `twContainer` in. */
  showAction(style: number): void {
    arrive(this.part<Group>('twContainer'), style);
  }

  /** The group that shows the tab panes; comes before the first `addTabPane`. */
  setTabParent(group: Group): void {
    this._stack ??= new TabPaneStack();
    this._stack.setTabParent(group);
  }

  /** The pane of the next tab, named by text where it lies in another feature. It is made when it is first shown. */
  addTabPane(pane: PaneClass | string, param?: unknown, percentHeight?: number): void {
    this._stack!.addTabPane(pane, param, percentHeight);
  }

  showTabView(index: number, ...args: any[]): void {
    this._stack?.showTabView(index, ...args);
  }

  getTabPaneIndex(): number {
    return this._stack?.getTabPaneIndex() ?? -1;
  }

  isShowTab(index: number): boolean {
    return this._stack?.isShowTab(index) ?? false;
  }

  getCurPanel<T extends BaseTabPane = BaseTabPane>(): T | undefined {
    return this._stack?.getCurPanel() as T | undefined;
  }

  removeAllTabPane(): void {
    this._stack?.removeAllTabPane();
  }

  getUIChild(name: string): Visual | null {
    return UIContainerFinder.seekUIChild(this, name);
  }

  seekUIChild(container: Group, name: string): Visual | null {
    return UIContainerFinder.seekUIChild(container, name);
  }

  getUIChildByName(name: string): Visual | null {
    return UIContainerFinder.seekUIChildByName(this, name);
  }

  seekUIChildByName(container: Group, name: string): Visual | null {
    return UIContainerFinder.seekUIChildByName(container, name);
  }
}
