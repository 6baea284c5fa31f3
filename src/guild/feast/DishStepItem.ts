/*
 * Turns one step of a feast into the goal that a GoalRow shows, with wording and rule supplied by
 * the subclass.
 */
import { PropType } from '../../records/PropType';
import { type Goal, GoalRow } from '../../ui/reward/GoalRow';
import { type Bound, toGuild } from './bind';
import type { Step, StepRule } from './steps';

/** A step of a feast with its reward. */
export abstract class DishStepItem extends GoalRow<Step> {
  /**
   * This runs during construction, before the fields of a subclass are set, so an override of
   * initDataCC must not rely on them.
   */
  protected readonly model = this.initDataCC().model;
  protected readonly cc = this.initDataCC().cc;
  protected abstract readonly rule: StepRule;
  protected abstract words(): Pick<Goal, 'text' | 'progress'>;

  protected initDataCC(): Bound {
    return toGuild();
  }

  protected goal(): Goal {
    const { data, model, rule } = this;
    return {
      ...this.words(), rewards: PropType.getRewardList(data.RewardNo!),
      isReached: model.isRunning && rule.isReached(model, data), isTaken: rule.isTaken(model, data),
    };
  }
}
