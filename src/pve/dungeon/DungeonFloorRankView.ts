/*
 * The ranking window loads its rows page by page. Opening it asks for the page at rank 1;
 * DungeonFloorModel files the replies by rank and announces them, and the whole list known so far
 * is shown again. Scrolling near the end asks for the next page.
 */
import { Lang } from '../../framework/config/Lang';
import { RankWin, type ShowRanks } from '../../ui/rank/RankWin';
import { DungeonFloorCtrl } from './DungeonFloorCtrl';
import { DungeonFloorModel } from './DungeonFloorModel';
import { DungeonFloorRankItem } from './DungeonFloorRankItem';

/** A page more is asked for when the last rows come into sight. */
const PAGE = 50;
const AHEAD = 400;

/** Who has come deepest in this period. */
export class DungeonFloorRankView extends RankWin {
  protected override readonly rowClass = DungeonFloorRankItem;
  private asked = 0;

  override initUI(): void {
    this.winName = Lang.DUNGEON_FLOOR_TITLE_RANK;
    super.initUI();
    this.addEUIEvent(this.ui.scroll, 'scroll', this.scrolled);
  }

  protected override ask(show: ShowRanks): void {
    const model = DungeonFloorModel.ins();
    // The listener stays for later pages too, so askPage need not pass on show.
    model.onEv('update_rank_list', () => show(model.rankInfos, model.myRank), this);
    this.askPage(1);
  }

  private askPage(cursor: number) {
    this.asked = cursor;
    DungeonFloorCtrl.ins().C2sRankInfo(cursor);
  }

  private scrolled() {
    const { scroll, list } = this.ui, known = DungeonFloorModel.ins().rankInfos.length;
    const isEnd = scroll.scrollY + scroll.height > list.contentHeight - AHEAD;
    // The last page must have come in full before another is asked for. After asking from 1, 50
    // known rows lead to 51, and then nothing more is asked until 100 are known. This holds back
    // repeats while scrolling, and a page that is not full ends the loading.
    if (isEnd && known >= this.asked - 1 + PAGE) this.askPage(known + 1);
  }
}
