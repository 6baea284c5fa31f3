import { Lang } from '../../../framework/config/Lang';
import { CmnRankHelper, type RankSource } from '../../../ui/rank/CmnRankHelper';
import { RankWin, type ShowRanks } from '../../../ui/rank/RankWin';
import { PeakCtrl } from '../PeakCtrl';
import { PeakModel } from '../PeakModel';
import { PeakRankItem } from './PeakRankItem';

const ARENA = 2;

/** What a row of these rankings shows besides: the ranking that it belongs to, and its number there. */
export interface PeakRank {
  readonly type: number;
  readonly num: number;
}

type Values = { readonly qualify?: number; readonly set_val?: number };

/** Players of all platforms are asked for in another way than those of the arena. */
class PeakRankHelper extends CmnRankHelper {
  static override getFightType = (): number => 1;
  static override getSerType = (row?: RankSource): number => ((row as Partial<PeakRank> | undefined)?.type === ARENA ? 8 : 19);
}

/** The rankings of the championship, of the arena that lets into it, and of who gives most. */
export class PeakRankView extends RankWin {
  protected override readonly rankings = Lang.PLATFORM_PEAK17;
  protected override readonly rowClass = PeakRankItem;
  protected override readonly helper = PeakRankHelper;
  private shows: ShowRanks | null = null;
  private ranking = 0;

  override initUI(): void {
    super.initUI();
    this.observe(PeakModel.ins().postRank, ({ kind, list, myRank, rank_role, self_rank }) => {
      // The answer for another tab may come late.
      if (kind !== this.ranking + 1) return;
      const row = (one: RankSource & Values) => ({ ...one, type: kind, num: one.qualify ?? one.set_val ?? 0 });
      const own = myRank ?? self_rank;
      this.shows?.((list ?? rank_role ?? []).map(row), own && row(own));
    });
  }

  protected override ask(show: ShowRanks, ranking: number): void {
    this.shows = show;
    this.ranking = ranking;
    PeakCtrl.ins().sendRank((ranking + 1) as 1 | 2 | 3);
  }
}
