/*
 * Shows the cup ranking in the common rank window. ask keeps the callback it is given and sends
 * the request; the answer comes later through onGetRank and is passed to that callback.
 */
import { RankWin, type ShowRanks } from '../../ui/rank/RankWin';
import { AbattoirCtrl } from './AbattoirCtrl';
import { AbattoirModel, type Ranks } from './AbattoirModel';
import { AbattoirRankItem } from './AbattoirRankItem';
import { LeagueRankHelper } from './LeagueRankHelper';

/** The best of the tiers, and where the player stands. */
export class AbattoirRankView extends RankWin {
  override titNameSource = 'img_biaoti_phb_ysz_png';
  protected override readonly rowClass = AbattoirRankItem;
  protected override readonly helper = LeagueRankHelper;
  private show: ShowRanks | undefined;

  override initUI(): void {
    super.initUI();
    // AbattoirServerRankView listens to the same event, so one may come before ask has set show.
    // It is then dropped.
    this.observe(AbattoirModel.ins().onGetRank, ({ rank_role, self_rank }: Ranks) => this.show?.(rank_role, self_rank));
  }

  protected override ask(show: ShowRanks): void {
    this.show = show;
    AbattoirCtrl.ins().sendGetRank();
  }
}
