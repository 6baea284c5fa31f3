import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { MercenaryApplyPane } from './MercenaryApplyPane';
import { MercenaryLeasePane } from './MercenaryLeasePane';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 980, title: '佣兵消息', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84, items: '收到的申请|出借的英雄' },
      viewGroup: { is: 'Group', ...across, top: 156, bottom: 30 },
    },
  },
} satisfies Parts;

/** The player's own heroes: who wants to hire them, and who has. */
export class MercenaryMessageView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { tabs, viewGroup } = this.ui;
    this.setTabParent(viewGroup);
    this.addTabPane(MercenaryApplyPane, undefined, 100);
    this.addTabPane(MercenaryLeasePane, undefined, 100);
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.showTabView(data));
  }

  override open(): void {
    super.open();
    this.ui.tabs.selectedIndex = 0;
    this.showTabView(0);
  }
}
