/*
 * Supplies a ranking window with its row class and its data.
 */
import { RankWin, type ShowRanks } from '../../ui/rank/RankWin';
import { JadeThroneCtrl } from './JadeThroneCtrl';
import { JadeThroneModel } from './JadeThroneModel';
import { TrainRankItem } from './TrainRankItem';

/** Who has done most to the training dummy. */
export class TrainRankView extends RankWin {
  protected override readonly rowClass = TrainRankItem;

  protected override ask(show: ShowRanks): void {
    // Subscribed before the request goes out, so that the answer finds its listener.
    this.observe(JadeThroneModel.ins().setRanks, ({ ranks, myRank }) => show(ranks, myRank));
    JadeThroneCtrl.ins().trainDummyShowRankReq();
  }
}
