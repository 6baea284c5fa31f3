import { BraveFightRankItem } from './BraveFightRankItem';
import { BraveFightCtrl } from './BraveFightCtrl';
import { BraveFightModel } from './BraveFightModel';
import { CmnRankHelper, type RankSource } from '../../ui/rank/CmnRankHelper';
import { RankWin, type ShowRanks } from '../../ui/rank/RankWin';

class Hurts extends CmnRankHelper {
  static override getItem = (row: RankSource, isSelf = false) => CmnRankHelper.getItem(row, isSelf, row);
}

/** Who has hurt the boss of the brave most. */
export class BraveFightRankView extends RankWin {
  protected override readonly rowClass = BraveFightRankItem;
  protected override readonly helper = Hurts;

  protected override ask(show: ShowRanks): void {
    const model = BraveFightModel.ins();
    this.observe(model.postUIInfo, () => show(model.uiInfo?.rankInfo, model.uiInfo?.myRank));
    BraveFightCtrl.ins().sendMainUI();
  }
}
