/*
 * Runs a reward window with one tab for tasks and one for places. initView takes the tabs from
 * getTabDatas and the panes from addPanes, so a subclass can replace both, along with contest. A
 * selection in the bar reaches showTabView through onTabTouch, while open first notes the contest
 * in the shared ChampionModel.
 */
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { ChampionModel } from '../contest/ChampionModel';
import { rewardSkin } from '../contest/ChampionRewardView';
import { Contest } from '../contest/championRecords';
import { StarKingTaskTabView } from '../contest/StarKingTaskTabView';
import { StarKingRewardTabView } from './StarKingRewardTabView';

const RULES = 102;
const TASKS = 48;
const TASK_RED = 28403;

export interface RewardTab {
  readonly title: string;
  readonly index: number;
  /** The red points of the server that light it. */
  readonly redArr?: readonly number[];
}

/** The tasks of guesses, and what places bring. Other contests replace the tabs and the panes. */
export class StarKingRewardView extends BaseWin<typeof rewardSkin> {
  static override skin: object = rewardSkin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  protected readonly contest: number = Contest.STAR_KING;

  override initView(): void {
    super.initView();
    const { tabs, viewGroup } = this.ui;
    this.setImgTitle('img_biaoti_jiangli_ysz_png');
    this.setBtnHelp(RULES);
    tabs.rows.replaceAll(this.getTabDatas());
    this.addEUIEvent(tabs, 'selected', () => this.onTabTouch(tabs.selectedItem as RewardTab));
    this.setTabParent(viewGroup);
    this.addPanes();
  }

  protected addPanes(): void {
    // Panes are added in the order of the titles, since the index of a tab picks its pane.
    this.addTabPane(StarKingTaskTabView, TASKS, 100);
    this.addTabPane(StarKingRewardTabView, undefined, 100);
  }

  protected getTabDatas(): RewardTab[] {
    return this.tabsOf(Lang.CHAMPION_REWARD_TAB);
  }

  /** The first one is that of the tasks. */
  protected tabsOf(titles: readonly string[]): RewardTab[] {
    // Only index 0 makes !index true; for the others false is spread, which adds nothing. Two
    // titles A and B give A with index 0 and redArr [28403], and B with index 1 and no redArr.
    return titles.map((title, index) => ({ title, index, ...(!index && { redArr: [TASK_RED] }) }));
  }

  override open(tab = 0): void {
    super.open();
    // ChampionModel is shared between contests. The type is set and the rank of an earlier contest
    // dropped before showTabView brings up a pane, so that no pane starts with what another
    // contest left.
    Object.assign(ChampionModel.ins(), { uiType: this.contest, myRank: undefined });
    this.ui.tabs.selectedIndex = tab;
    this.showTabView(tab);
  }

  protected onTabTouch({ index }: RewardTab): void {
    this.showTabView(index);
  }
}
