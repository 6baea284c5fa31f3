import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import type { PaneClass } from '../../framework/view/TabPaneStack';
import { across } from '../kit/look';

/** Its frame, with the words of its tabs. */
export const tabWindow = (title: string, height: number, items = '') =>
  ({
    backRect: { is: 'Veil' },
    groupBg: {
      is: 'WinFrame', midX: 0, midY: 0, height, title, parts: {
        tabs: { is: 'BoxTabs', ...across, top: 84, items }, viewGroup: { is: 'Group', ...across, top: 156, bottom: 30 },
      },
    },
  }) satisfies Parts;

/** A window that is nothing but panes, each under its tab. */
export abstract class TabWin extends BaseWin<ReturnType<typeof tabWindow>> {
  static override readonly keepUnderVisible: boolean = true;
  protected abstract readonly panes: readonly PaneClass[];

  override initUI(): void {
    super.initUI();
    const { tabs, viewGroup } = this.ui;
    this.setTabParent(viewGroup);
    for (const pane of this.panes) this.addTabPane(pane, undefined, 100);
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.showTabView(data));
  }

  override open(tab = 0): void {
    super.open();
    this.ui.tabs.selectedIndex = tab;
    this.showTabView(tab);
  }
}
