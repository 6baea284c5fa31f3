import type { AccDayGiftRewardCnf, ChongzhiTaskInfo } from '../../../build/types/tables';
import type { limit_chongzhi } from '../../../build/types/messages';
import { time as clock } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { DateUtils } from '../../framework/util/DateUtils';
import { ActivateModel } from '../../gate/ActivateModel';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { PropType } from '../../records/PropType';
import { GameSceneModel } from '../../role/GameSceneModel';

export const CumulRecharge_id_4 = 4;
export const CumulRecharge_id_5 = 5;
export const CumulRecharge_id_6 = 6;

/** How a goal stands. A pane shows a day as locked that cannot be reached yet; the model never does. */
export const GoalState = { OPEN: 0, READY: 1, TAKEN: 2, LOCKED: 3 } as const;

/** A level of a recharge task, or a day with its goal. */
export interface CumulRechargeData {
  /** Of a day its number. */
  taskId: number;
  taskLv?: number;
  value: number;
  max: number;
  status: number;
  /** May be styled. */
  taskName: string;
  reward: PropItemInfo[];
  /** Of a day: a golden row. */
  ItemBg?: number;
}

export interface CumulRechargeInfo {
  taskId: number;
  leftTime: number;
  taskData: CumulRechargeData[];
}

/** A level as the server tells it. */
interface ToldLevel {
  taskLv: number;
  value: number;
  max: number;
  status: number;
}

interface ToldTasks {
  type: number;
  taskList?: readonly { taskId: number; endTime: number; taskLvData?: readonly ToldLevel[] }[];
}

/** What the rows are ordered by within their states. */
export const GoalOrder = { LEVEL: 1, DAY: 2 } as const;
const ORDER = [GoalState.READY, GoalState.OPEN, GoalState.TAKEN] as const;
/** Tasks of this type are there only while the server names them. */
const NAMED_ONLY = 18;

/** What the player gets for the diamonds that he buys: in all, and on single days. */
export class CumulRechargeModel extends BaseModel {
  rmb6IconShow = false;
  /** When a goal of a day was reached last, in seconds. */
  time = 0;
  /** Recharge tasks by their ids. */
  data: Record<number, CumulRechargeInfo> = {};
  /** Goals of days, by the diamonds that they want. */
  dailyTask: Record<number, CumulRechargeData[]> = {};
  taskId = 0;
  /** With the reward of this day the small icon goes. */
  rmb6Day = 0;

  set rechargeUI(body: ToldTasks | undefined) {
    const { type, taskList } = body ?? {};
    if (!taskList) return;
    this.data = {};
    if (type === 1) this.taskId = taskList[0]?.taskId ?? 0;
    const table = Conf.ChongzhiTaskInfo;
    if (!table) return;
    for (const [id, { TaskType, TaskLv }] of Object.entries(table) as [string, ChongzhiTaskInfo][]) {
      if (TaskType === NAMED_ONLY) continue;
      const taskId = Number(id), taskData = TaskLv.map(({ FIN }, i) => levelOf(taskId, { taskLv: i + 1, value: 0, max: FIN, status: 0 }));
      this.data[taskId] = { taskId, leftTime: 0, taskData };
    }
    for (const { taskId, endTime, taskLvData = [] } of taskList) {
      if (!table[taskId]) continue;
      const task = (this.data[taskId] ??= { taskId, leftTime: 0, taskData: taskLvData.map((level) => levelOf(taskId, level)) });
      task.leftTime = endTime;
      for (const { taskLv, value, status } of taskLvData) {
        const row = task.taskData.find((one) => one.taskLv === taskLv);
        if (row) Object.assign(row, { value, status });
      }
      task.taskData = this.sortTaskArr(task.taskData, GoalOrder.LEVEL);
    }
    this.dispatch('UI_BACK');
  }

  set getReward({ taskId, taskLv, status }: { taskId: number; taskLv: number; status: number }) {
    const task = this.data[taskId], row = task?.taskData.find((one) => one.taskLv === taskLv);
    if (row) row.status = status;
    if (task) task.taskData = this.sortTaskArr(task.taskData, GoalOrder.LEVEL);
    this.dispatch('REFRESH_UI');
  }

  set dailyUI({ list = [], time = 0 }: Partial<limit_chongzhi.S2c_acc_get_info>) {
    const table = Conf.AccDayGiftRewardCnf;
    if (!table) return;
    this.dailyTask = {};
    for (const [day, byQuota] of Object.entries(table)) {
      for (const [key, row] of Object.entries(byQuota) as [string, AccDayGiftRewardCnf][]) {
        const quota = Number(key);
        (this.dailyTask[quota] ??= []).push(dayOf(Number(day), quota, row));
      }
    }
    for (const days of Object.values(this.dailyTask)) days.sort((a, b) => a.taskId - b.taskId);
    for (const { quota, day, rmb, status } of list) {
      const row = this.dailyTask[quota]?.[day - 1];
      if (row) Object.assign(row, { value: rmb, status });
    }
    this.time = Number(time);
    for (const [quota, days] of Object.entries(this.dailyTask)) this.dailyTask[Number(quota)] = this.sortTaskArr(days, GoalOrder.DAY);
    this.dispatch('REFRESH_UI');
  }

  getTaskDataByType(type: number): CumulRechargeInfo | null | undefined {
    const table = Conf.ChongzhiTaskInfo;
    return table && (table[this.taskId]?.TaskType === type ? (this.data[this.taskId] ?? null) : null);
  }

  /** Was a goal reached on this day of the device? */
  judgeCurrentDay(): boolean {
    const now = 1000 * GameSceneModel.ins().serverTime, midnight = now - (clock.local(now).getTime() % DateUtils.MS_PER_DAY);
    const since = 1000 * this.time - midnight;
    return since > 0 && since <= DateUtils.MS_PER_DAY;
  }

  /** The last day that was reached; 0 for none. */
  lockDay(quota: number): number {
    return Math.max(0, ...(this.dailyTask[quota] ?? []).filter(({ status }) => status > GoalState.OPEN).map(({ taskId }) => taskId));
  }

  @post
  postChangeRmb6IconShow(isShown: boolean): void {
    this.rmb6IconShow = isShown;
    ActivateModel.ins().updateIcon();
  }

  /** What can be taken comes first, what was taken last. */
  sortTaskArr(rows: readonly CumulRechargeData[], by: number): CumulRechargeData[] {
    const place = ({ taskLv = 0, taskId }: CumulRechargeData) => (by === GoalOrder.LEVEL ? taskLv : taskId);
    return ORDER.flatMap((state) => rows.filter(({ status }) => status === state).sort((a, b) => place(a) - place(b)));
  }
}

function levelOf(taskId: number, { taskLv, value, max, status }: ToldLevel): CumulRechargeData {
  const { TaskTitle = '', Rewards = 0 } = Conf.ChongzhiTaskInfo[taskId]?.TaskLv[taskLv - 1] ?? {};
  return { taskId, taskLv, value, max, status, taskName: TaskTitle, reward: PropType.getRewardList(Rewards) };
}

const dayOf = (day: number, quota: number, { TaskDesc, ItemBg, RewardNo }: AccDayGiftRewardCnf): CumulRechargeData => ({
  taskId: day, value: 0, max: quota, status: GoalState.OPEN, taskName: TaskDesc, reward: PropType.getRewardList(RewardNo), ItemBg,
});
