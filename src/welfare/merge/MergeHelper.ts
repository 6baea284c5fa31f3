import { MergeModel } from './MergeModel';

/** The events of merged servers. */
export const MergeType = { SHOP: 2012, EXCHANGE: 2014, SIGNIN: 2055, GOALS: 2063 } as const;

export const GoalStatus = { TAKEN: 1, OPEN: 2, READY: 3 } as const;
const FIRST: Readonly<Record<number, number>> = { [GoalStatus.READY]: 0, [GoalStatus.OPEN]: 1, [GoalStatus.TAKEN]: 2 };

/** A goal, or a pack of its day, and how far the player is. */
export interface MergeGoal {
  taskNo: number;
  /** Its round, from 1 on. */
  taskLv: number;
  value: number;
  max: number;
  status: number;
}

export class MergeHelper {
  /** The event of a type, while it runs. */
  static getActInfo(type: number): { tab_no: number } | undefined {
    const model = MergeModel.ins();
    return model.getActLeft(type) > 0 ? model.tabs.find((tab) => tab.type === type) : undefined;
  }

  /** How many seconds the event under that tab still runs. */
  static getActTab(tabNo: number): { lefttime: number } | undefined {
    const model = MergeModel.ins(), tab = model.tabs.find((one) => one.tab_no === tabNo);
    return tab && { lefttime: model.getActLeft(tab.type) };
  }

  static isRunning(): boolean {
    return MergeModel.ins().tabs.some(({ type }) => !!MergeHelper.getActInfo(type));
  }

  /** What can be claimed stands first, and last what was. */
  static sortTaskList(goals: readonly MergeGoal[]): MergeGoal[] {
    return goals.toSorted((a, b) => FIRST[a.status]! - FIRST[b.status]! || a.taskNo - b.taskNo);
  }

  /** By box: can it be opened? */
  static getSevenBoxReds(): Record<number, boolean> {
    const model = MergeModel.ins(), isReady = (no: number, condition: number) => model.getBoxState(no, condition) === GoalStatus.READY;
    return Object.fromEntries(model.boxCfg.map(({ BoxNo, Condition }) => [BoxNo, isReady(BoxNo, Condition)]));
  }
}
