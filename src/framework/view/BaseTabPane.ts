import type { Fits, Group, List } from '../../engine';
import { EuiUtils } from '../util/EuiUtils';
import { BaseView } from './BaseView';
import { type PaneClass, TabPaneStack } from './TabPaneStack';

/** What a window shows under one of its tabs. Leaving it out ends all that it listens to: `onAdded` begins again. */
export class BaseTabPane<S extends Fits<S> = any> extends BaseView<S> {
  private _stack: TabPaneStack | null = null;
  /** The lists that have come in since its tab was chosen. */
  private readonly filled = new Set<List>();

  constructor(..._args: any[]) {
    super();
  }

  /** Is the pane within it still on its way? */
  get isComing(): boolean {
    return this._stack?.isComing ?? false;
  }

  init(..._args: any[]): void {}

  /** Runs each time its tab is shown. */
  onAdded(..._args: any[]): void {}

  /** Runs each time another takes its place. */
  onRemoved(): void {
    this.removeAllTabPane();
    this.ties.removeModels();
    this.filled.clear();
  }

  /** Shows these rows. The first time after its tab was chosen they come in one after another, later they change where they are. */
  fillList<T>(list: List<T>, rows: readonly T[]): void {
    EuiUtils.setListPlayRun(list, rows, !this.filled.has(list));
    this.filled.add(list);
  }

  show(..._args: any[]): void {
    this.visible = true;
  }

  hide(): void {
    this.visible = false;
  }

  /** The group that shows the panes within this one; comes before the first `addTabPane`. */
  setTabParent(group: Group): void {
    this._stack ??= new TabPaneStack();
    this._stack.setTabParent(group);
  }

  addTabPane(pane: PaneClass | string, param?: unknown, percentHeight?: number): void {
    this._stack!.addTabPane(pane, param, percentHeight);
  }

  showTabView(index: number, ...args: any[]): void {
    this._stack?.showTabView(index, ...args);
  }

  removeAllTabPane(): void {
    this._stack?.removeAllTabPane();
  }
}
