/*
 * Feeds the shared rank window with the ranks of the relic tower. The observer is set before the
 * request goes out, so the answer finds someone to hand it to show.
 */
import type { jet_throne } from '../../../../build/types/messages';
import { RankWin, type ShowRanks } from '../../../ui/rank/RankWin';
import { RelicCtrl } from '../RelicCtrl';
import { RelicModel } from '../RelicModel';
import { RelicTowerRankItem } from './RelicTowerRankItem';

/** Who has come highest in the relic tower. */
export class RelicTowerRankView extends RankWin {
  protected override readonly rowClass = RelicTowerRankItem;

  protected override ask(show: ShowRanks): void {
    this.observe(RelicModel.ins().postTowerRankInfo, ({ rank_info, own }: Partial<jet_throne.S2c_RankInfo>) => show(rank_info, own));
    RelicCtrl.ins().sendTowerRank();
  }
}
