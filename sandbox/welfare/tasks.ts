import type { sent } from '../../build/types/messages';
import type { TaskInfo } from '../../build/types/tables';
import { drawReward, handOver } from '../bag/rewards';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    /** The rounds that the player has been paid for, as "id lv". */
    tasks: { taken: string[] };
  }
}

export const tasks = slice('tasks', () => ({ taken: [] }));

const Status = { TAKEN: 1, OPEN: 2, READY: 3 } as const;
const TOWER = 21;
const BLESSINGS = 43;
const MAZE = 63;
const MAIN_TOWER = 5;

/** The heroes of a career who have reached a level. */
function heroesFor({ state }: Player, { Hero }: TaskInfo): number {
  const { Career, Grade } = Hero!;
  return state.heroes.list.filter((hero) => hero.Grade >= Grade && tables.HeroData[hero.HeroNo]!.Career === Career).length;
}

/** By type: how far the player is. */
const counts: Readonly<Record<number, (player: Player, row: TaskInfo) => number>> = {
  [TOWER]: ({ state }) => state.tower.lv[MAIN_TOWER] ?? 0,
  [BLESSINGS]: heroesFor,
  [MAZE]: ({ state }) => state.maze.passed,
};

function tasksOf(player: Player, type: number): sent.task.Task[] {
  const { taken } = player.state.tasks;
  return Object.entries(tables.TaskInfo).filter(([, { TaskType }]) => TaskType === type).flatMap(([key, row]) => {
    const id = Number(key), count = counts[type]?.(player, row) ?? 0, { TaskLv } = row;
    const rounds = Object.entries<TaskInfo['TaskLv'][number]>(TaskLv).map(([lv, round]) => ({ lv: Number(lv), ...round }));
    const now = rounds.find(({ lv }) => !taken.includes(`${id} ${lv}`)) ?? rounds.at(-1)!;
    const status = taken.includes(`${id} ${now.lv}`) ? Status.TAKEN : count >= now.MaxProgress ? Status.READY : Status.OPEN;
    return [{ id, lv: now.lv, progress: Math.min(count, now.MaxProgress), status }];
  });
}

/** Has the player reached what a task wants, paid for it or not? */
export const isReached = (player: Player, task: number): boolean =>
  tasksOf(player, tables.TaskInfo[task]!.TaskType).some(({ id, status }) => id === task && status !== Status.OPEN);

/** A floor of a tower was won. */
export function tellGoals(player: Player, kind: number): void {
  if (kind === MAIN_TOWER) player.push(529, { type: TOWER, tasks: tasksOf(player, TOWER) });
}

export default handlers({
  121: (player, { type }) => ({ type, tasks: tasksOf(player, type) }),

  122: (player, { id, lv, type }) => {
    const ready = tasksOf(player, type).find((one) => one.id === id && one.lv === lv && one.status === Status.READY) ?? refuse(2106);
    player.state.tasks.taken.push(`${ready.id} ${ready.lv}`);
    const rinfo = handOver(player, drawReward(tables.TaskInfo[id]!.TaskLv[lv]!.Rewards));
    return { type, tasks: tasksOf(player, type), rinfo };
  },
});
