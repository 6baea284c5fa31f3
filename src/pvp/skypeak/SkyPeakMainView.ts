/*
 * Holds the four panes of the contest in one window and switches between them by index. A tap in
 * the bar and the argument of open both end in showTabView, so bar, panes and callers share one
 * numbering. The panes fetch and show their own data; this window only chooses which one is seen.
 */
import type { RowTap } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { Func } from '../../gate/Func';
import { tabPage } from '../../ui/kit/tabPage';
import { SkyPeakGameView } from './SkyPeakGameView';
import { SkyPeakGuessView } from './SkyPeakGuessView';
import { SkyPeakRankPane } from './SkyPeakRankPane';
import { SkyPeakRiseView } from './SkyPeakRiseView';

const skin = tabPage('天下巅峰', 'ui2/bg/sky_peak.jpg', [23, 2]);

/**
 * Has to stay the position of the player's own match in tabs and among the panes.
 */
const MINE = 1;

const tabs = [
  { title: '对阵', icon: 'icon/funcicons/champion.png' },
  { title: '我的比赛', icon: 'icon/funcicons/arena.png', redArr: [23608] },
  { title: '竞猜', icon: 'icon/funcicons/dice.png', redArr: [23603, 22405] },
  { title: '排行', icon: 'icon/funcicons/rank.png' },
];

/** The contest on the peak of the sky: its field, the player's match, the one to guess on, and who has come how far. */
export class SkyPeakMainView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly funcId = Func.SKY_PEAK;
  override bgSoundId = 28;

  override initUI(): void {
    super.initUI();
    const { grpPanel, tabs: bar } = this.ui;
    this.setTabParent(grpPanel);
    // The panes are added in the order of tabs, since a row's index is used directly as the index
    // of its pane.
    for (const pane of [SkyPeakRiseView, SkyPeakGameView, SkyPeakGuessView, SkyPeakRankPane]) this.addTabPane(pane, undefined, 100);
    bar.rows.replaceAll(tabs);
    this.addTouchList(bar, ({ index }: RowTap<unknown>) => this.showTabView(index));
  }

  override open(tab = MINE): void {
    super.open();
    // This only marks the tab in the bar; the pane itself is brought up by the next call.
    this.ui.tabs.selectedIndex = tab;
    this.showTabView(tab);
  }
}
