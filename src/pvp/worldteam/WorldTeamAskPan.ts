/*
 * Lists the requests and invitations that wait for the player. Its rows come from the lobby
 * answers in WorldTeamModel, and news of the team makes it ask for them again.
 */
import type { Parts } from '../../engine';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { WorldTeamCtrl } from './WorldTeamCtrl';
import { WorldTeamModel } from './WorldTeamModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 0, bottom: 0, parts: { list: { is: 'List', rowClass: 'WorldTeamAskRow', column: { gap: 10 } } },
  },
} satisfies Parts;

/** Who wants to join, or wants the player in his own team. */
export class WorldTeamAskPan extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    const model = WorldTeamModel.ins(), { scroll, list } = this.ui;
    scroll.empty = '还没有申请和邀请';
    this.observe(model.lobby, (found) => this.fillList(list, found.asking ?? []));
    // Whoever was answered is gone.
    this.observe(model.teamBattleArena, () => WorldTeamCtrl.ins().askLobby());
    // Asked after both observers are set, so the first answer is not missed. Asking without a name
    // also clears the name last sought.
    WorldTeamCtrl.ins().askLobby();
  }
}
