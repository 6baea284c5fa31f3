/*
 * Swaps both tabs of the ranking window for those of the feast of several servers; the rest is
 * inherited.
 */
import { GuildDishGRankKFView } from './GuildDishGRankKFView';
import { GuildDishGRewardRankKFView } from './GuildDishGRewardRankKFView';
import { GuildDishRankWin } from './GuildDishRankWin';
import type { DishPane } from './panes';

/** The same at the feast of several servers. */
export class GuildDishRankKFWin extends GuildDishRankWin {
  override getPanels(): readonly DishPane[] {
    return [GuildDishGRankKFView, GuildDishGRewardRankKFView];
  }
}
