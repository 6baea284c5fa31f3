/*
 * Holds the server's latest record of the event and answers what may be claimed and whether the
 * event still counts as open. Each record replaces the former one whole: postUpdateInfo rebuilds
 * the three goals from its states and the reward table, then refreshes the icon. The last reward
 * is no goal in that list; its state is read straight from the record.
 */
import type { limitgifts } from '../../../../build/types/messages';
import { Conf } from '../../../framework/config/Conf';
import { BaseModel } from '../../../framework/event/BaseModel';
import { post } from '../../../framework/event/marks';
import { ActivateModel } from '../../../gate/ActivateModel';
import { GameSceneModel } from '../../../role/GameSceneModel';
import { DabiaoActItemInfo } from './DabiaoActItemInfo';

export const ReachState = { OPEN: 0, READY: 1, TAKEN: 2 } as const;

/** The event with three goals, and a last reward for all of them. */
export class ActDaBiaoModel extends BaseModel {
  actInfo: limitgifts.S2c_reach | null = null;
  private actItemStates: DabiaoActItemInfo[] = [];

  @post
  postUpdateInfo(info: limitgifts.S2c_reach) {
    // A type that the table does not know gives an empty list of goals instead of an error.
    const { secondayReward, passReward, monthCardReward, aType } = info, rewards = Conf.DabiaoActRewardType[aType];
    this.actInfo = info;
    this.actItemStates = rewards
      ? [
          DabiaoActItemInfo.parse(1, { state: secondayReward, reward: rewards.SecondayReward, title_Y: 225 }),
          DabiaoActItemInfo.parse(2, { state: passReward, reward: rewards.PassReward, title_Y: 188 }),
          DabiaoActItemInfo.parse(3, { state: monthCardReward, reward: rewards.MonthCardReward, title_Y: 225 }),
        ]
      : [];
    this.updateIcon();
  }

  /** Negative once it is over. */
  getEndTimeCdMs(): number {
    // Seconds become milliseconds: an end 5 seconds ahead gives 5000. Without a record it is 0,
    // which callers testing for more than 0 take as over.
    return this.actInfo ? 1000 * (this.actInfo.endTime - GameSceneModel.ins().serverTime) : 0;
  }

  getRewardStates(): readonly DabiaoActItemInfo[] {
    return this.actItemStates;
  }

  getFinishRewardState(): number {
    return this.actInfo?.finishReward ?? ReachState.OPEN;
  }

  getActProgress(rows: readonly DabiaoActItemInfo[]): [done: number, total: number] {
    // A goal counts as done once it is reached, claimed or not: states 2, 1, 0 give [2, 3].
    return [rows.filter(({ state }) => state !== ReachState.OPEN).length, rows.length];
  }

  checkGetAllNormleward(): boolean {
    return !!this.actInfo && this.actItemStates.every(({ state }) => state === ReachState.TAKEN);
  }

  hasGotAllReward(): boolean {
    return !this.actInfo || (this.checkGetAllNormleward() && this.getFinishRewardState() === ReachState.TAKEN);
  }

  canGetAnyReward(): boolean {
    // Before the first record this answers true, so it does not by itself prove that a reward is
    // waiting; isOpen does require a record.
    if (!this.actInfo || this.actItemStates.some(({ state }) => state === ReachState.READY)) return true;
    return this.checkGetAllNormleward() && this.getFinishRewardState() === ReachState.READY;
  }

  isOpen(): boolean {
    return !!this.actInfo && this.getEndTimeCdMs() > 0 && !this.hasGotAllReward();
  }

  updateIcon(): void {
    ActivateModel.ins().updateIcon();
  }
}
