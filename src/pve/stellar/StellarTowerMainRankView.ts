/*
 * Fills the ranking window for the stellar tower. `ask` keeps the callback that it is given and
 * sends the request; the reply passes through the model's `getRankCB`, and the observer hands it
 * to that callback.
 */
import type { skycracktower } from '../../../build/types/messages';
import { RankWin, type ShowRanks } from '../../ui/rank/RankWin';
import { StellarTowerCtrl } from './StellarTowerCtrl';
import { StellarTowerModel } from './StellarTowerModel';
import { StellarTowerRankItem } from './StellarTowerRankItem';

/** Who has come furthest in the stellar tower. */
export class StellarTowerMainRankView extends RankWin {
  protected override readonly rowClass = StellarTowerRankItem;
  /**
   * Does nothing until `ask` has put in the real callback, so an earlier reply is dropped.
   */
  private show: ShowRanks = () => {};

  override initUI(): void {
    super.initUI();
    this.observe(StellarTowerModel.ins().getRankCB, ({ list, own }: Partial<skycracktower.S2c_ranks>) => this.show(list, own));
  }

  protected override ask(show: ShowRanks): void {
    this.show = show;
    StellarTowerCtrl.ins().sendGetRank();
  }
}
