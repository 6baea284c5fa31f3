/*
 * Shows the arena's ranking: the first three on a podium, the others in a list, and the player's
 * own row below. `show` draws what `ArenaModel` holds at that moment, and each posted ranking
 * draws it again. A new day asks the server anew, so an open ranking moves on by itself.
 */
import type { Parts } from '../../engine';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { GameSceneModel } from '../../role/GameSceneModel';
import { across } from '../../ui/kit/look';
import { ArenaRankItem } from '../../ui/rank/ArenaRankItem';
import { CmnRankHelper } from '../../ui/rank/CmnRankHelper';
import { ArenaCtrl } from './ArenaCtrl';
import { ArenaModel } from './ArenaModel';

const ON_PODIUM = 3;

const skin = {
  self: { is: 'Self', left: 0, right: 0, top: 0, bottom: 0 },
  podium: { is: 'Podium', midX: 0, top: 6 },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 452, bottom: 12, parts: {
      scroll: { is: 'ListBox', ...across, top: 22, bottom: 144, parts: { list: { is: 'List', column: { gap: 10 } } } },
      grpOwn: { is: 'Group', ...across, bottom: 20, height: 112 },
    },
  },
} satisfies Parts;

/** Who leads the arena, and where the player stands. */
export class ArenaRankView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  /**
   * Made at the first `show` and reused later; `show` runs again with each ranking, and a new row
   * each time would pile up in `grpOwn`.
   */
  private own: ArenaRankItem | null = null;

  override onAdded(): void {
    this.ui.list.rowClass = ArenaRankItem;
    this.observe(ArenaModel.ins().postRank, () => this.show());
    this.refreshOn(() => ArenaCtrl.ins().sendRankMsg(), ...GameSceneModel.ins().newDay);
  }

  override show(): void {
    super.show();
    // Before the first answer `ArenaRank` is undefined; the default lets the podium and the list
    // be filled from an empty ranking.
    const { podium, scroll, list, grpOwn } = this.ui, { ArenaRank = [], SelfRank } = ArenaModel.ins().arenaInfo;
    const { rank, self } = CmnRankHelper.disposeData(ArenaRank, SelfRank);
    podium.show(ArenaRank.slice(0, ON_PODIUM), ({ integral }) => StringUtils.format(Lang.ARENA_POINTS, integral));
    scroll.empty = Lang.RANK_EMPTY;
    // Goes on where the podium stops: of ten entries the list gets the last seven, of three or
    // fewer none.
    this.fillList(list, rank.slice(ON_PODIUM));
    this.own ??= grpOwn.add(new ArenaRankItem());
    if (self) this.own.data = self;
  }
}
