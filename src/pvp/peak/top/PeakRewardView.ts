/*
 * Sets two tabs into the reward window of another contest: the tasks of guesses and the rewards by
 * place.
 */
import { Lang } from '../../../framework/config/Lang';
import { type RewardTab, StarKingRewardView } from '../../star/StarKingRewardView';
import { PeakRewardTabView } from './PeakRewardTabView';
import { PeakTaskTabView } from './PeakTaskTabView';

const TASKS = 48;

/** The tasks of guesses, and what the places of the championship bring. */
export class PeakRewardView extends StarKingRewardView {
  static get tabStr(): string {
    return Lang.PLATFORM_PEAK70;
  }

  protected override getTabDatas(): RewardTab[] {
    // These titles and the panes in addPanes are matched by order, so change both together.
    return this.tabsOf([Lang.CHAMPION_REWARD_TAB[0]!, PeakRewardView.tabStr]);
  }

  protected override addPanes(): void {
    this.addTabPane(PeakTaskTabView, TASKS, 100);
    this.addTabPane(PeakRewardTabView, undefined, 100);
  }
}
