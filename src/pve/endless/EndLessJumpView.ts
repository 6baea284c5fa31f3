/*
 * Shows the two endless modes as panes of one window, switched by a row of tabs. initUI fills the
 * tabs and adds the panes in the same order, because a tab's index is all that picks its pane.
 * Taps arrive through the 'selected' event, while open sets the starting tab itself.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { Func } from '../../gate/Func';
import { EndLessCampView } from './EndLessCampView';
import { EndLessTrialView } from './EndLessTrialView';
import { endlessCampRpNos, endlessRpNos } from './endlessRpNos';

const skin = {
  imgBack: { is: 'Scenery', midY: 0, source: 'ui2/bg/endless_stairs.jpg' },
  viewGroup: { is: 'Group', left: 0, right: 0, top: 84, bottom: 136 },
  comTopView: { is: 'TopStrip', title: '无尽试炼', moneys: [0, 2] },
  imgBar: { is: 'BottomStrip' },
  tabs: { is: 'NavTabs', left: 116, right: 10, bottom: 2, height: 132 },
  backBtn: { is: 'BackButton', left: 16, bottom: 24 },
} satisfies Parts;

/** The endless modes, each under its tab: the trial, and the battles of the camps. */
export class EndLessJumpView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly funcId = Func.ENDLESS;

  override initUI(): void {
    super.initUI();
    const { tabs, viewGroup } = this.ui;
    tabs.rows.replaceAll([
      { title: '无尽试炼', icon: 'icon/funcicons/tower.png', redArr: endlessRpNos },
      { title: '阵营试炼', icon: 'icon/funcicons/arena.png', redArr: endlessCampRpNos },
    ]);
    this.setTabParent(viewGroup);
    this.addTabPane(EndLessTrialView, undefined, 100);
    this.addTabPane(EndLessCampView, undefined, 100);
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.showTabView(data));
  }

  /**
   * Tab 0 is the trial, which is also the default, and 1 is the camps.
   */
  override open(tab = 0): void {
    super.open();
    this.ui.tabs.selectedIndex = tab;
    this.showTabView(tab);
  }
}
