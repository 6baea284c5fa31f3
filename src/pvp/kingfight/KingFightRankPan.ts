/*
 * Shows the ranking of the king fight, with the player's own row fixed below the list. Once added,
 * the pane observes the model's rank post and requests the ranks; the post leads to showRanks,
 * which reads what the model has stored.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { CmnRankHelper } from '../../ui/rank/CmnRankHelper';
import { KingFightCtrl } from './KingFightCtrl';
import { KingFightModel } from './KingFightModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 0, bottom: 130, parts: {
      list: { is: 'List', rowClass: 'KingFightRankItem', column: { gap: 10 } },
    },
  },
  own: { is: 'KingFightRankItem', left: 0, right: 0, bottom: 4 },
} satisfies Parts;

/** The king, and who sits closest to him. */
export class KingFightRankPan extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    // Observed before the request goes out, so that the answer finds a listener.
    this.observe(KingFightModel.ins().postRefreshRank, () => this.showRanks());
    KingFightCtrl.ins().sendGetRank();
  }

  private showRanks() {
    const { scroll, list, own } = this.ui, { rankData: { ranks = [], own: place = 0 } = {}, occupiedRoodId: rid } = KingFightModel.ins();
    scroll.empty = Lang.RANK_EMPTY;
    // The rank follows from the array order: index 0 becomes rank 1, replacing a rank already in
    // the player data.
    this.fillList(list, ranks.map((player, i) => CmnRankHelper.getItem({ ...player, rank: i + 1 })));
    // Until ranks have come, the player's place is 0.
    own.data = CmnRankHelper.getItem({ ...CmnRankHelper.getSelfBaseData(place), srvname: '', rid }, true);
  }
}
