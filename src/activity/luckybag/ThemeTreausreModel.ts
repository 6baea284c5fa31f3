import type { themeactivity } from '../../../build/types/messages';
import { post } from '../../framework/event/marks';
import { GameSceneModel } from '../../role/GameSceneModel';
import { LuckyBagModel } from './LuckyBagModel';

export type OpenedGoal = themeactivity.S2c_treasure_limit_ui;

/** The treasure: a lucky bag that comes round by itself, and takes keys. */
export class ThemeTreausreModel extends LuckyBagModel {
  readonly currency = 'treasurekey';
  /** What many opened bags bring besides. */
  limitReward: OpenedGoal | undefined;

  override setTouch(on: boolean): void {
    this.dispatch('VIEW_TOUCH_CLICK', on);
  }

  /** How many milliseconds it still runs. */
  getEndTimeCdMs(): number {
    return GameSceneModel.ins().getLeftTime(this.luckyBagInfo?.act_endtime ?? 0) * 1000;
  }

  @post
  postLimitRewardUi(goal: OpenedGoal): void {
    this.limitReward = goal;
  }

  @post
  postLimitRewardGet(goal: OpenedGoal): void {
    this.limitReward = goal;
  }
}
