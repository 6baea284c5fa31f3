import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { across } from '../../ui/kit/look';
import { EndLessTrialFriTabFriPan } from './EndLessTrialFriTabFriPan';
import { EndLessTrialFriTabOwnPan } from './EndLessTrialFriTabOwnPan';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1000, title: '支援英雄', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84, items: '好友支援|我的支援' },
      viewGroup: { is: 'Group', ...across, top: 156, bottom: 30 },
    },
  },
} satisfies Parts;

/** Heroes of friends, and the one whom the player lends: for the trial (1), or for the camps. */
export class EndLessTrialFriendView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  static viewType = 1;

  static showView(viewType: number): void {
    EndLessTrialFriendView.viewType = viewType;
    Vopen('EndLessTrialFriendView');
  }

  override initUI(): void {
    super.initUI();
    const { tabs, viewGroup } = this.ui;
    this.setTabParent(viewGroup);
    this.addTabPane(EndLessTrialFriTabFriPan, undefined, 100);
    this.addTabPane(EndLessTrialFriTabOwnPan, undefined, 100);
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.showTabView(data));
  }

  override open(): void {
    super.open();
    this.ui.tabs.selectedIndex = 0;
    this.showTabView(0);
  }
}
