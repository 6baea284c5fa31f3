/*
 * Works out how far a player is with the goals of type 2063, and pays for them and for the boxes
 * that their points fill. Progress is not counted separately: it is the difference between the
 * deeds of now and the snapshot in `player.state.merged.before`. Claims and purchases are kept
 * beside it, in `goals` and `boxes`. The claiming handlers check against a fresh standing, write
 * the claim down, and only then call `reward`, which works the standing out again for the answer.
 */
import type { sent } from '../../build/types/messages';
import type { TaskInfo } from '../../build/types/tables';
import { drawReward, type Reward, showRewards } from '../bag/rewards';
import { tables } from '../data';
import type { Player } from '../Player';
import { lastWon } from '../pve/levels';
import { refuse } from '../Refusal';
import { numberOf, pay } from '../role/role';
import { handlers } from '../rules';
import { lightMerged, mergedOf } from './merged';
import { comes } from './tasks';

/** How often the player has done things, and won battles of each type. */
export interface Deeds {
  done: Record<string, number>;
  won: Record<number, number>;
}

const GOALS = 2063;
const LAST_DAY = 7;
const Status = { TAKEN: 1, OPEN: 2, READY: 3 } as const;

export function deedsOf(player: Player): Deeds {
  const { tasks, battles } = player.state;
  // `grade` and `pass` are present levels, not counted deeds; written after the spread, they win
  // over stored keys of the same name. Both maps are copies, so a result kept as a snapshot stays
  // as it was while the player goes on.
  return { done: { ...tasks[0]?.done, grade: numberOf(player, 'Grade'), pass: lastWon(player)?.PassNum ?? 0 }, won: { ...battles.won } };
}

const rowsUntil = (day: number) => Object.entries(tables.TaskInfo)
  .filter(([, { TaskType, Merge }]: [string, TaskInfo]) => TaskType === GOALS && Merge!.Day <= day)
  .map(([id, row]: [string, TaskInfo]) => ({ id: Number(id), row, round: row.TaskLv[1]! }));

/** How far the player is with all goals until that day. */
function standing(player: Player, day: number) {
  const own = player.state.merged, now = deedsOf(player), rows = rowsUntil(day);
  // A key missing on either side counts as 0, so a deed first done after the snapshot counts in
  // full.
  const since = (kind: keyof Deeds, key: string | number) => ((now[kind] as any)[key] ?? 0) - ((own.before[kind] as any)[key] ?? 0);
  const goals = rows.map(({ id, row: { Merge }, round: { Type, MaxProgress: most } }): sent.mergeactivity.Goal => {
    const times = own.goals[id] ?? 0;
    // A goal with a `Type` is bought, not reached: its value is the purchases left, and it never
    // becomes READY. With a maximum of 3 and one bought it shows 2 and OPEN; the third purchase
    // makes it TAKEN.
    if (Type) return { taskNo: id, taskLv: 1, value: most - times, status: times < most ? Status.OPEN : Status.TAKEN };
    // With a maximum of 10, 40 before and 47 now give 7 and OPEN; 55 now would give 15, which is
    // cut to 10 and READY.
    const value = Math.min(most, Merge!.Fight ? since('won', Merge!.Fight) : since('done', Merge!.Deed!));
    return { taskNo: id, taskLv: 1, value, status: times ? Status.TAKEN : value < most ? Status.OPEN : Status.READY };
  });
  // A goal brings its points once, however many times it was bought.
  const val = rows.reduce((sum, { id, round: { Points = 0 } }) => sum + (own.goals[id] ? Points : 0), 0);
  return { val, boxes: own.boxes, goals };
}

/** The same for the days that have come. */
function goalsOf(player: Player) {
  const { own, day, left } = mergedOf(player, GOALS);
  return { own, day, left, state: standing(player, day) };
}

const isReady = ({ status }: sent.mergeactivity.Goal) => status === Status.READY;
const readyBoxes = ({ val, boxes }: ReturnType<typeof standing>) =>
  Object.entries(tables.TaskChestData[GOALS]!).filter(([no, { Points }]) => val >= Points && !boxes.includes(Number(no)));

/** Can a goal be claimed, or a box be opened? */
export function isGoalReady(player: Player): boolean {
  const { state } = goalsOf(player);
  return state.goals.some(isReady) || readyBoxes(state).length > 0;
}

/** What goals and boxes still bring when all is over. */
export function owedGoals(player: Player): Reward[] {
  const ready = standing(player, LAST_DAY).goals.filter(isReady);
  // Marked before the standing is worked out again, because the points of these goals can fill
  // further boxes.
  for (const { taskNo } of ready) player.state.merged.goals[taskNo] = 1;
  const boxes = readyBoxes(standing(player, LAST_DAY)).map(([, { RewardNo }]) => RewardNo);
  return [...ready.map(({ taskNo }) => tables.TaskInfo[taskNo]!.TaskLv[1]!.Rewards), ...boxes].flatMap(drawReward);
}

/** A goal of a day that has come. */
function goalOf(player: Player, id: number, lv: number) {
  const { own, state: { goals } } = goalsOf(player);
  // Goals are listed with `taskLv` 1 alone, so another level is refused here, before the table is
  // read with it.
  const goal = goals.find((one) => one.taskNo === id && one.taskLv === lv) ?? refuse(8202);
  return { own, goal, round: tables.TaskInfo[id]!.TaskLv[lv]! };
}

function reward(player: Player, no: number): sent.mergeactivity.S2c_seven_change {
  showRewards(player, drawReward(no));
  lightMerged(player);
  return goalsOf(player).state;
}

export default handlers({
  2029(player) {
    comes(player);
    const { day, left, state } = goalsOf(player);
    return { act_lefttime: left, day_no: Math.min(day, LAST_DAY), state };
  },

  2030(player, { taskNo, taskLv }) {
    const { own, goal, round } = goalOf(player, taskNo, taskLv);
    if (goal.status !== Status.READY) refuse(2106);
    own.goals[taskNo] = 1;
    return reward(player, round.Rewards);
  },

  2031(player, { taskNo, taskLv }) {
    const { own, goal, round } = goalOf(player, taskNo, taskLv);
    if (!round.Type) refuse(203);
    if (goal.status === Status.TAKEN) refuse(202);
    if (numberOf(player, 'Vip') < (round.VipLimit ?? 0)) refuse(8204);
    pay(player, 'RealYuanBao', round.Price!);
    own.goals[taskNo] = (own.goals[taskNo] ?? 0) + 1;
    return reward(player, round.Rewards);
  },

  2032(player, { no }) {
    const { own, state } = goalsOf(player), box = tables.TaskChestData[GOALS]![no];
    if (!box || state.val < box.Points || own.boxes.includes(no)) refuse(2106);
    own.boxes.push(no);
    return reward(player, box.RewardNo);
  },
});
