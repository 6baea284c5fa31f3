/*
 * Holds the reward tabs and the panes below them. Each change of tab goes through turnTo, be it
 * from a tap or from open, so that the selected tab, the title and the pane stay in step. Panes
 * are chosen by the order in which initUI adds them.
 */
import type { Parts, RowTap } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';
import { AbattoirTierRewardTabView } from './AbattoirTierRewardTabView';

const REWARD_RED = 40502;
const CLOUDS = 2;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1040, parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84 },
      labTitle1: { is: 'Label', ...onPaper.note, midX: 0, top: 160 },
      grpPane: { is: 'Group', ...across, top: 198, bottom: 32 },
    },
  },
} satisfies Parts;

/** What tiers bring when they are reached and at the end of a season, and what the places of the cloud top do. */
export class AbattoirRewardMainView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_jiangli_ysz_png';
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    const { tabs, grpPane } = this.ui;
    this.setTabParent(grpPane);
    // This pane gets index 0 and the next one index 1; turnTo relies on that order.
    this.addTabPane(AbattoirTierRewardTabView, undefined, 100);
    this.addTabPane('CloudTopRankRewardTabView', undefined, 100);
    // Only the first title, where i is 0, carries the red point.
    tabs.rows.replaceAll(Lang.ABATTOIR_TIP6.map((title, i) => ({ title, ...(!i && { redNo: REWARD_RED }) })));
    this.addTouchList(tabs, ({ index }: RowTap<unknown>) => this.turnTo(index));
  }

  override open(tab = 0): void {
    super.open();
    this.turnTo(tab);
  }

  private turnTo(tab: number) {
    this.ui.tabs.selectedIndex = tab;
    this.ui.labTitle1.text = Lang.ABATTOIR_TIP7[tab] ?? '';
    // Tabs 0 and 1 share the first pane, which is told the tab number to tell them apart. Tab 2
    // shows the second pane.
    this.showTabView(tab === CLOUDS ? 1 : 0, tab);
  }
}
