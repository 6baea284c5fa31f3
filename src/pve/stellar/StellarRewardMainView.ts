/*
 * Puts the reward preview into a framed window. The group inside the frame is named as the parent
 * of the tabs, the preview is added as the one pane, and it is shown at once.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { StellarTowerRewardPreView } from './StellarTowerRewardPreView';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1000, title: '关卡奖励', parts: {
      grpPane: { is: 'Group', ...across, top: 84, bottom: 34 },
    },
  },
} satisfies Parts;

/** What there is to win in the stellar tower. */
export class StellarRewardMainView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    // The parent comes before the pane, so that the pane lands inside the frame. With one pane
    // added, 0 is the only index.
    this.setTabParent(this.ui.grpPane);
    this.addTabPane(StellarTowerRewardPreView);
    this.showTabView(0);
  }
}
