import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import type { PaneClass } from '../../framework/view/TabPaneStack';
import { across } from '../../ui/kit/look';
import { EndLessTrialRankPan } from './EndLessTrialRankPan';
import { EndLessTrialRewardPan } from './EndLessTrialRewardPan';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1060, parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84, items: '排行|奖励' },
      viewGroup: { is: 'Group', ...across, top: 156, bottom: 24 },
    },
  },
} satisfies Parts;

/** A ranking, and what its places bring. Other modes bring their own panes. */
export class EndLessTrialRankRewardView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_paihangbang_ysz_png';
  /** The ranking first, then its rewards. */
  protected readonly panes: readonly PaneClass[] = [EndLessTrialRankPan, EndLessTrialRewardPan];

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
