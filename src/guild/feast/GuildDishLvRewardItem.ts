/*
 * One level of the pot as a step with a reward: its words, its progress and its claim.
 */
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { DishStepItem } from './DishStepItem';
import { ofLevels } from './steps';

/** A level of the pot. */
export class GuildDishLvRewardItem extends DishStepItem {
  protected readonly rule = ofLevels;

  protected words() {
    const { model: { pot, feast }, data: { no } } = this;
    // The level is capped at the step: a pot at level 7 shows 5/5 for step 5.
    return { text: StringUtils.format(Lang[feast.words.level], no), progress: `${Math.min(pot.level, no)}/${no}` };
  }

  protected claim(): void {
    this.cc.sendLevel(this.data.no);
  }
}
