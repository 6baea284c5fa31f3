import type { sent } from '../../build/types/messages';
import type { TaskInfo } from '../../build/types/tables';
import { Func } from '../../src/gate/Func';
import { MAIN_TOWER } from '../../src/pve/tower/TowerConst';
import { drawReward, handOver, type Reward } from '../bag/rewards';
import { tables } from '../data';
import { openFunctions } from '../main/functions';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { gameDay, gameWeek } from '../pve/days';
import { lastWon } from '../pve/levels';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { counts, handlers } from '../rules';
import { slice } from '../slice';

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

/** One that a prepared account holds is that of the day on which it first comes in. */
const NOT_BEGUN = -1;
const begin = (no: number): Period => ({ no, done: {}, taken: [], told: [], chests: [] });

export const tasks = slice('tasks', () => ({}), {
  rich: () => ({
    [DAY]: { ...begin(NOT_BEGUN), done: { win: 6, hook: 1, draw: 2, train: 2 }, taken: ['102 1', '104 1'], chests: [1] },
    [WEEK]: { ...begin(NOT_BEGUN), done: { win: 34, hook: 7, draw: 21, train: 12, shop: 4, login: 2 }, taken: ['204 1'] },
    0: { ...begin(0), done: { win: 320, draw: 130, train: 340, hook: 12, hatch: 24, wish: 8, shop: 36, login: 21 } },
  }),
});

const Status = { TAKEN: 1, OPEN: 2, READY: 3 } as const;
const DAY = 1;
const WEEK = 2;
/** These belong to a function: before it is open nobody hears of them. */
const FUNCTIONS: Readonly<Record<number, number>> = { 4: Func.ADVANCE_TASKS, 12: Func.GUARDIAN, 44: 1543, 45: 1543, 67: Func.PLATFORM };
/** They say by the type of the tasks that something can be taken. */
const REDS: Readonly<Record<number, number>> = {
  [DAY]: 10001, [WEEK]: 10002, 3: 10003, 4: 10004, 32: 11101, 33: 11107, 34: 11108, 35: 11110, 36: 11111, 37: 11112,
  40: 21114, 58: 21116, 44: 25204, 45: 25205, 46: 22401, 48: 28403, 67: 41103,
};
const TOWER = 21;
const BLESSINGS = 43;
const MAZE = 63;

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
  if (last?.no === NOT_BEGUN) last.no = no;
  return last?.no === no ? last : (tasks[key] = begin(no));
}

/** Some wait for the guardian. */
const isThere = ({ state }: Player, { Guardian: lv }: TaskInfo) => !lv || lv === state.guardian.lv + 1;
const allRows = (player: Player) =>
  Object.entries(tables.TaskInfo).flatMap(([id, row]: [string, TaskInfo]) => (isThere(player, row) ? [{ id: Number(id), row }] : []));
const isOpen = (player: Player, type: number) => !FUNCTIONS[type] || openFunctions(player).includes(FUNCTIONS[type]);
const rowsOf = (player: Player, type: number) => allRows(player).filter(({ row }) => row.TaskType === type);

function taskOf(player: Player, id: number, row: TaskInfo): sent.task.Task {
  const { Deed: deed, Fights } = row, { won } = player.state.battles;
  // By its own rule a task can begin anew.
  const own = player.world.rules.counts[row.TaskType]?.(player, row, id), { taken, done } = periodOf(player, row.TaskType);
  const told = own ??
    Fights?.reduce((sum, type) => sum + (won[type] ?? 0), 0) ?? (deed && (standing[deed]?.(player) ?? done[deed])) ?? 0;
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

/** All tasks of a type begin anew, or only these of it. Answers what they would still have brought. */
export function renewTasks(player: Player, type: number, only?: readonly number[]): Reward[] {
  const period = periodOf(player, type), own = rowsOf(player, type).filter(({ id }) => !only || only.includes(id));
  const rounds = own.flatMap(({ id, row }) => Object.entries(row.TaskLv).map(([lv, { Rewards }]) => ({ key: `${id} ${lv}`, Rewards })));
  const open = rounds.filter(({ key }) => !period.taken.includes(key));
  for (const list of ['taken', 'told'] as const) period[list] = period[list].filter((key) => !rounds.some((round) => round.key === key));
  return open.flatMap(({ Rewards }) => drawReward(Rewards));
}

/** What those of a type would bring that are done and not paid for, where `countOf` says how far the player is. */
export function unpaid(player: Player, type: number, countOf: (row: TaskInfo, id: number) => number): Reward[] {
  const { taken } = periodOf(player, type);
  return rowsOf(player, type).flatMap(({ id, row }) => Object.entries(row.TaskLv)
    .filter(([lv, { MaxProgress }]) => countOf(row, id) >= MaxProgress && !taken.includes(`${id} ${lv}`))
    .flatMap(([, { Rewards }]) => drawReward(Rewards)));
}

/** How often the player has done it today. */
export const doneToday = (player: Player, deed: Deed): number => periodOf(player, DAY).done[deed] ?? 0;

/** The same since he has begun. */
export const doneEver = (player: Player, deed: Deed): number => periodOf(player, 0).done[deed] ?? 0;

/** The tasks of a type have got on, by a rule of their own. */
export function tellTasks(player: Player, type: number): void {
  player.push(603, tasksOf(player, type));
  lightTasks(player, [type]);
}

/** A floor of a tower was won. */
export function tellGoals(player: Player, kind: number): void {
  if (kind === MAIN_TOWER) tellTasks(player, TOWER);
}

/** Lights the tabs of the tasks where a reward or a chest waits. */
export function lightTasks(player: Player, types: Iterable<number>) {
  for (const type of types) {
    const red = REDS[type];
    if (!red) continue;
    const { tasks = [], chests } = tasksOf(player, type);
    const waits = tasks.some(({ status }) => status === Status.READY) || (!!chests && readyChests(type, chests).length > 0);
    showRedTip(player, red, waits && isOpen(player, type));
  }
}

/** The player has done something so many times: the tasks that count it get on, and who has fulfilled one is told. */
export function did(player: Player, deed: Deed, times = 1): void {
  const counting = allRows(player).filter(({ row }) => row.Deed === deed);
  for (const type of [0, DAY, WEEK]) {
    const { done } = periodOf(player, type);
    done[deed] = (done[deed] ?? 0) + times;
  }
  const now = counting.map(({ id, row }) => taskOf(player, id, row));
  const types = new Set(counting.map(({ row }) => row.TaskType));
  for (const type of types) {
    player.push(529, { type, tasks: now.filter((_, i) => counting[i]!.row.TaskType === type) });
  }
  lightTasks(player, types);
  now.forEach(({ id, lv, status }, i) => {
    const { TaskType: type } = counting[i]!.row, { told } = periodOf(player, type), round = `${id} ${lv}`;
    if (status !== Status.READY || told.includes(round) || !isOpen(player, type)) return;
    told.push(round);
    // Who has just come in needs no banner for it.
    if (deed !== 'login') player.push(124, { id, lv });
  });
  for (const { does } of player.world.rules.times) does?.(player, deed);
}

interface Claim { id: number; lv: number; type: number }

/** Pays for all of these, or for none. */
function take(player: Player, claims: readonly Claim[]): sent.task.S2c_task_Rewards {
  if (!claims.length) refuse(2106);
  const rewards = claims.flatMap(({ id, lv, type }) => {
    const row = tables.TaskInfo[id];
    if (row?.TaskType !== type || !isThere(player, row) || !isOpen(player, type)) refuse(2106);
    const now = taskOf(player, id, row);
    if (now.lv !== lv || now.status !== Status.READY) refuse(2106);
    periodOf(player, type).taken.push(`${id} ${lv}`);
    return drawReward(row.TaskLv[lv]!.Rewards);
  });
  const rinfo = handOver(player, rewards), types = [...new Set(claims.map(({ type }) => type))];
  for (const { claimed } of player.world.rules.times) for (const type of types) claimed?.(player, type);
  lightTasks(player, types);
  return { lists: types.map((type) => tasksOf(player, type)), rinfo };
}

/** All that can be taken of a type. */
export function takeReady(player: Player, type: number): sent.task.S2c_task_Rewards {
  const ready = tasksOf(player, type).tasks?.filter(({ status }) => status === Status.READY) ?? [];
  return take(player, ready.map(({ id, lv }) => ({ id, lv, type })));
}

/** The chests that have their points and are not taken. */
function readyChests(type: number, { points, taken = [] }: sent.task.Chests): number[] {
  const all = Object.entries(tables.TaskChestData[type] ?? {});
  return all.filter(([no, { Points }]) => points >= Points && !taken.includes(Number(no))).map(([no]) => Number(no));
}

function takeChests(player: Player, type: number, nos: readonly number[]): sent.task.S2c_task_Rewards {
  const { chests } = periodOf(player, type), { points } = chestsOf(player, type);
  if (!nos.length) refuse(2106);
  const rewards = nos.flatMap((no) => {
    const chest = tables.TaskChestData[type]?.[no];
    if (!chest || points < chest.Points || chests.includes(no)) refuse(2106);
    chests.push(no);
    return drawReward(chest.RewardNo);
  });
  const rinfo = handOver(player, rewards);
  lightTasks(player, [type]);
  return { lists: [tasksOf(player, type)], rinfo };
}

/** A new day has begun for him: coming in counts, and so does being there. */
export function comes(player: Player) {
  if (!periodOf(player, DAY).done.login) did(player, 'login');
}

export default handlers({
  enters(player) {
    comes(player);
    lightTasks(player, Object.keys(REDS).map(Number));
  },

  everyMinute: comes,

  paid: (player, yuan) => did(player, 'pay', yuan),

  spends(player, money, amount) {
    if (money === 'RealYuanBao') did(player, 'diamonds', amount);
  },

  122: (player, { type }) => {
    comes(player);
    return tasksOf(player, type);
  },

  121: (player, claim) => take(player, [claim]),

  2309: (player, { tasks = [] }) => take(player, tasks.map(({ taskNo: id, taskLv: lv, taskType: type }) => ({ id, lv, type }))),

  2037: (player, { type }) => takeReady(player, type),

  123: (player, { type, no }) => takeChests(player, type, [no]),

  2036: (player, { type }) => takeChests(player, type, readyChests(type, chestsOf(player, type))),
});
