/*
 * Joins the ranking pane and the reward pane in one tabbed window, which opens on the rewards
 * unless the caller names another tab.
 */
import type { PaneClass } from '../../framework/view/TabPaneStack';
import { EndLessTrialRankRewardView } from '../../pve/endless/EndLessTrialRankRewardView';
import { KingFightRankPan } from './KingFightRankPan';
import { KingFightRewardPan } from './KingFightRewardPan';

/**
 * The index of KingFightRewardPan in panes; it must follow any change of their order.
 */
const REWARDS = 1;

/** Who holds the highest seats, and what seats bring. */
export class KingFightRewardsView extends EndLessTrialRankRewardView {
  override titNameSource = 'img_biaoti_phjl_ysz_png';
  protected override readonly panes: readonly PaneClass[] = [KingFightRankPan, KingFightRewardPan];

  override open(tab = REWARDS): void {
    super.open(tab);
  }
}
