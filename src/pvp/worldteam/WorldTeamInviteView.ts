import { TabWin, tabWindow } from '../../ui/tab/TabWin';
import { WorldTeamAskPan } from './WorldTeamAskPan';
import { WorldTeamMemberPan } from './WorldTeamMemberPan';
import { WorldTeamSearchPan } from './WorldTeamSearchPan';

/** Where teams of all servers are formed: founded, joined and filled. */
export class WorldTeamInviteView extends TabWin {
  static override skin: object = tabWindow('组队大厅', 960, '我的队伍|邀请玩家|消息');
  protected override readonly panes = [WorldTeamMemberPan, WorldTeamSearchPan, WorldTeamAskPan];
}
