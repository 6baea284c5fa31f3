/*
 * Turns one grade into a goal with text, progress and rewards, and sends the claim for it.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { PropType } from '../../records/PropType';
import { GoalRow } from '../../ui/reward/GoalRow';
import { ChooseCtrl } from './ChooseCtrl';

export interface GradeGoal {
  readonly grade: number;
  /** The most points that the player has had. */
  readonly best: number;
  readonly isTaken: boolean;
}

/** A grade, and what it brings once. */
export class ChooseGradeRow extends GoalRow<GradeGoal> {
  protected override goal() {
    // Progress is capped at the goal: with Point 1000, a best of 1300 shows 1000/1000 and is
    // reached, while 800 shows 800/1000 and is not.
    const { grade, best, isTaken } = this.data, { Name, Point, RewardNo = 0 } = Conf.TXRankingGrade[grade]!;
    return {
      text: StringUtils.format(Lang.CHOOSE_GRADE_GOAL, Name, Point), progress: `${Math.min(best, Point)}/${Point}`,
      rewards: PropType.getRewardList(RewardNo), isReached: best >= Point, isTaken,
    };
  }

  protected override claim(): void {
    // The row does not mark itself as taken; the reply goes to ChooseModel, and ChooseGradeView
    // then fills its list anew.
    ChooseCtrl.ins().sendFstRewMsg(this.data.grade);
  }
}
