/*
 * Turns a MatchGoal into the Goal that GoalRow shows, and asks for the reward by the goal's
 * number.
 */
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { PropType } from '../../records/PropType';
import { type Goal, GoalRow } from '../../ui/reward/GoalRow';
import { TeamArenaCtrl } from './TeamArenaCtrl';

export interface MatchGoal {
  /**
   * Counted from 1, and sent to the server as it is.
   */
  readonly no: number;
  readonly least: number;
  readonly count: number;
  readonly rewardNo: number;
  readonly isTaken: boolean;
}

/** So many matches, and what they bring. */
export class TeamAreAwardRow extends GoalRow<MatchGoal> {
  protected goal(): Goal {
    const { least, count, rewardNo, isTaken } = this.data;
    return {
      text: StringUtils.format(Lang.TE_AR_GOAL, least), progress: `${Math.min(count, least)}/${least}`, rewards: PropType.getRewardList(rewardNo),
      isReached: count >= least, isTaken,
    };
  }

  protected claim(): void {
    TeamArenaCtrl.ins().reqAward(this.data.no);
  }
}
