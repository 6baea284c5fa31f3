import { TabWin, tabWindow } from '../../ui/tab/TabWin';
import { TeamAreTeUpAskPan } from './TeamAreTeUpAskPan';
import { TeamAreTeUpOthPan } from './TeamAreTeUpOthPan';
import { TeamAreTeUpOwnPan } from './TeamAreTeUpOwnPan';
import { TeamArenaModel } from './TeamArenaModel';

/** Where teams are formed: who belongs to it, who could be invited, and who wants to join. */
export class TeamAreTeUpView extends TabWin {
  static override skin: object = tabWindow('组队', 960, '我的队伍|邀请玩家|入队申请');
  protected override readonly panes = [TeamAreTeUpOwnPan, TeamAreTeUpOthPan, TeamAreTeUpAskPan];

  override initUI(): void {
    super.initUI();
    this.refreshOn(this.countAsking, ...TeamArenaModel.ins().on('TA_AR_TEAM_OP', 'TA_AR_VIEW_INFO'));
  }

  private countAsking() {
    const { length } = TeamArenaModel.ins().maViInfo?.asking ?? [];
    this.ui.tabs.rows.put(`入队申请${length ? `(${length})` : ''}`, 2);
  }
}
