import { TabWin, tabWindow } from '../../ui/tab/TabWin';
import { TeamAreTeUpAskPan } from './TeamAreTeUpAskPan';
import { TeamAreTeUpOthPan } from './TeamAreTeUpOthPan';
import { TeamAreTeUpOwnPan } from './TeamAreTeUpOwnPan';
import { TeamArenaModel } from './TeamArenaModel';

/** Where teams are formed: who belongs to it, who could be invited, and who wants to join. */
export class TeamAreTeUpView extends TabWin {
  static override skin: object = tabWindow('组队', 960);
  protected override readonly panes = [TeamAreTeUpOwnPan, TeamAreTeUpOthPan, TeamAreTeUpAskPan];

  override open(tab = 0): void {
    const { length } = TeamArenaModel.ins().maViInfo?.asking ?? [];
    this.ui.tabs.items = `我的队伍|邀请玩家|入队申请${length ? `(${length})` : ''}`;
    super.open(tab);
  }
}
