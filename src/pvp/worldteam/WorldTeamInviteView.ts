import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { WorldTeamAskPan } from './WorldTeamAskPan';
import { WorldTeamMemberPan } from './WorldTeamMemberPan';
import { WorldTeamSearchPan } from './WorldTeamSearchPan';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 960, title: '组队大厅', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84, items: '我的队伍|邀请玩家|消息' },
      viewGroup: { is: 'Group', ...across, top: 160, bottom: 26 },
    },
  },
} satisfies Parts;

/** Where teams of all servers are formed: founded, joined and filled. */
export class WorldTeamInviteView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { tabs, viewGroup } = this.ui;
    this.setTabParent(viewGroup);
    for (const pane of [WorldTeamMemberPan, WorldTeamSearchPan, WorldTeamAskPan]) this.addTabPane(pane, undefined, 100);
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.showTabView(data));
  }

  override open(tab = 0): void {
    super.open();
    this.ui.tabs.selectedIndex = tab;
    this.showTabView(tab);
  }
}
