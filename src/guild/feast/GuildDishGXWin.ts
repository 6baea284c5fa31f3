/*
 * Lists the steps of the player's own contribution, with their table, their row class and the
 * request that takes all at once.
 */
import type { RowClass } from '../../engine';
import { DishStepWin } from './DishStepWin';
import { GuildDishGXItem } from './GuildDishGXItem';
import type { Steps } from './feasts';
import { ofGifts } from './steps';

/** What the player gets for the foods that he has brought. */
export class GuildDishGXWin extends DishStepWin {
  override winName = '贡献奖励';
  protected readonly rule = ofGifts;

  get gxCfg(): Steps {
    return this.model.gxCfg;
  }

  /**
   * The rows bind to a feast by themselves, so a subclass that overrides `initDataCC` has to name
   * a matching row class here.
   */
  getGXItem(): new () => GuildDishGXItem {
    return GuildDishGXItem;
  }

  protected getTable(): Steps {
    return this.gxCfg;
  }

  protected getRow(): RowClass {
    return this.getGXItem();
  }

  protected takeAll(): void {
    this.cc.sendGift(0);
  }
}
