/*
 * Changes the settings and the panes together. The parent's initView picks the first tab by
 * baseCfg, so the daily pane must stay at index 0 and the phase pane at 1.
 */
import { Conf } from '../../framework/config/Conf';
import { GuildDishTaskDayKFView } from './GuildDishTaskDayKFView';
import { GuildDishTaskPhaseKFView } from './GuildDishTaskPhaseKFView';
import { GuildDishTaskWin } from './GuildDishTaskWin';
import type { Base } from './feasts';
import type { DishPane } from './panes';

/** The same at the feast of several servers. */
export class GuildDishTaskKFWin extends GuildDishTaskWin {
  override get baseCfg(): Base {
    return Conf.CGluttonFeastBase;
  }

  override getPanels(): readonly DishPane[] {
    return [GuildDishTaskDayKFView, GuildDishTaskPhaseKFView];
  }
}
