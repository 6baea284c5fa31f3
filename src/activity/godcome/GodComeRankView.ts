import { Conf } from '../../framework/config/Conf';
import { HurtRankItem } from '../../ui/rank/HurtRankItem';
import type { RankReward } from '../../ui/rank/RankReward';
import { RankWin, type ShowRanks } from '../../ui/rank/RankWin';
import { GodComeCtrl } from './GodComeCtrl';

/** Who has hurt the god of the day most, and what the places bring at the settlement. */
export class GodComeRankView extends RankWin {
  protected override readonly rowClass = HurtRankItem;

  protected override ask(show: ShowRanks): void {
    GodComeCtrl.ins().askRanks(({ rinfo, sinfo }) => show(rinfo, sinfo));
  }

  protected override places(): RankReward[] {
    return Object.values(Conf.GodsRank).map((row) => ({ start: row!.First, end: row!.Last, rewId: row!.RewardNo }));
  }
}
