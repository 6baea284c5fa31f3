import type { TaskInfo } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

export type TaskRound = TaskInfo['TaskLv'][number];

/** What the tables say of tasks. */
export class TaskInfoHelper {
  static getTask(id: number): TaskInfo | undefined {
    return Conf.TaskInfo[id];
  }

  static getTaskRound(id: number, round: number): TaskRound | undefined {
    return Conf.TaskInfo[id]?.TaskLv[round];
  }

  /** The first rounds of all tasks of a type, by their numbers; none where the type has no task. */
  static getTaskInfoByTypeConf(type: number): Readonly<Record<number, TaskRound>> | undefined {
    const rows: [string, TaskInfo][] = Object.entries(Conf.TaskInfo);
    const own = rows.filter(([, { TaskType }]) => TaskType === type).map(([id, { TaskLv }]) => [id, TaskLv[1]!] as const);
    return own.length ? Object.fromEntries(own) : undefined;
  }
}
