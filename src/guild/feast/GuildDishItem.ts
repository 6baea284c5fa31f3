/*
 * Shows a food with the number held and the experience it brings, and gives one piece on a tap.
 * The tap is checked here against the feast's state, the stock and the daily limit before the
 * controller sends it. Subclasses change just the feast that the item is bound to.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../records/PropItemInfo';
import { firstShort } from '../../ui/cost/firstShort';
import { price } from '../../ui/cost/price';
import { onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { type Bound, toGuild } from './bind';

export interface Food {
  foodNo: number;
  ItemNo: number;
  Exp: number;
  /**
   * How many the player has; at 0 the icon is greyed.
   */
  held: number;
}

const skin = {
  self: { is: 'Self', width: 108, height: 138, childrenTouchable: false },
  icon: { is: 'BasePropItem', midX: 0, top: 4 },
  labExp: { is: 'Label', ...onPaper.good, size: 22, midX: 0, bottom: 2 },
} satisfies Parts;

/** A food that the player may have: a tap puts one into the pot. */
export class GuildDishItem extends BaseItemRender<Food, typeof skin> {
  static override skin: object = skin;
  /**
   * Runs while the object is being built, so an override of `initDataCC` must not rely on fields
   * of its own class.
   */
  protected readonly model = this.initDataCC().model;
  protected readonly cc = this.initDataCC().cc;

  protected initDataCC(): Bound {
    return toGuild();
  }

  protected override addEvents(): void {
    this.addTouchEvent(this, this.give);
  }

  protected override dataChanged(): void {
    const { icon, labExp } = this.ui, { ItemNo, Exp, held } = this.data;
    icon.data = PropItemInfo.createCfgItem(ItemNo, held, false);
    icon.greyed = !held;
    labExp.text = `+${Exp}`;
  }

  private give() {
    const { model, data: { foodNo, ItemNo, Exp } } = this;
    if (!model.isRunning) return Toast.popError(4971);
    if (firstShort([price(ItemNo, 1)])) return;
    // Reaching the limit exactly is allowed: with a limit of 100 and 90 brought today, a food of
    // 10 passes and one of 11 is refused.
    if (model.dayExp + Exp > model.baseCfg.DailyLimitExp) return Toast.popError(4973);
    // The event waits for the server's reply, by which time the model already holds the new state.
    this.cc.sendFoods([{ foodNo, count: 1 }], () => model.dispatch('FOOD_GIVEN', this, 1));
  }
}
