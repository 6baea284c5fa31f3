/*
 * Ranking window fed by a model: it listens to the model's main post, then sends the request that
 * brings the data.
 */
import { HurtRankItem } from '../../ui/rank/HurtRankItem';
import { BraveFightCtrl } from './BraveFightCtrl';
import { BraveFightModel } from './BraveFightModel';
import { RankWin, type ShowRanks } from '../../ui/rank/RankWin';

/** Who has hurt the boss of the brave most. */
export class BraveFightRankView extends RankWin {
  protected override readonly rowClass = HurtRankItem;

  protected override ask(show: ShowRanks): void {
    const model = BraveFightModel.ins();
    // Listening comes before asking. While uiInfo is unset, show gets undefined for both
    // arguments.
    this.observe(model.postUIInfo, () => show(model.uiInfo?.rankInfo, model.uiInfo?.myRank));
    BraveFightCtrl.ins().sendMainUI();
  }
}
