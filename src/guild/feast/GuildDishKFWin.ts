/*
 * Puts together the window for the feast of several servers from its own pane, two shops and one
 * more pane.
 */
import { type Bound, toServers } from './bind';
import { GuildDishKFView } from './GuildDishKFView';
import { GuildDishShopKFView } from './GuildDishShopKFView';
import { GuildDishWin } from './GuildDishWin';
import { NationalDayActShopKFView } from './NationalDayActShopKFView';
import type { DishPane } from './panes';

/** The feast of several servers, with its coins. */
export class GuildDishKFWin extends GuildDishWin {
  /**
   * A pane is given by its class or, as the last one here, by its name as a string.
   */
  static override getPanels(): readonly (DishPane | string)[] {
    return [GuildDishKFView, GuildDishShopKFView, NationalDayActShopKFView, 'TidalTrialView'];
  }

  protected override initDataCC(): Bound {
    return toServers();
  }
}
