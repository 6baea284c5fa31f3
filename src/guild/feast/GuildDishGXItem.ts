/*
 * One step of the player's own contribution: its words, its progress and the claim of its reward.
 */
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { DishStepItem } from './DishStepItem';
import { ofGifts } from './steps';

/** So much must the player have brought. */
export class GuildDishGXItem extends DishStepItem {
  protected readonly rule = ofGifts;

  protected words() {
    const { model: { given }, data: { Exp } } = this;
    // Progress is capped at the goal: with 150 given and a goal of 100 it reads 100/100.
    return { text: StringUtils.format(Lang.FEAST_GIVEN, Exp), progress: `${Math.min(given, Exp)}/${Exp}` };
  }

  protected claim(): void {
    this.cc.sendGift(this.data.no);
  }
}
