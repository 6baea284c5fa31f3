import type { Reward } from '../../../bag/rewards';
import type { Player } from '../../../Player';
import { counts } from '../../../rules';
import { renewTasks, unpaid } from '../../../welfare/tasks';

export const TASKS = 72;

/** What the tasks count, by the last digit of their numbers: cleared stages, battles with the great boss, and points. */
function countOf({ state: { legionBoss: { maps, bossFights, points } } }: Player, id: number): number {
  return [Object.values(maps).reduce((sum, { passes }) => sum + passes.length, 0), bossFights, points][(id % 10) - 1] ?? 0;
}

export const goals = counts({ [TASKS]: (player, _, id) => countOf(player, id) });

/** The event is over: answers what was reached and not taken, and all begin anew. */
export function endTasks(player: Player): Reward[] {
  const owed = unpaid(player, TASKS, (_, id) => countOf(player, id));
  renewTasks(player, TASKS);
  return owed;
}
