/*
 * Asks for the ranking and fills the list and the player's own row when the answer comes. The
 * answer does not return to the caller: getData only sends, the model raises onRankSuc, and hear
 * has tied that to refresh. So hear runs before refreshOn is set up. A subclass can replace hear
 * and getData and still use refresh.
 */
import type { txranking } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { GameSceneModel } from '../../role/GameSceneModel';
import { ArenaRankItem } from '../../ui/rank/ArenaRankItem';
import { CmnRankHelper } from '../../ui/rank/CmnRankHelper';
import { ChooseCtrl } from './ChooseCtrl';
import { ChooseModel } from './ChooseModel';

const skin = {
  self: { is: 'Self', left: 0, right: 0, top: 0, bottom: 0 },
  scroll: { is: 'ListBox', left: 0, right: 0, top: 0, bottom: 130, parts: { list: { is: 'List', column: { gap: 10 } } } },
  grpOwn: { is: 'Group', left: 0, right: 0, bottom: 4, height: 112 },
} satisfies Parts;

/** Who leads the matches for ranks, and where the player stands. Other rankings bring their own data. */
export class ChooseRankView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  private own: ArenaRankItem | null = null;

  override onAdded(): void {
    this.ui.list.rowClass = ArenaRankItem;
    this.hear();
    // A season may end while the player looks.
    this.refreshOn(this.getData, ...GameSceneModel.ins().newDay);
  }

  protected hear(): void {
    this.observe(ChooseModel.ins().onRankSuc, this.refresh);
  }

  protected getData(): void {
    ChooseCtrl.ins().sendRankMsg();
  }

  /**
   * A message without ranks counts as an empty list. What the server says of the player is laid
   * over the base data, so without it the base data alone fill his row.
   */
  protected refresh({ ranks = [], own }: Partial<txranking.S2c_txranking_rank>): void {
    const { scroll, list, grpOwn } = this.ui, mine = { ...CmnRankHelper.getSelfBaseData(0), ...own };
    const { rank, self } = CmnRankHelper.disposeData([...ranks], mine);
    scroll.empty = Lang.RANK_EMPTY;
    this.fillList(list, rank);
    // The own row is made with the first answer and used again for later ones, so the group never
    // gets a second.
    this.own ??= grpOwn.add(new ArenaRankItem());
    this.own.data = self!;
  }
}
