/*
 * Fills the tab's list with the players who have asked to join, as the model's team info names
 * them, and fills it again when a team action or a new view info arrives.
 */
import type { Parts } from '../../engine';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { TeamArenaModel } from './TeamArenaModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 0, bottom: 0, empty: '还没有人申请加入', parts: {
      list: { is: 'List', rowClass: 'TeamAreAskRow', column: { gap: 10 } },
    },
  },
} satisfies Parts;

/** Who wants to join the player's team. */
export class TeamAreTeUpAskPan extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    // Both events are fired after maViInfo was replaced, so the callback reads the model anew;
    // without any info the list gets an empty array.
    this.refreshOn(() => this.fillList(this.ui.list, TeamArenaModel.ins().maViInfo?.asking ?? []), ...TeamArenaModel.ins().on('TA_AR_TEAM_OP', 'TA_AR_VIEW_INFO'));
  }
}
