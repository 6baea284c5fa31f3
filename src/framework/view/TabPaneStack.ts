import { Group, type Parts, Widget } from '../../engine';
import { Lang } from '../config/Lang';
import { DisplayUtils } from '../util/DisplayUtils';
import type { BaseTabPane } from './BaseTabPane';
import { EasyLoading, LoadingType } from './EasyLoading';
import { tellFailure } from './loadResource';
import { viewCode } from './ViewCode';

export type PaneClass = new (...args: any[]) => BaseTabPane;

interface Registered {
  /** The class, or its name where it lies in another feature. */
  readonly clazz: PaneClass | string;
  readonly param: unknown;
  readonly ph: number | undefined;
}

/** Stands in the place of a pane that is still to be built. */
const comingSkin = {
  self: { is: 'Self', left: 0, right: 0, top: 0, bottom: 0 },
  card: {
    is: 'Group', midX: 0, midY: -40, width: 460, height: 300, parts: {
      imgBack: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/paper-small' },
      grpNote: {
        is: 'Group', midX: 0, midY: 0, column: { gap: 8, alignX: 'middle' }, parts: {
          imgNote: { is: 'Picture', source: 'kit/empty' }, labNote: { is: 'Label', size: 24, colour: 0x655239 },
        },
      },
    },
  },
} satisfies Parts;

/** The tab panes of a window or of a pane: each is made when it is first shown, and kept. */
export class TabPaneStack {
  private _tabPanelTemp: Registered[] = [];
  private readonly _tabPanel = new Map<number, BaseTabPane>();
  private _tabParent: Group | null = null;
  private _currTabIndex = -1;
  private coming = 0;

  /** Is the code of a pane still on its way? */
  get isComing(): boolean {
    return this.coming > 0;
  }

  /** The pane of the next tab, with what its constructor takes: one value or a list of them. */
  addTabPane(clazz: PaneClass | string, param?: unknown, ph?: number): void {
    this._tabPanelTemp.push({ clazz, param, ph });
  }

  /** A pane that is made already. */
  addTabPane2(pane: BaseTabPane, index: number, ph?: number): void {
    this._tabPanel.set(index, pane);
    if (ph !== undefined) pane.percentHeight = ph;
  }

  /** The group that shows the current pane. */
  setTabParent(group: Group): void {
    this._tabParent = group;
  }

  showTabView(index: number, ...args: unknown[]): void {
    this._currTabIndex = index;
    const pane = this._tabPanel.get(index) ?? this.make(index, args);
    if (!pane || !this._tabParent) return;
    this.removeAllTabView();
    this._tabParent.add(pane);
    pane.onAdded(...args);
  }

  getTabPaneIndex(): number {
    return this._currTabIndex;
  }

  isShowTab(index: number): boolean {
    return this._currTabIndex === index;
  }

  getCurPanel(): BaseTabPane | undefined {
    return this._tabPanel.get(this._currTabIndex);
  }

  /** Takes out the pane that is shown. */
  removeAllTabView(): void {
    const shown = this._tabParent?.at(0) as Partial<BaseTabPane> | null | undefined;
    shown?.removeSelf?.();
    shown?.onRemoved?.();
    // What it shows now, out of sight, must not move for ever.
    if (shown instanceof Group) DisplayUtils.cleanView(shown);
  }

  /** Forgets every pane. */
  removeAllTabPane(): void {
    this.removeAllTabView();
    this._tabPanel.clear();
    this._tabPanelTemp = [];
  }

  private make(index: number, args: unknown[]): BaseTabPane | undefined {
    const registered = this._tabPanelTemp[index];
    if (!registered) return undefined;
    const { clazz, param, ph } = registered;
    const type = typeof clazz === 'string' ? (viewCode.find(clazz) as PaneClass | null) : clazz;
    if (!type && !viewCode.knows(clazz as string)) this.showComing(clazz as string);
    else if (!type) {
      void this.bring(clazz as string).then((isThere) => {
        if (isThere && this._tabPanelTemp[index] === registered && this.isShowTab(index)) this.showTabView(index, ...args);
      });
    }
    if (!type) return undefined;
    const pane = new type(...(Array.isArray(param) ? param : [param]));
    this.addTabPane2(pane, index, ph);
    return pane;
  }

  private showComing(name: string) {
    console.info(`${name} is still to come`);
    this.removeAllTabView();
    const place = this._tabParent?.add(new Widget<typeof comingSkin>());
    if (!place) return;
    place.skin = comingSkin;
    place.ui.labNote.text = Lang.COMING_SOON;
  }

  private async bring(name: string): Promise<boolean> {
    this.coming++;
    EasyLoading.ins().showLoading(LoadingType.RESOURCES);
    try {
      return !!(await viewCode.load(name));
    } catch (error) {
      void tellFailure(error);
      return false;
    } finally {
      this.coming--;
      EasyLoading.ins().hideLoading();
    }
  }
}
