import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { TeamAreTeUpAskPan } from './TeamAreTeUpAskPan';
import { TeamAreTeUpOthPan } from './TeamAreTeUpOthPan';
import { TeamAreTeUpOwnPan } from './TeamAreTeUpOwnPan';
import { TeamArenaModel } from './TeamArenaModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 960, title: '组队', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84 },
      viewGroup: { is: 'Group', ...across, top: 160, bottom: 26 },
    },
  },
} satisfies Parts;

/** Where teams are formed: who belongs to it, who could be invited, and who wants to join. */
export class TeamAreTeUpView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { tabs, viewGroup } = this.ui;
    this.setTabParent(viewGroup);
    for (const pane of [TeamAreTeUpOwnPan, TeamAreTeUpOthPan, TeamAreTeUpAskPan]) this.addTabPane(pane, undefined, 100);
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.showTabView(data));
  }

  override open(tab = 0): void {
    super.open();
    const { length } = TeamArenaModel.ins().maViInfo?.asking ?? [];
    this.ui.tabs.items = `我的队伍|邀请玩家|入队申请${length ? `(${length})` : ''}`;
    this.ui.tabs.selectedIndex = tab;
    this.showTabView(tab);
  }
}
