/*
 * Shows the pages of a feast under a row of tabs. Subclasses list the pages in getPanels, and only
 * those that shownPanes lets through get a tab and a pane. Both are built from the same filtered
 * list, so one index serves for tab and page. Taps and the first display both end in setTabAll,
 * which moves the tab bar and the page together.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { ComPopTabTitleItem } from '../../ui/tab/ComPopTabTitleItem';
import type { TabEntry } from '../../ui/tab/TabEntry';
import { type Bound, toGuild } from './bind';
import { type DishPane, shownPanes } from './panes';

export const GuildDishTaskViewSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 680, height: 1060, parts: {
      btnHelp: { is: 'HelpButton', left: 18, top: 6, visible: false },
      eComTab: { is: 'ComPopTabBar', midX: 0, top: 78, width: 632 },
      viewGroup: { is: 'Group', left: 24, right: 24, top: 158, bottom: 26 },
    },
  },
} satisfies Parts;

type Tab = TabEntry & { index: number };

/** Pages of a feast under tabs. */
export abstract class DishTabWin extends BaseWin<typeof GuildDishTaskViewSkin> {
  static override skin: object = GuildDishTaskViewSkin;
  static override readonly keepUnderVisible = true;
  /** The page that is shown. */
  tabIndex = 0;

  abstract getPanels(): readonly DishPane[];

  /** `param` goes to each page. */
  constructor(layer?: null, protected readonly param: unknown[] = []) {
    super(layer);
  }

  protected initDataCC(): Bound {
    return toGuild();
  }

  getTabRenderF(): typeof ComPopTabTitleItem {
    return ComPopTabTitleItem;
  }

  /** A tab for each page that shows. */
  getTabDatas(): Tab[] {
    // The index counts shown pages only: if the second of three is hidden, the third gets 1. Just
    // the first red point number of a page is used, and it may be undefined.
    return shownPanes(this.getPanels()).map(({ titleSource: title, redPointNum: [redNo] = [] }, index) => ({ title, index, redNo }));
  }

  override initView(): void {
    super.initView();
    const panes = shownPanes(this.getPanels()), { eComTab, viewGroup } = this.ui;
    if (!panes.length) return;
    this.setTabParent(viewGroup);
    // The order of adding fixes each page's index, so it must stay the order of getTabDatas.
    for (const pane of panes) this.addTabPane(pane, this.param, 100);
    eComTab.setData({ val: this.getTabDatas(), rendererCls: this.getTabRenderF(), callBack: (tab: Tab) => this.onBarItemTap(tab) });
    // tabIndex may ask for a page that is not there: 3 with two pages becomes 1.
    this.setTabAll(Math.min(this.tabIndex, panes.length - 1));
  }

  setTabAll(index: number): void {
    this.tabIndex = index;
    this.ui.eComTab.setTabIndex(index);
    this.showTabView(index);
  }

  onBarItemTap({ index }: Pick<Tab, 'index'>): void {
    // A tap on the current tab is ignored, so its page is not shown a second time.
    if (index !== this.tabIndex) this.setTabAll(index);
  }
}
