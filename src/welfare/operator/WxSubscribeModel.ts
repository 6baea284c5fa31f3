import type { SubscribeActivityData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { ActivateUtils } from '../../framework/view/ActivateUtils';

/** How the reward for the first subscription stands. */
export const SubscribeReward = { TAKEN: 0, READY: 1, AHEAD: 2 } as const;

/** A message of the host, with its template. */
export interface SubscribeRow extends SubscribeActivityData {
  readonly no: number;
}

/** Which messages of the host the player can subscribe to, and what that brings. */
export class WxSubscribeModel extends BaseModel {
  private reward = 0;
  private act = 0;
  private rows: SubscribeRow[] | null = null;

  get rewardState(): number {
    return this.reward;
  }

  get actState(): number {
    return this.act;
  }

  updateState(reward: number, act: number): void {
    const isChanged = act !== this.act;
    this.reward = reward;
    this.act = act;
    this.postRewardState();
    if (isChanged) this.updateWxSubscribeState();
  }

  @post
  postRewardState(): void {}

  /** The icons of the main screen look again. */
  @post
  updateWxSubscribeState(): void {}

  /** Those whose function is open, as it was when they were asked for first. */
  get subscribeCfgs(): readonly SubscribeRow[] {
    return (this.rows ??= Object.entries(Conf.SubscribeActivityData)
      .map(([no, row]: [string, SubscribeActivityData]) => ({ ...row, no: Number(no) }))
      .filter(({ FuncId }) => ActivateUtils.checkIsOpen(FuncId, false, false)));
  }

  /** They are worked out anew the next time. */
  deleteCfgs(): void {
    this.rows = null;
  }
}
