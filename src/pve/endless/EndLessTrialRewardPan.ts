/*
 * Hands the rewards of the ranking to a shared table, together with the player's own place. Both
 * are read once when the pane is added, so a place that changes later shows only after the pane is
 * added again.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { EndLessTrialModel } from './EndLessTrialModel';
import { rankRewards } from './rankRewards';

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  table: { is: 'CmnRankRewView', left: 0, right: 0, top: 0, bottom: 0 },
} satisfies Parts;

/** What the places of the trial's ranking bring each week. */
export class EndLessTrialRewardPan extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    const rank = rankRewards(Object.values(Conf.EndlessFightRankCnf)), { myRank } = EndLessTrialModel.ins().allInfo;
    // A start of 0 stands for a player without a place.
    this.ui.table.setData({ rank, self: { start: myRank?.rank ?? 0, isSelf: true } });
  }
}
