/*
 * Fills the common ranking window with one contest's results and place rewards. The request goes
 * out in ask, and the reply reaches the window through the callback kept in shown.
 */
import { Conf } from '../../framework/config/Conf';
import type { RankReward } from '../../ui/rank/RankReward';
import { RankWin, type ShowRanks } from '../../ui/rank/RankWin';
import { ChampionCtrl } from './ChampionCtrl';
import { ChampionModel } from './ChampionModel';
import { bandsOf } from './bandsOf';
import { Contest } from './championRecords';

/** How all have come out in the last contest, and what the places bring. */
export class ChampionRankView extends RankWin {
  private type = 0;
  /**
   * The callback of the latest ask. It is null until the first one, and a RANK_BACK that comes
   * earlier does nothing.
   */
  private shown: ShowRanks | null = null;

  override initUI(): void {
    super.initUI();
    const model = ChampionModel.ins();
    model.onEv('RANK_BACK', () => this.shown?.(model.rank?.Rinfo, model.rank?.Sinfo), this);
  }

  override open(type: number): void {
    // Set before the window opens, since ask and places both depend on it.
    this.type = type;
    super.open(0);
  }

  protected override ask(show: ShowRanks): void {
    this.shown = show;
    ChampionCtrl.ins().sendRankMsg(this.type);
  }

  protected override places(): readonly RankReward[] {
    return placesOf(this.type);
  }
}

export function placesOf(type: number): RankReward[] {
  if (type === Contest.TOP_TEAM) return bandsOf(Conf.WorldChampionRankReward1);
  // A band without To covers one place: From 4 alone becomes 4 to 4. A type without an entry gives
  // an empty list.
  return (Conf.ChampionPlaceData[type]?.Places ?? []).map(({ From: start, To: end = start, RewardNo: rewId }) => ({ start, end, rewId }));
}
