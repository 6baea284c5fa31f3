/*
 * Sends the purchase through the controller of this feast and asks its model whether it runs. Both
 * must point to the same feast, as the parent's buttons depend on isRunning and their taps end in
 * sendCC.
 */
import type { limitfeast } from '../../../build/types/messages';
import { GuildDishKFCtrl } from './GuildDishKFCtrl';
import { GuildDishKFModel } from './GuildDishKFModel';
import { GuildDishShopItem } from './GuildDishShopItem';

/** The same at the feast of several servers. */
export class GuildDishShopKFItem extends GuildDishShopItem {
  protected override sendCC(pack: limitfeast.Pack): void {
    GuildDishKFCtrl.ins().sendShopBuy(pack);
  }

  protected override get isRunning(): boolean {
    return GuildDishKFModel.ins().isRunning;
  }
}
