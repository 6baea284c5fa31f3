import { CmnRankHelper, type RankSource } from '../../ui/rank/CmnRankHelper';
import { RankWin, type ShowRanks } from '../../ui/rank/RankWin';
import { JadeThroneCtrl } from './JadeThroneCtrl';
import { JadeThroneModel } from './JadeThroneModel';
import { TrainRankItem } from './TrainRankItem';

class Hurts extends CmnRankHelper {
  static override getItem = (row: RankSource, isSelf = false) => CmnRankHelper.getItem(row, isSelf, row);
}

/** Who has done most to the training dummy. */
export class TrainRankView extends RankWin {
  protected override readonly rowClass = TrainRankItem;
  protected override readonly helper = Hurts;

  protected override ask(show: ShowRanks): void {
    this.observe(JadeThroneModel.ins().setRanks, ({ ranks, myRank }) => show(ranks, myRank));
    JadeThroneCtrl.ins().trainDummyShowRankReq();
  }
}
