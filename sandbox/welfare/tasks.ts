import type { sent } from '../../build/types/messages';
import type { TaskInfo } from '../../build/types/tables';
import { drawReward, handOver, type Reward } from '../bag/rewards';
import { tables } from '../data';
import type { Player } from '../Player';
import { gameDay, gameWeek } from '../pve/days';
import { lastWon } from '../pve/levels';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { counts, handlers } from '../rules';
import { slice } from '../slice';
import { contractPoints } from './contractPoints';

export type Deed = NonNullable<TaskInfo['Deed']>;

/** What was done and paid since a day or a week began, or ever. */
interface Period {
  no: number;
  done: Partial<Record<Deed, number>>;
  /** The rounds that the player has been paid for, as "id lv". */
  taken: string[];
  /** Those that he has been told of. */
  told: string[];
  chests: number[];
}

declare module '../slice' {
  interface State {
    /** By the type of tasks that begin anew; 0 for all others. */
    tasks: Record<number, Period>;
  }
}

export const tasks = slice('tasks', () => ({}));

const Status = { TAKEN: 1, OPEN: 2, READY: 3 } as const;
const DAY = 1;
const WEEK = 2;
const TOWER = 21;
const BLESSINGS = 43;
const MAZE = 63;
const MAIN_TOWER = 5;

/** The heroes of a career who have reached a level. */
function heroesFor({ state }: Player, { Hero }: TaskInfo): number {
  const { Career, Grade } = Hero!;
  return state.heroes.list.filter((hero) => hero.Grade >= Grade && tables.HeroData[hero.HeroNo]!.Career === Career).length;
}

export const goals = counts({
  [TOWER]: ({ state }) => state.tower.lv[MAIN_TOWER] ?? 0,
  [BLESSINGS]: heroesFor,
  [MAZE]: ({ state }) => state.maze.passed,
});

/** What is no deed but where the player stands. */
const standing: Partial<Record<Deed, (player: Player) => number>> = {
  grade: (player) => numberOf(player, 'Grade'),
  pass: (player) => lastWon(player)?.PassNum ?? 0,
};

/** Days and weeks begin anew at five in the morning. */
function periodOf({ state: { tasks }, world }: Player, type: number): Period {
  const key = type === DAY || type === WEEK ? type : 0, no = [0, gameDay(world), gameWeek(world)][key]!, last = tasks[key];
  return last?.no === no ? last : (tasks[key] = { no, done: {}, taken: [], told: [], chests: [] });
}

/** Some wait for the guardian. */
const isThere = ({ state }: Player, { Guardian: lv }: TaskInfo) => !lv || lv === state.guardian.lv + 1;
const allRows = (player: Player) =>
  Object.entries(tables.TaskInfo).flatMap(([id, row]: [string, TaskInfo]) => (isThere(player, row) ? [{ id: Number(id), row }] : []));
const rowsOf = (player: Player, type: number) => allRows(player).filter(({ row }) => row.TaskType === type);

function taskOf(player: Player, id: number, row: TaskInfo): sent.task.Task {
  const { taken, done } = periodOf(player, row.TaskType), { Deed: deed } = row;
  const told = player.world.rules.counts[row.TaskType]?.(player, row, id) ?? (deed && (standing[deed]?.(player) ?? done[deed])) ?? 0;
  const { count, end } = typeof told === 'number' ? { count: told, end: 0 } : told;
  const rounds = Object.keys(row.TaskLv).map(Number), lv = rounds.find((no) => !taken.includes(`${id} ${no}`)) ?? rounds.at(-1)!;
  const { MaxProgress: most } = row.TaskLv[lv]!;
  const status = taken.includes(`${id} ${lv}`) ? Status.TAKEN : count >= most ? Status.READY : Status.OPEN;
  return { id, lv, progress: Math.min(count, most), status, ...(end && { end_time: end }) };
}

/** The tasks of a type, as messages tell of them. */
export function tasksOf(player: Player, type: number): sent.task.S2c_task_MainUI {
  const list = rowsOf(player, type).map(({ id, row }) => taskOf(player, id, row));
  return { type, tasks: list, ...(tables.TaskChestData[type] && { chests: chestsOf(player, type) }) };
}

function chestsOf(player: Player, type: number): sent.task.Chests {
  const { taken, chests } = periodOf(player, type);
  const pointsOf = (paid: string) => {
    const [id, lv] = paid.split(' ').map(Number), row = tables.TaskInfo[id!];
    return row?.TaskType === type ? (row.TaskLv[lv!]?.Points ?? 0) : 0;
  };
  return { points: taken.reduce((sum, paid) => sum + pointsOf(paid), 0), taken: chests };
}

/** Has the player reached what a task wants, paid for it or not? */
export const isReached = (player: Player, task: number): boolean =>
  taskOf(player, task, tables.TaskInfo[task]!).status !== Status.OPEN;

/** All tasks of a type begin anew. Answers what they would still have brought. */
export function renewTasks(player: Player, type: number): Reward[] {
  const period = periodOf(player, type), own = rowsOf(player, type);
  const rounds = own.flatMap(({ id, row }) => Object.entries(row.TaskLv).map(([lv, { Rewards }]) => ({ key: `${id} ${lv}`, Rewards })));
  const open = rounds.filter(({ key }) => !period.taken.includes(key));
  for (const list of ['taken', 'told'] as const) period[list] = period[list].filter((key) => !rounds.some((round) => round.key === key));
  return open.flatMap(({ Rewards }) => drawReward(Rewards));
}

/** How often the player has done it today. */
export const doneToday = (player: Player, deed: Deed): number => periodOf(player, DAY).done[deed] ?? 0;

/** The same since he has begun. */
export const doneEver = (player: Player, deed: Deed): number => periodOf(player, 0).done[deed] ?? 0;

/** The tasks of a type have got on, by a rule of their own. */
export const tellTasks = (player: Player, type: number): void => player.push(603, tasksOf(player, type));

/** A floor of a tower was won. */
export function tellGoals(player: Player, kind: number): void {
  if (kind === MAIN_TOWER) tellTasks(player, TOWER);
}

/** The player has done something so many times: the tasks that count it get on, and who has fulfilled one is told. */
export function did(player: Player, deed: Deed, times = 1): void {
  const counting = allRows(player).filter(({ row }) => row.Deed === deed);
  for (const type of [0, DAY, WEEK]) {
    const { done } = periodOf(player, type);
    done[deed] = (done[deed] ?? 0) + times;
  }
  const now = counting.map(({ id, row }) => taskOf(player, id, row));
  for (const type of new Set(counting.map(({ row }) => row.TaskType))) {
    player.push(529, { type, tasks: now.filter((_, i) => counting[i]!.row.TaskType === type) });
  }
  now.forEach(({ id, lv, status }, i) => {
    const { told } = periodOf(player, counting[i]!.row.TaskType), round = `${id} ${lv}`;
    if (status !== Status.READY || told.includes(round)) return;
    told.push(round);
    player.push(124, { id, lv });
  });
}

interface Claim { id: number; lv: number; type: number }

/** Pays for all of these, or for none. */
function take(player: Player, claims: readonly Claim[]): sent.task.S2c_task_Rewards {
  if (!claims.length) refuse(2106);
  const rewards = claims.flatMap(({ id, lv, type }) => {
    const row = tables.TaskInfo[id];
    if (row?.TaskType !== type || !isThere(player, row)) refuse(2106);
    const now = taskOf(player, id, row);
    if (now.lv !== lv || now.status !== Status.READY) refuse(2106);
    periodOf(player, type).taken.push(`${id} ${lv}`);
    return drawReward(row.TaskLv[lv]!.Rewards);
  });
  const rinfo = handOver(player, rewards), types = [...new Set(claims.map(({ type }) => type))];
  for (const { claimed } of player.world.rules.times) for (const type of types) claimed?.(player, type);
  return { lists: types.map((type) => tasksOf(player, type)), rinfo };
}

/** All that can be taken of a type. */
export function takeReady(player: Player, type: number): sent.task.S2c_task_Rewards {
  const ready = tasksOf(player, type).tasks?.filter(({ status }) => status === Status.READY) ?? [];
  return take(player, ready.map(({ id, lv }) => ({ id, lv, type })));
}

function takeChests(player: Player, type: number, nos: readonly number[]): sent.task.S2c_task_Rewards {
  const { chests } = periodOf(player, type), { points } = chestsOf(player, type);
  if (!nos.length) refuse(2106);
  const rewards = nos.flatMap((no) => {
    const chest = tables.TaskChestData[type]?.[no];
    if (!chest || points < chest.Points || chests.includes(no)) refuse(2106);
    chests.push(no);
    return [...drawReward(chest.RewardNo), ...contractPoints(player, type)];
  });
  const rinfo = handOver(player, rewards);
  return { lists: [tasksOf(player, type)], rinfo };
}

export default handlers({
  enters(player) {
    if (!periodOf(player, DAY).done.login) did(player, 'login');
  },

  paid: (player, yuan) => did(player, 'pay', yuan),

  122: (player, { type }) => tasksOf(player, type),

  121: (player, claim) => take(player, [claim]),

  2309: (player, { tasks = [] }) => take(player, tasks.map(({ taskNo: id, taskLv: lv, taskType: type }) => ({ id, lv, type }))),

  2037: (player, { type }) => takeReady(player, type),

  123: (player, { type, no }) => takeChests(player, type, [no]),

  2036: (player, { type }) => {
    const { points, taken = [] } = chestsOf(player, type), all = Object.entries(tables.TaskChestData[type] ?? {});
    const ready = all.filter(([no, { Points }]) => points >= Points && !taken.includes(Number(no)));
    return takeChests(player, type, ready.map(([no]) => Number(no)));
  },
});
