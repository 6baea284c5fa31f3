/*
 * Rewards tasks that begin anew each day and adds 10 points for each one collected; the points
 * reach steps that have rewards of their own. Finishing a task is not enough for its points: they
 * come with the request that collects it. Whether something is open, ready or taken is not stored
 * but worked out from the deeds of the day, the points and the two lists of what was collected.
 */
import { drawReward, type Reward, showRewards } from '../../bag/rewards';
import type { Player } from '../../Player';
import { ofToday } from '../../pve/days';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { type Deed, doneToday } from '../../welfare/tasks';
import { Activity } from '../Activity';

interface Own {
  day: number;
  /** The tasks of that day that are done with, and the points of all days. */
  taken: number[];
  points: number;
  /**
   * Holds the point values of the collected steps, such as 50 or 120, not their positions. It
   * outlasts the day as the points do; clearing it would let a step be collected again.
   */
  steps: number[];
}

const State = { OPEN: 0, READY: 1, TAKEN: 2 } as const;
const POINTS = 10;

/** They begin anew each day. */
const tasks: readonly { title: string; deed: Deed; need: number; jump: number; reward: number }[] = [
  { title: '今日赢得5场战斗', deed: 'win', need: 5, jump: 1501, reward: 13348 },
  { title: '今日英雄升级3次', deed: 'train', need: 3, jump: 1503, reward: 13349 },
  { title: '今日完成2次悬赏', deed: 'bounty', need: 2, jump: 1009, reward: 13350 },
  { title: '今日快速挂机1次', deed: 'hook', need: 1, jump: 1502, reward: 13348 },
  { title: '今日在商店购买1次', deed: 'shop', need: 1, jump: 1491, reward: 13349 },
];
/** What the points of the whole event bring. Nine full days are enough for all. */
const steps = [[50, 13351], [120, 13352], [200, 13353], [300, 13354], [450, 13355]] as const;

const today = (player: Player, own: Own) => ofToday(own, player.world, { taken: [] });

function tasksOf(player: Player, own: Own) {
  const { taken } = today(player, own);
  return tasks.map(({ deed, reward, ...task }, i) => {
    const taskId = i + 1, progress = Math.min(task.need, doneToday(player, deed));
    // TAKEN is tested first because progress stays full after collecting. Six wins against a need
    // of 5 count as 5, which is READY until the task's number is in taken.
    const get_type = taken.includes(taskId) ? State.TAKEN : progress >= task.need ? State.READY : State.OPEN;
    return { taskId, progress, get_type, act_value: POINTS, rinfo: drawReward(reward), ...task };
  });
}

const stepsOf = ({ points, steps: taken }: Own) => steps.map(([act_value, reward_no]) => (
  { act_value, reward_no, get_type: taken.includes(act_value) ? State.TAKEN : points >= act_value ? State.READY : State.OPEN }));
const isReady = ({ get_type }: { get_type: number }) => get_type === State.READY;

/** Tasks of each day; their points drive the beast of the old year away. */
export const yearTasks = new Activity({
  kind: 147, places: { firework: 1 },
  name: '爆竹驱年', help: 4788, image: 'newyear_village', own: (): Own => ({ day: 0, taken: [], points: 0, steps: [] }),
  reds: { 35147: (player, own) => tasksOf(player, own).some(isReady) || stepsOf(own).some(isReady) },
  tell: (player, own) => ({ act_value: own.points, tinfo: tasksOf(player, own), ainfo: stepsOf(own) }),
  owed(player, own): Reward[] {
    // Tasks that are done but not collected count with their points here: 40 points and two ready
    // tasks make 60, so the step at 50 is paid as well. The copy leaves the stored points as they
    // are.
    const ready = tasksOf(player, own).filter(isReady), reached = stepsOf({ ...own, points: own.points + ready.length * POINTS });
    return [...ready.flatMap(({ rinfo }) => rinfo), ...reached.filter(isReady).flatMap(({ reward_no }) => drawReward(reward_no))];
  },
});

export default handlers({
  1597: yearTasks.answer,

  1599(player, { taskId, ...question }) {
    // tasksOf goes through today, so taken already belongs to the current day when the number is
    // added to it below.
    const { tab, own } = yearTasks.asked(player, question), task = tasksOf(player, own).find((one) => one.taskId === taskId);
    if (!task || !isReady(task)) return refuse(5200);
    own.taken.push(taskId);
    own.points += POINTS;
    showRewards(player, task.rinfo);
    return yearTasks.told(player, tab);
  },

  1598(player, { act_value, ...question }) {
    const { tab, own } = yearTasks.asked(player, question), step = stepsOf(own).find((one) => one.act_value === act_value);
    // Points are compared and not spent: 130 of them open the steps at 50 and 120, which can be
    // collected in either order.
    if (!step || !isReady(step)) return refuse(5200);
    own.steps.push(act_value);
    showRewards(player, drawReward(step.reward_no));
    return yearTasks.told(player, tab);
  },

  // Only a deed that one of the tasks counts causes a message.
  does: (player, deed) => void (tasks.some((task) => task.deed === deed) && yearTasks.push(player, 1606)),
});
