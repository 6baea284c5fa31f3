import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { ChampionModel } from './ChampionModel';
import { ContestPlacesPane } from './ContestPlacesPane';
import { StarKingTaskTabView } from './StarKingTaskTabView';

const TASKS = 46;
const TASK_RED = 22401;
const LEVEL_RED = 22402;

export const rewardSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1000, title: '奖励', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84 }, grpPane: { is: 'Group', ...across, top: 160, bottom: 30 },
    },
  },
} satisfies Parts;

/** The tasks of guesses, and what the places of a contest bring. */
export class ChampionRewardView extends BaseWin<typeof rewardSkin> {
  static override skin: object = rewardSkin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { tabs, grpPane } = this.ui;
    tabs.rows.replaceAll(Lang.CHAMPION_REWARD_TAB.map((title, i) => ({ title, ...(!i && { redArr: [TASK_RED, LEVEL_RED] }) })));
    this.setTabParent(grpPane);
    this.addTabPane(StarKingTaskTabView, TASKS, 100);
    this.addTabPane(ContestPlacesPane, undefined, 100);
    this.addEUIEvent(tabs, 'selected', () => this.showTabView(tabs.selectedIndex));
  }

  override open(type: number, tab = 0): void {
    super.open();
    Object.assign(ChampionModel.ins(), { uiType: type, myRank: undefined });
    this.ui.tabs.selectedIndex = tab;
    this.showTabView(tab);
  }
}
