import type { RankReward } from '../../ui/rank/RankReward';
import { RankWin, type ShowRanks } from '../../ui/rank/RankWin';
import { FateDuelCtrl } from './FateDuelCtrl';
import { FateDuelModel } from './FateDuelModel';
import { FateDuelRankItem } from './FateDuelRankItem';

/** Who has most points in a duel of fate, and what the places bring at its end. */
export class FateDuelRankView extends RankWin {
  protected override readonly rowClass = FateDuelRankItem;

  protected override ask(show: ShowRanks): void {
    this.observe(FateDuelModel.ins().postRankDetailBack, ({ rinfo, myrank }) => show(rinfo, myrank));
    FateDuelCtrl.ins().sendRankDetail();
  }

  protected override places(): RankReward[] {
    const { rinfo = [] } = FateDuelModel.ins().rankReward ?? {};
    return rinfo.map(({ rankl: start, rankr: end, rinfo: entries }) => ({ start, end, entries }));
  }
}
