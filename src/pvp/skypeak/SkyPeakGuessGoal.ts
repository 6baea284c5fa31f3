/*
 * Fills a row of the goals for right guesses with its text, progress and rewards, and claims the
 * reward through the controller.
 */
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { PropType } from '../../records/PropType';
import { GoalRow } from '../../ui/reward/GoalRow';
import { SkyPeakCtrl } from './SkyPeakCtrl';

export interface GuessGoal {
  readonly count: number;
  readonly RewardNo: number;
  /** So many times has the player guessed right. */
  readonly right: number;
  readonly isTaken: boolean;
}

/** So many right guesses, and what they bring. */
export class SkyPeakGuessGoal extends GoalRow<GuessGoal> {
  protected override goal() {
    // Progress is capped at the goal: 7 right guesses for a goal of 5 read 5/5.
    const { count, RewardNo, right, isTaken } = this.data;
    return {
      text: StringUtils.format(Lang.SKYPEAK_GUESS_GOAL, count), progress: `${Math.min(right, count)}/${count}`,
      rewards: PropType.getRewardList(RewardNo), isReached: right >= count, isTaken,
    };
  }

  protected override claim(): void {
    // The count itself names the goal to the server. It must not be 0, which would merely ask.
    SkyPeakCtrl.ins().sendGuessReward(this.data.count);
  }
}
