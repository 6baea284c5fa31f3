/*
 * Turns a WorldGrade into the text, progress and rewards that GoalRow displays, and sends the
 * claim for the grade to WorldTeamCtrl.
 */
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { PropType } from '../../records/PropType';
import { type Goal, GoalRow } from '../../ui/reward/GoalRow';
import { WorldTeamCtrl } from './WorldTeamCtrl';

export interface WorldGrade {
  readonly grade: number;
  readonly name: string;
  readonly least: number;
  readonly point: number;
  readonly rewardNo: number;
  readonly isReached: boolean;
  readonly isTaken: boolean;
}

/** A grade, and what it brings. */
export class WorldTeamGradeRow extends GoalRow<WorldGrade> {
  protected goal(): Goal {
    // Progress stops at the goal: 268 points towards 200 read "200/200". A grade that needs 0
    // points shows no progress at all.
    const { name, least, point, rewardNo, isReached, isTaken } = this.data;
    return {
      text: StringUtils.format(Lang.WORLDTEAM_GRADE, name), progress: least ? `${Math.min(point, least)}/${least}` : '',
      rewards: PropType.getRewardList(rewardNo), isReached, isTaken,
    };
  }

  protected claim(): void {
    // Only the number of the grade goes out; isTaken comes in anew with the row's next data.
    WorldTeamCtrl.ins().takeReward(this.data.grade);
  }
}
