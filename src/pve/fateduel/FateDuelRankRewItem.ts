/*
 * Adds to the common rank reward row the rewards that came from the server with the entry.
 */
import { type RewardEntry, RewardHelp } from '../../records/RewardHelp';
import { CmnRankRewItem } from '../../ui/rank/CmnRankRewItem';
import type { RankReward } from '../../ui/rank/RankReward';

/** What some places bring, as the server tells it. */
export interface DuelRankReward extends RankReward {
  rinfo?: readonly RewardEntry[] | undefined;
}

export class FateDuelRankRewItem extends CmnRankRewItem {
  protected override dataChanged(): void {
    super.dataChanged();
    // Runs after super, so these rows replace whatever it put in the list. Null data passes
    // undefined on.
    this.ui.list.rows.replaceAll(RewardHelp.allRewardInfo((this.data as DuelRankReward | null)?.rinfo));
  }
}
