/*
 * Holds the two support panes in one window that serves both modes. The mode is kept in the static
 * viewType, so it outlives the window and has to be set before opening, as showView does.
 */
import { Vopen } from '../../framework/view/ViewMgr';
import { TabWin, tabWindow } from '../../ui/tab/TabWin';
import { EndLessTrialFriTabFriPan } from './EndLessTrialFriTabFriPan';
import { EndLessTrialFriTabOwnPan } from './EndLessTrialFriTabOwnPan';
import { endlessCampRpNos, endlessRpNos } from './endlessRpNos';

const TITLES = ['好友支援', '我的支援'];

/** Heroes of friends, and the one whom the player lends: for the trial (1), or for the camps. */
export class EndLessTrialFriendView extends TabWin {
  static override skin: object = tabWindow('支援英雄', 1000);
  static viewType = 1;
  /**
   * In the order of TITLES, since tab and pane are matched by position.
   */
  protected override readonly panes = [EndLessTrialFriTabFriPan, EndLessTrialFriTabOwnPan];

  static showView(viewType: number): void {
    EndLessTrialFriendView.viewType = viewType;
    Vopen('EndLessTrialFriendView');
  }

  override initUI(): void {
    super.initUI();
    // The first two entries are skipped: the third belongs to the friends' tab, the fourth to the
    // player's own.
    const [, , ...reds] = EndLessTrialFriendView.viewType === 1 ? endlessRpNos : endlessCampRpNos;
    this.ui.tabs.rows.replaceAll(TITLES.map((title, i) => ({ title, redNo: reds[i] })));
  }
}
