/*
 * Puts three panes, for the player's own team, for finding players and for requests, behind the
 * tabs of one window.
 */
import { TabWin, tabWindow } from '../../ui/tab/TabWin';
import { WorldTeamAskPan } from './WorldTeamAskPan';
import { WorldTeamMemberPan } from './WorldTeamMemberPan';
import { WorldTeamSearchPan } from './WorldTeamSearchPan';

const MESSAGES_RED = 33503;

/** Where teams of all servers are formed: founded, joined and filled. */
export class WorldTeamInviteView extends TabWin {
  static override skin: object = tabWindow('组队大厅', 960);
  protected override readonly panes = [WorldTeamMemberPan, WorldTeamSearchPan, WorldTeamAskPan];

  override initUI(): void {
    super.initUI();
    // Titles stand in the order of panes, since a tab finds its pane by position. Only the third
    // carries a red dot.
    this.ui.tabs.rows.replaceAll(['我的队伍', '邀请玩家', { title: '消息', redNo: MESSAGES_RED }]);
  }
}
