/*
 * Shows the ranking list with the player's own row fixed below it. The pane asks the controller
 * for the ranks, and the answer comes back as a model event that showRanks draws.
 */
import type { teammatch } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { GameSceneModel } from '../../role/GameSceneModel';
import { ArenaRankItem } from '../../ui/rank/ArenaRankItem';
import { CmnRankHelper } from '../../ui/rank/CmnRankHelper';
import { TeamArenaCtrl } from './TeamArenaCtrl';
import { TeamArenaModel } from './TeamArenaModel';

/**
 * The list ends 130 above the bottom, which clears the own row: 112 high and 4 from the edge.
 */
const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  scroll: { is: 'ListBox', left: 0, right: 0, top: 0, bottom: 130, parts: { list: { is: 'List', column: { gap: 10 } } } },
  grpOwn: { is: 'Group', left: 0, right: 0, bottom: 4, height: 112 },
} satisfies Parts;

/** Who has the most points in the arena of teams. */
export class TeamAreRankPan extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  private own: ArenaRankItem | null = null;

  override onAdded(): void {
    this.ui.list.rowClass = ArenaRankItem;
    // Set up before refreshOn, so that an answer finds its listener in place.
    TeamArenaModel.ins().onEv('TA_AR_RANK', (ranks: Partial<teammatch.S2c_rank>) => this.showRanks(ranks), this);
    // A season may end while the player looks.
    this.refreshOn(() => TeamArenaCtrl.ins().reqRank(), ...GameSceneModel.ins().newDay);
  }

  private showRanks({ ranks = [], own }: Partial<teammatch.S2c_rank>) {
    const { scroll, list, grpOwn } = this.ui;
    // The ranks are copied so that the message keeps its list whatever the helper does with it.
    // Without an own entry the player is shown with base data for rank 0.
    const { rank, self } = CmnRankHelper.disposeData([...ranks], own ?? CmnRankHelper.getSelfBaseData(0));
    scroll.empty = Lang.RANK_EMPTY;
    this.fillList(list, rank);
    // Created with the first answer and reused afterwards; adding one each time would pile rows up
    // in the group.
    this.own ??= grpOwn.add(new ArenaRankItem());
    this.own.data = self!;
  }
}
