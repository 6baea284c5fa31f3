import { GuildDishGRankZTView } from './GuildDishGRankZTView';
import { GuildDishGRewardRankZTView } from './GuildDishGRewardRankZTView';
import { GuildDishRankWin } from './GuildDishRankWin';
import type { DishPane } from './panes';

/** The guilds of a theme event: opened with its number, its tab and its kind. */
export class GuildDishRankZTWin extends GuildDishRankWin {
  readonly themeId: unknown;
  readonly tab_no: unknown;
  readonly subType: unknown;

  constructor(layer?: null, ...place: unknown[]) {
    super(layer, place);
    [this.themeId, this.tab_no, this.subType] = place;
  }

  override open(..._place: number[]): void {
    super.open();
  }

  override getPanels(): readonly DishPane[] {
    return [GuildDishGRankZTView, GuildDishGRewardRankZTView];
  }
}
