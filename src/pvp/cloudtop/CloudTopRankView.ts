/*
 * Shows the whole ladder in the common rank window, with a line above it that counts down to the
 * end. The window asks for ranks through `ask`, which keeps the callback and sends the request;
 * the answer arrives later as an event. Its rows are gathered by place and handed to that
 * callback, and `Places` then turns them into ranked rows.
 */
import type { cloudtop_arena } from '../../../build/types/messages';
import { Label } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { utilHooks } from '../../framework/util/utilHooks';
import { onPaper } from '../../ui/kit/look';
import type { RankSource } from '../../ui/rank/CmnRankHelper';
import { RankWin, type ShowRanks } from '../../ui/rank/RankWin';
import { LeagueRankHelper } from '../platform/LeagueRankHelper';
import { CloudTopCtrl } from './CloudTopCtrl';
import { CLOUD_FIGHT, CloudTopModel, LAST_PLACE } from './CloudTopModel';
import { CloudTopRankItem } from './CloudTopRankItem';

type Ranks = Partial<cloudtop_arena.S2c_cloudtop_arena_rank>;

/** Reads the ladder: each of its places has a row. */
class Places extends LeagueRankHelper {
  static override getRank = (row: RankSource): number => (row as Partial<cloudtop_arena.Rank>).cloud_rank ?? 0;
  static override getFightType = (): number => CLOUD_FIGHT;
  static override disposeData(rows: RankSource[], self?: RankSource | null) {
    // Each row is copied before it gets its `rank`, so the gathered messages stay as they came.
    const known = rows.map((row) => ({ ...row, rank: this.getRank(row) }));
    // An empty answer takes the parent's way; only when somebody is known are the rows handed on
    // together with LAST_PLACE.
    return known.length ? this.disposeDiscontinuity(known, LAST_PLACE, self) : super.disposeData([], self);
  }
}

/** All places of the ladder, and the player's own. */
export class CloudTopRankView extends RankWin {
  override titNameSource = 'img_biaoti_phb_ysz_png';
  protected override readonly rowClass = CloudTopRankItem;
  protected override readonly helper = Places;
  /** Who was seen on each place, as long as the window is open. */
  private readonly known = new Map<number, cloudtop_arena.Rank>();
  /**
   * Kept from `ask` until an answer comes, and used again for each later one.
   */
  private show: ShowRanks | undefined;

  override initUI(): void {
    super.initUI();
    const { groupBg, scroll } = this.ui, label = groupBg.add(Object.assign(new Label(), { ...onPaper.note, midX: 0, top: 84 }));
    const { etime = 0 } = CloudTopModel.ins().mainUi ?? {}, settled = () => (label.text = Lang.CLOUD_TOP_TIP12);
    scroll.top = 122;
    showTimeLeft(label, etime, { words: Lang.CLOUD_TOP_TIP11, done: settled });
    // Covers an end that has already passed, and also a model without main info, where `etime`
    // falls back to 0.
    if (etime <= utilHooks.serverTime()) settled();
    this.observe(CloudTopModel.ins().postCloudtoparenaRank, ({ rinfo = [], sinfo }: Ranks) => {
      // A later answer replaces only the places it names. If 1 to 50 came first and then 40 to 60,
      // sixty rows are shown, with 40 to 50 taken from the second.
      for (const one of rinfo) this.known.set(one.cloud_rank, one);
      this.show?.([...this.known.values()], sinfo);
    });
  }

  protected override ask(show: ShowRanks): void {
    this.show = show;
    CloudTopCtrl.ins().sendCloudtoparenaRank();
  }
}
