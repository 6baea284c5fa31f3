/*
 * Frames the lobby as a window with a backdrop, a top strip, a back button and one tab. initUI
 * builds the tab bar and registers the pane, and open then shows it, so the pane has to be
 * registered first.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { Func } from '../../gate/Func';
import { MercenaryMainView } from './MercenaryMainView';

const skin = {
  imgBack: { is: 'Picture', midX: 0, top: -430, width: 720, height: 1560, source: 'ui2/bg/mercenary_harbour.jpg' },
  viewGroup: { is: 'Group', left: 0, right: 0, top: 84, bottom: 136 },
  comTopView: { is: 'TopStrip', title: '好友佣兵', moneys: [0, 2] },
  foot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 20, midY: 0 },
      tabs: { is: 'NavTabs', left: 250, right: 250, midY: 0 },
    },
  },
} satisfies Parts;

/** Heroes whom players lend to each other. */
export class MercenaryView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly funcId = Func.MERCENARIES;

  override initUI(): void {
    super.initUI();
    const { tabs, viewGroup } = this.ui;
    // The one row here stands for the one pane added below, and both have index 0, which open
    // passes to showTabView.
    tabs.rows.replaceAll([{ title: '雇佣大厅', icon: 'icon/funcicons/heroes.png' }]);
    tabs.selectedIndex = 0;
    this.setTabParent(viewGroup);
    this.addTabPane(MercenaryMainView, undefined, 100);
  }

  override open(): void {
    super.open();
    this.showTabView(0);
  }
}
