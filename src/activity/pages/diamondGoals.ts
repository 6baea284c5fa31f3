/*
 * Turns a list of goals and one running total into list rows, shared by tabs that differ only in
 * wording and in what a take sends. A missing total counts as 0 and a missing list gives no rows.
 */
import { StringUtils } from '../../framework/util/StringUtils';
import { type RewardEntry, RewardHelp } from '../../records/RewardHelp';
import { GoalState } from '../theme/GoalState';
import type { ListRow } from '../theme/ThemeListRow';

interface DiamondGoal {
  readonly get_type: number;
  readonly need: number;
  readonly rinfo: readonly RewardEntry[];
}

/** Goals of so many diamonds, bought or spent: `words` has a place for the amount. */
export function diamondGoals<T extends DiamondGoal>(
  words: string, total = 0, goals: readonly T[] = [], take: (goal: T) => void,
): ListRow[] {
  return goals.map((goal) => {
    const { get_type, need, rinfo } = goal;
    // The progress is capped at the need: a total of 480 reads 200/200 for a need of 200, and
    // 480/600 for 600. Whether a goal can be taken depends on `get_type`, not on this sum.
    return {
      text: StringUtils.format(words, need), progress: `${Math.min(total, need)}/${need}`, rewards: RewardHelp.allRewardInfo(rinfo),
      isReached: get_type === GoalState.READY, isTaken: get_type === GoalState.TAKEN, tap: () => take(goal),
    };
  });
}
