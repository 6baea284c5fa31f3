import type { sent } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { PropType } from '../../records/PropType';
import { TaskHelper, TaskType } from './TaskHelper';
import { TaskInfoHelper } from './TaskInfoHelper';

export const TaskStatus = { TAKEN: 1, OPEN: 2, READY: 3 } as const;

/** A task as screens show it. */
export interface Task {
  Id: number;
  /** The current round, from 1 on. */
  TaskSubId: number;
  /** How many rounds it has. */
  rounds: number;
  TaskType: number;
  Status: number;
  Title: string;
  Desc: string;
  CurProgress: number;
  MaxProgress: number;
  Rewards: PropItemInfo[];
  /** What it adds to the chests of its type. */
  Points: number;
  Priority: number;
  /** The function where it is done, and the lesson that begins there; 0 for none. */
  JumpToView: number;
  guideId: number;
  /** Until when it can be done, by the server's clock; 0 where it stays. */
  LeftTime: number;
}

/** The chests of a type: the points that its tasks have brought, and the chests that are taken. */
export type TaskChests = Readonly<Required<Pick<sent.task.Chests, 'points' | 'taken'>>>;

/** The icons of the main screen depend on them. */
const SHOWN_OUTSIDE: readonly number[] = [TaskType.GUARDIAN, TaskType.FREE_PURCHASE];
/** What can be taken stands first in these, and last what was taken. The others are ways, which keep their order. */
const BY_STATUS: readonly number[] = [TaskType.DAY, TaskType.WEEK, TaskType.ACHIEVEMENT, TaskType.ADVANCE, TaskType.GUARDIAN];
const FIRST = { [TaskStatus.READY]: 0, [TaskStatus.OPEN]: 1, [TaskStatus.TAKEN]: 2 } as Readonly<Record<number, number>>;

const byPriority = (a: Task, b: Task) => a.Priority - b.Priority || a.Id - b.Id;
const byStatus = (a: Task, b: Task) => FIRST[a.Status]! - FIRST[b.Status]! || byPriority(a, b);

/** The tasks of every type that was asked for, in the order to show. */
export class TaskModel extends BaseModel {
  private readonly byType = new Map<number, Task[]>();
  private readonly chests = new Map<number, TaskChests>();

  setTasks({ type, tasks = [], chests }: sent.task.S2c_task_MainUI): void {
    this.keep(type, tasks.flatMap((told) => read(type, told)));
    if (!chests) return;
    this.chests.set(type, { points: chests.points, taken: chests.taken ?? [] });
    this.dispatch(TaskHelper.getChestEvent(type));
  }

  /** Some of them have got on. Those of a type that nobody has asked for are not kept. */
  updateTasks({ type, tasks = [] }: sent.task.S2c_UpGrade): void {
    const known = this.byType.get(type), fresh = tasks.flatMap((told) => read(type, told));
    if (known) this.keep(type, [...known.filter(({ Id }) => !fresh.some((one) => one.Id === Id)), ...fresh]);
  }

  getTaskList(type: number): readonly Task[] {
    return this.byType.get(type) ?? [];
  }

  /** The paid tasks of an investment, from the first level to the last. */
  getSortPassInvestList(type: number): readonly Task[] {
    return this.getTaskList(type);
  }

  getChests(type: number): TaskChests {
    return this.chests.get(type) ?? { points: 0, taken: [] };
  }

  /** The first reward for climbing that is not taken yet; `flag` while there is one. */
  getFirstPassReward(type: number): { info: Task | undefined; flag: boolean } {
    const info = this.getTaskList(type).find(({ Status }) => Status !== TaskStatus.TAKEN);
    return { info, flag: !!info };
  }

  /** The level of the campaign that a task wants, where it wants one. */
  getPassNum(id: number, round: number): number | undefined {
    return TaskInfoHelper.getTaskRound(id, round)?.PassNum;
  }

  /** Does something wait that was bought for nothing? */
  getOyuanStatus(): boolean {
    return this.getTaskList(TaskType.FREE_PURCHASE).some(({ Status }) => Status !== TaskStatus.TAKEN);
  }

  private keep(type: number, tasks: Task[]) {
    this.byType.set(type, tasks.sort(BY_STATUS.includes(type) ? byStatus : byPriority));
    this.dispatch(TaskHelper.getTaskEvent(type));
    if (SHOWN_OUTSIDE.includes(type)) this.dispatch('UPDATEICONS');
  }
}

function read(type: number, { id, lv, progress, status, end_time = 0 }: sent.task.Task): Task[] {
  const row = TaskInfoHelper.getTask(id), round = row?.TaskLv[lv];
  if (!row || !round) return [];
  const { Title = '', Desc, MaxProgress, Rewards, Points = 0 } = round, { Priority = 0, JumpNo = 0, GuideId = 0 } = row;
  return [{
    Id: id, TaskSubId: lv, rounds: Object.keys(row.TaskLv).length, TaskType: type, Status: status, Title, Desc,
    CurProgress: progress, MaxProgress, Rewards: PropType.getFirstRewardList(Rewards), Points, Priority,
    JumpToView: JumpNo, guideId: GuideId, LeftTime: end_time,
  }];
}
