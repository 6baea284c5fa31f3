import { Vopen } from '../../framework/view/ViewMgr';
import { TabWin, tabWindow } from '../../ui/tab/TabWin';
import { EndLessTrialFriTabFriPan } from './EndLessTrialFriTabFriPan';
import { EndLessTrialFriTabOwnPan } from './EndLessTrialFriTabOwnPan';

/** Heroes of friends, and the one whom the player lends: for the trial (1), or for the camps. */
export class EndLessTrialFriendView extends TabWin {
  static override skin: object = tabWindow('支援英雄', 1000, '好友支援|我的支援');
  static viewType = 1;
  protected override readonly panes = [EndLessTrialFriTabFriPan, EndLessTrialFriTabOwnPan];

  static showView(viewType: number): void {
    EndLessTrialFriendView.viewType = viewType;
    Vopen('EndLessTrialFriendView');
  }
}
