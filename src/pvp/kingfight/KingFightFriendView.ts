import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { KingFightFriTabBtn } from './KingFightFriTabBtn';
import { KingFightFriTabFriPan } from './KingFightFriTabFriPan';
import { KingFightFriTabOwnPan } from './KingFightFriTabOwnPan';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1000, title: '支援英雄', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84, rowClass: 'KingFightFriTabBtn' },
      viewGroup: { is: 'Group', ...across, top: 156, bottom: 30 },
    },
  },
} satisfies Parts;

const TITLES = ['好友支援', '我的支援'];

/** Heroes of friends for the king fight, and the one whom the player lends. */
export class KingFightFriendView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { tabs, viewGroup } = this.ui;
    this.setTabParent(viewGroup);
    this.addTabPane(KingFightFriTabFriPan, undefined, 100);
    this.addTabPane(KingFightFriTabOwnPan, undefined, 100);
    tabs.rows.replaceAll(TITLES.map((title, i) => ({ title, redNo: KingFightFriTabBtn.rpNos[i] })));
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.showTabView(data));
  }

  override open(): void {
    super.open();
    this.ui.tabs.selectedIndex = 0;
    this.showTabView(0);
  }
}
