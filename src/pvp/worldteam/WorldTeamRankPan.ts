/*
 * Shows the ranking of teams, with the player's own team pinned below the list. It listens to
 * ranks first and then asks for them, and each answer redraws both parts.
 */
import type { teambattlearena } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { across } from '../../ui/kit/look';
import { WorldTeamCtrl } from './WorldTeamCtrl';
import { WorldTeamModel } from './WorldTeamModel';

const skin = {
  self: { is: 'Self', left: 0, right: 0, top: 0, bottom: 0 },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 14, bottom: 12, parts: {
      scroll: {
        is: 'ListBox', ...across, top: 22, bottom: 154, parts: { list: { is: 'List', rowClass: 'WorldTeamRankRow', column: { gap: 10 } } },
      },
      own: { is: 'WorldTeamRankRow', ...across, bottom: 20, visible: false },
    },
  },
} satisfies Parts;

/** Which teams have the most points. */
export class WorldTeamRankPan extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    // The listener has to stand before the request, or a quick answer could go unheard.
    this.observe(WorldTeamModel.ins().ranks, (ranks) => this.showRanks(ranks));
    WorldTeamCtrl.ins().askRanks();
  }

  private showRanks({ ranks = [], own: mine }: Partial<teambattlearena.S2c_rank>) {
    const { scroll, list, own } = this.ui;
    scroll.empty = Lang.RANK_EMPTY;
    this.fillList(list, ranks);
    own.visible = !!mine;
    if (mine) own.data = mine;
    // The pinned row is 116 high and sits 20 above the edge, so it reaches up to 136; 154 leaves a
    // gap of 18. Without it the list gets that room back.
    scroll.bottom = mine ? 154 : 22;
  }
}
