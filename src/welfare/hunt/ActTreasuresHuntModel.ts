/*
 * Keeps the last known state of each hunt and opens the windows for what was won. The four answers
 * reach `postHunt` by way of their own methods, and posting there is what makes the views paint
 * again. An answer without a hunt leaves the stored one as it is.
 */
import type { explore } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { type RewardEntry, RewardHelp } from '../../records/RewardHelp';
import { Vopen } from '../../framework/view/ViewMgr';
import { RewardModel } from '../../ui/reward/RewardModel';

/** The treasure hunts, by their kind. */
export class ActTreasuresHuntModel extends BaseModel {
  readonly hunts: Record<number, explore.Hunt> = {};

  updateInfo({ hunt }: Partial<explore.S2c_explore_MainUI>): void {
    if (hunt) this.postHunt(hunt);
  }

  updateBoxInfo({ hunt, rinfo }: Partial<explore.S2c_explore_Box>): void {
    this.updateInfo(hunt ? { hunt } : {});
    RewardModel.ins().showRewardInfo(rinfo as RewardEntry[]);
  }

  /** The window of the rewards also says what the next draw costs. */
  updateLotteryInfo({ hunt, rinfo }: Partial<explore.S2c_explore_Lottery>): void {
    // Without a hunt there is no next price to tell, so no window opens.
    if (!hunt) return;
    this.postHunt(hunt);
    const rewards = RewardHelp.getRewardDatas(rinfo as RewardEntry[]).rewardList;
    Vopen('RewardView', { rewards, noSort: true }, undefined, undefined, { type: hunt.kind, isFirst: !!hunt.is_first });
  }

  updateRefreshInfo(body: Partial<explore.S2c_explore_Refresh>): void {
    this.updateInfo(body);
  }

  /**
   * The new state replaces the old one whole; nothing is merged.
   */
  @post
  postHunt(hunt: explore.Hunt): void {
    this.hunts[hunt.kind] = hunt;
  }
}
