import type { rewardtask } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { PropItemInfo } from '../../records/PropItemInfo';
import { GameSceneModel } from '../../role/GameSceneModel';

export const BountyStatus = { DONE: 0, OFFERED: 1, UNDER_WAY: 2 } as const;

/** A task of the board. */
export interface BountyTask {
  readonly Id: number;
  Status: number;
  /** The points that accepting it costs. */
  readonly Integral: number;
  /** When an accepted one ends, in seconds of the server. */
  readonly LeftTime: number;
  /** It arrives with an effect, once. */
  IsShowEffect: boolean;
  readonly Reward: PropItemInfo | undefined;
  readonly IsExtra: boolean;
}

type Told = rewardtask.S2c_rewardtask_MainUI;

const rareOf = ({ Id }: BountyTask) => Conf.RTInfo[Id]?.Rare ?? 0;
/** What can be collected comes first, then the offers, the rarest before others. */
const inOrder = (a: BountyTask, b: BountyTask) => a.Status - b.Status || rareOf(b) - rareOf(a) || a.LeftTime - b.LeftTime || a.Id - b.Id;

function taskOf({ id, status, integral, end_time = 0, reward, is_extra }: rewardtask.Task, IsShowEffect: boolean): BountyTask {
  return {
    Id: id, Status: status, Integral: integral, LeftTime: end_time, IsShowEffect, IsExtra: !!is_extra,
    Reward: PropItemInfo.createInfo(reward.tagtype, Number(reward.count), reward.no),
  };
}

/** The bounty board: what is offered, who is away, and how far the player's grade is. */
export class RewardTaskModel extends BaseModel {
  mainData: Pick<Told, 'flag' | 'refresh' | 'item' | 'common' | 'advanced' | 'grade'> = { flag: 0, refresh: 0, item: 0, common: 0, advanced: 0 };
  taskList: BountyTask[] = [];
  /** The qualities that start by themselves when the offers are renewed. */
  quickId: readonly number[] = [];
  /** The heroes who are away; known once the server has told them. */
  readonly away = new Set<number>();
  isGetDispatchHero = false;

  /** Would a renewal throw away an offer that is rare? */
  get getIsRareTips(): boolean {
    return this.taskList.some((task) => task.Status === BountyStatus.OFFERED && rareOf(task) >= Conf.RTConf.RareTips);
  }

  /** `isRenewed`: the offers are others than before. */
  setBoard({ tasks = [], quick = [], ...mainData }: Told, isRenewed = false): void {
    this.mainData = mainData;
    this.quickId = quick;
    this.taskList = tasks.map((task) => taskOf(task, isRenewed && task.status === BountyStatus.OFFERED)).sort(inOrder);
    this.dispatch('REFRESH_TASK_LIST', isRenewed);
  }

  /** These have been accepted, or hastened. */
  setTasks(tasks: readonly rewardtask.Task[] = []): void {
    for (const task of tasks) this.replace(task.id, taskOf(task, task.status === BountyStatus.UNDER_WAY));
  }

  removeTask(id: number): void {
    this.replace(id);
  }

  /** Those whose time is over can be collected; true when there was one. The server decides. */
  endTasks(): boolean {
    const now = GameSceneModel.ins().serverTime;
    const ended = this.taskList.filter(({ Status, LeftTime }) => Status === BountyStatus.UNDER_WAY && LeftTime <= now);
    for (const task of ended) task.Status = BountyStatus.DONE;
    if (ended.length) this.show();
    return ended.length > 0;
  }

  setGrade(grade: rewardtask.SelfGrade): void {
    this.mainData.grade = grade;
    this.dispatch('REFRESH_GRADE');
  }

  setFlag(flag: number): void {
    this.mainData.flag = flag;
    this.dispatch('REFRESH_TASK_LIST', false);
  }

  setQuick(types: readonly number[] = []): void {
    this.quickId = types;
    this.dispatch('REFRESH_QUICK');
  }

  setAway(heroes: readonly number[] = []): void {
    this.away.clear();
    this.addAway(heroes);
    this.isGetDispatchHero = true;
    this.dispatch('REFRESH_HEROES');
  }

  addAway(heroes: readonly number[]): void {
    for (const hero of heroes) this.away.add(hero);
  }

  private replace(id: number, task?: BountyTask) {
    this.taskList = [...this.taskList.filter(({ Id }) => Id !== id), ...(task ? [task] : [])];
    this.show();
  }

  private show() {
    this.taskList.sort(inOrder);
    this.dispatch('REFRESH_TASK_LIST', false);
  }
}
