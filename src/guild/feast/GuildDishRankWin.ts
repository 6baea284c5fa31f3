/*
 * Holds two tabs, the ranking of guilds and the rewards for their places. Subclasses replace the
 * panes through `getPanels`, and the title is taken from `winName`.
 */
import { DishTabWin } from './DishTabWin';
import { GuildDishGRankView } from './GuildDishGRankView';
import { GuildDishGRewardRankView } from './GuildDishGRewardRankView';
import type { DishPane } from './panes';

/** Whose pots are the fullest, and what that brings. */
export class GuildDishRankWin extends DishTabWin {
  override winName = '帮派排名';

  constructor(layer?: null, ...param: unknown[]) {
    super(layer, param);
  }

  getPanels(): readonly DishPane[] {
    return [GuildDishGRankView, GuildDishGRewardRankView];
  }

  override initUI(): void {
    super.initUI();
    this.setTitle(this.winName);
  }
}
