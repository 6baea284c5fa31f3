import { Lang } from '../../framework/config/Lang';
import { Contest } from '../contest/championRecords';
import { StarKingTaskTabView } from '../contest/StarKingTaskTabView';
import { type RewardTab, StarKingRewardView } from '../star/StarKingRewardView';
import { TopTeamRankRewTab } from './TopTeamRankRewTab';

const TASKS = 48;
const Places = { LAST: 1, SELECTION: 2 } as const;

/** The tasks of guesses, and what places bring: those at the end, and those after the selection. */
export class TopTeamRewardView extends StarKingRewardView {
  protected override readonly contest = Contest.TOP_TEAM;

  protected override getTabDatas(): RewardTab[] {
    return this.tabsOf(Lang.TOP_TEAM_REWARD_TAB);
  }

  protected override addPanes(): void {
    this.addTabPane(StarKingTaskTabView, TASKS, 100);
    this.addTabPane(TopTeamRankRewTab, Places.LAST, 100);
    this.addTabPane(TopTeamRankRewTab, Places.SELECTION, 100);
  }
}
