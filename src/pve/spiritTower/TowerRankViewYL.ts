/*
 * Fills the common ranking window with the tower's data: the places from the server through
 * TowerYLCtrl and TowerYLModel, the rewards from SpiritRewardData.
 */
import { Conf } from '../../framework/config/Conf';
import type { RankReward } from '../../ui/rank/RankReward';
import { RankWin, type ShowRanks } from '../../ui/rank/RankWin';
import { TowerHelperYL } from './TowerHelperYL';
import { TowerRankItemYL } from './TowerRankItemYL';
import { TowerYLCtrl } from './TowerYLCtrl';
import { TowerYLModel } from './TowerYLModel';

/** Who has climbed the spirit tower highest, and what the places get. */
export class TowerRankViewYL extends RankWin {
  protected override readonly rowClass = TowerRankItemYL;

  protected override ask(show: ShowRanks): void {
    const model = TowerYLModel.ins();
    // Observed before the request goes out, so that its reply can't be missed. The player's own
    // place is read when the reply arrives.
    this.observe(model.postSetRankListBack, (ranks) => show(ranks, model.myRankInfo));
    TowerYLCtrl.ins().requestTowerRank();
  }

  protected override places(): RankReward[] {
    return TowerHelperYL.getRankRewadDatas().map((no) => {
      const { Start: start, End: end, Reward: rewId } = Conf.SpiritRewardData[no]!;
      return { start, end, rewId };
    });
  }
}
