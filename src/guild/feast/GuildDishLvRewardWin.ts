/*
 * Lists the rewards for the pot's levels, with their table, their row class and the request that
 * takes all at once.
 */
import type { RowClass } from '../../engine';
import { DishStepWin } from './DishStepWin';
import { GuildDishLvRewardItem } from './GuildDishLvRewardItem';
import type { Steps } from './feasts';
import { ofLevels } from './steps';

/** What all get for the levels of the pot. */
export class GuildDishLvRewardWin extends DishStepWin {
  override winName = '火锅奖励';
  protected readonly rule = ofLevels;

  get lvCfg(): Steps {
    return this.model.lvCfg;
  }

  /**
   * Window and rows each find their feast through their own `initDataCC`, so a subclass has to
   * change both together.
   */
  getItem(): new () => GuildDishLvRewardItem {
    return GuildDishLvRewardItem;
  }

  protected getTable(): Steps {
    return this.lvCfg;
  }

  protected getRow(): RowClass {
    return this.getItem();
  }

  protected takeAll(): void {
    this.cc.sendLevel(0);
  }
}
