/*
 * A window with two tabs, friends' heroes and the player's own. Titles, panes and red points
 * belong together by position, so a change of order must be made in all three lists.
 */
import { TabWin, tabWindow } from '../../ui/tab/TabWin';
import { KingFightFriTabBtn } from './KingFightFriTabBtn';
import { KingFightFriTabFriPan } from './KingFightFriTabFriPan';
import { KingFightFriTabOwnPan } from './KingFightFriTabOwnPan';

const TITLES = ['好友支援', '我的支援'];

/** Heroes of friends for the king fight, and the one whom the player lends. */
export class KingFightFriendView extends TabWin {
  static override skin: object = tabWindow('支援英雄', 1000);
  protected override readonly panes = [KingFightFriTabFriPan, KingFightFriTabOwnPan];

  override initUI(): void {
    super.initUI();
    const { tabs } = this.ui;
    tabs.rowClass = KingFightFriTabBtn;
    // Index 0 pairs the first title with 26803, index 1 the second with 26804.
    tabs.rows.replaceAll(TITLES.map((title, i) => ({ title, redNo: KingFightFriTabBtn.rpNos[i] })));
  }
}
