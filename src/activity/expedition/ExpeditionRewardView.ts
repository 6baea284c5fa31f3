/*
 * Shows which reward belongs to which range of places, and where the player stands. The rewards
 * are requested once the observer is in place, and the answer is reshaped for the shared reward
 * view.
 */
import type { Parts } from '../../engine';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { full } from '../../ui/kit/look';
import { ExpeditionCtrl } from './ExpeditionCtrl';
import { ExpeditionModel } from './ExpeditionModel';

const skin = { self: { is: 'Self', ...full }, rewards: { is: 'CmnRankRewView', ...full } } satisfies Parts;

/** What the places bring when the event ends. */
export class ExpeditionRewardView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    this.observe(ExpeditionModel.ins().updateRankRewardData, this.showRewards);
    ExpeditionCtrl.ins().sendRankReward();
  }

  private showRewards() {
    const { rankRewardList, myRankInfo } = ExpeditionModel.ins();
    // The shared view expects rewId where the server's rows say reward_no.
    const rank = rankRewardList.map(({ start, end, reward_no: rewId }) => ({ start, end, rewId }));
    // A player without a rank is passed on with place 0, which lies before the first real place.
    this.ui.rewards.setData({ rank, self: { start: myRankInfo?.rank ?? 0, isSelf: true } });
  }
}
