import type { task } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { TaskHelper } from './TaskHelper';
import { TaskInfoHelper } from './TaskInfoHelper';

export const TaskStatus = { TAKEN: 1, OPEN: 2, READY: 3 } as const;

/** A task as screens show it. */
export interface Task {
  Id: number;
  /** The current round, from 1 on. */
  TaskSubId: number;
  TaskType: number;
  Status: number;
  Desc: string;
  CurProgress: number;
  MaxProgress: number;
  /** By its number in `RewardData`. */
  Rewards: number;
}

/** The tasks of every type that was asked for. */
export class TaskModel extends BaseModel {
  private readonly byType = new Map<number, Task[]>();

  setTasks({ type, tasks = [] }: { type: number; tasks?: task.Task[] }): void {
    this.byType.set(type, tasks.flatMap(({ id, lv, progress, status }) => {
      const round = TaskInfoHelper.getTaskRound(id, lv);
      return round ? [{ ...round, Id: id, TaskSubId: lv, TaskType: type, Status: status, CurProgress: progress }] : [];
    }));
    this.dispatch(TaskHelper.getTaskEvent(type));
  }

  getTaskList(type: number): readonly Task[] {
    return this.byType.get(type) ?? [];
  }

  /** The first reward for climbing that is not taken yet; `flag` while there is one. */
  getFirstPassReward(type: number): { info: Task | undefined; flag: boolean } {
    const info = this.getTaskList(type).find(({ Status }) => Status !== TaskStatus.TAKEN);
    return { info, flag: !!info };
  }
}
