/*
 * Puts the guess tasks and the place rewards of a contest into one tabbed window. The contest is
 * handed to the panes through ChampionModel, not as an argument, so open writes it there before it
 * shows a tab.
 */
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { tabWindow } from '../../ui/tab/TabWin';
import { ChampionModel } from './ChampionModel';
import { ContestPlacesPane } from './ContestPlacesPane';
import { StarKingTaskTabView } from './StarKingTaskTabView';

const TASKS = 46;
const TASK_RED = 22401;
const LEVEL_RED = 22402;

export const rewardSkin = tabWindow('奖励', 860);

/** The tasks of guesses, and what the places of a contest bring. */
export class ChampionRewardView extends BaseWin<typeof rewardSkin> {
  static override skin: object = rewardSkin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { tabs, viewGroup } = this.ui;
    // Only the first tab, the tasks, carries the two red marks.
    tabs.rows.replaceAll(Lang.CHAMPION_REWARD_TAB.map((title, i) => ({ title, ...(!i && { redArr: [TASK_RED, LEVEL_RED] }) })));
    this.setTabParent(viewGroup);
    this.addTabPane(StarKingTaskTabView, TASKS, 100);
    this.addTabPane(ContestPlacesPane, undefined, 100);
    this.addEUIEvent(tabs, 'selected', () => this.showTabView(tabs.selectedIndex));
  }

  override open(type: number, tab = 0): void {
    super.open();
    // Clearing myRank makes the places pane ask again, so a rank from another contest is not kept
    // for this one.
    Object.assign(ChampionModel.ins(), { uiType: type, myRank: undefined });
    this.ui.tabs.selectedIndex = tab;
    this.showTabView(tab);
  }
}
