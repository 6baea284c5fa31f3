/*
 * Shows the ranking as a list with the player's own row fixed below it. The tab observes the
 * model, then requests the ranking; when it arrives, a shared helper splits it into the rows of
 * the list and the player's own entry.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { full } from '../../ui/kit/look';
import { CmnRankHelper } from '../../ui/rank/CmnRankHelper';
import { ExpeditionCtrl } from './ExpeditionCtrl';
import { ExpeditionModel } from './ExpeditionModel';

const skin = {
  self: { is: 'Self', ...full },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 0, bottom: 130, parts: { list: { is: 'List', rowClass: 'ExpeditionRankItem', column: { gap: 10 } } },
  },
  own: { is: 'ExpeditionRankItem', left: 0, right: 0, bottom: 0, visible: false },
} satisfies Parts;

/** Who has come furthest, and where the player stands. */
export class ExpeditionRankView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    this.observe(ExpeditionModel.ins().updateRankData, this.showRanks);
    ExpeditionCtrl.ins().sendRank();
  }

  private showRanks() {
    const { list, scroll, own } = this.ui, { allRankList, myRankInfo } = ExpeditionModel.ins();
    // The helper gets a copy of the list, so whatever it does to the order or length of its array
    // leaves the model's list alone.
    const { rank, self } = CmnRankHelper.disposeData([...allRankList], myRankInfo);
    scroll.empty = Lang.RANK_EMPTY;
    this.fillList(list, rank);
    // Without an entry of his own the row is hidden and its data is not touched, so it is never
    // handed an empty value.
    own.visible = !!self;
    if (self) own.data = self;
  }
}
