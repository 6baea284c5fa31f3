import type { RowTap } from '../../engine';
import { SoundId } from '../../framework/sound/SoundId';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { BaseWin } from '../../framework/view/BaseWin';
import type { PaneClass } from '../../framework/view/TabPaneStack';
import type { ViewClass } from '../../framework/view/View';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import type { TabEntry } from '../../ui/tab/TabEntry';
import { AbattoirMainViewSkin } from './AbattoirMainViewSkin';

const SHOP = 'CloudTopShopView';
const WIDTH = 138;

/** A tab: a page of the window, or without one the shop. */
export interface ContestPage extends TabEntry {
  /** The class, or its name where it lies in another feature. */
  readonly pane?: PaneClass | string;
  readonly titleImg?: string;
  /** The number of its rules. */
  readonly help?: number;
}

/** The window of a contest of all platforms. Its shop opens above it; the page before comes back when that closes. */
export abstract class PlatformMainView extends BaseWin<typeof AbattoirMainViewSkin> {
  static override skin: object = AbattoirMainViewSkin;
  protected abstract readonly pages: readonly ContestPage[];
  private shown = -1;

  override initUI(): void {
    super.initUI();
    const { grpPanel, tabs } = this.ui;
    this.setTabParent(grpPanel);
    for (const { pane } of this.pages) if (pane) this.addTabPane(pane, undefined, 100);
    tabs.rows.replaceAll(this.pages.map((page) => ({ width: WIDTH, ...page })));
    this.addTouchList(tabs, ({ index }: RowTap<unknown>) => this.choose(index));
  }

  override open(page = 0): void {
    super.open();
    this.shown = -1;
    this.turnTo(page);
    Vmgr.off('close', this.onClosed, this);
    Vmgr.on('close', this.onClosed, this);
  }

  override close(): void {
    super.close();
    Vmgr.off('close', this.onClosed, this);
  }

  private choose(index: number) {
    SoundMgr.ins().playSoundById(SoundId.TAP);
    if (index === this.shown) return;
    if (this.pages[index]!.pane) this.turnTo(index);
    else Vopen(SHOP);
  }

  private turnTo(index: number) {
    const { titleImg = '', help = 0 } = this.pages[index]!, panes = this.pages.filter(({ pane }) => pane);
    this.shown = this.ui.tabs.selectedIndex = index;
    this.setImgTitle(titleImg);
    this.setBtnHelp(help);
    this.showTabView(panes.indexOf(this.pages[index]!));
  }

  private onClosed({ data }: { data: ViewClass }) {
    if (data.name === SHOP) this.ui.tabs.selectedIndex = this.shown;
  }
}
