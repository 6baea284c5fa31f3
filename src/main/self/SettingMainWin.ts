/*
 * Frames a single tab pane, SettingView1, with a background, a title strip and a back button, and
 * shows that pane whenever the window opens.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { SettingView1 } from './SettingView1';

const skin = {
  imgBack: { is: 'Scenery', bottom: 0, source: 'ui2/bg/deck.jpg' },
  comTopView: { is: 'TopStrip', title: '个人信息' },
  viewGroup: { is: 'Group', left: 0, right: 0, top: 84, bottom: 0 },
  backBtn: { is: 'BackButton', left: 18, bottom: 24 },
} satisfies Parts;

/** The player himself, behind his picture in the top bar. */
export class SettingMainWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly openLevel = 1;

  override initUI(): void {
    super.initUI();
    this.setTabParent(this.ui.viewGroup);
    this.addTabPane(SettingView1);
  }

  override open(): void {
    super.open();
    // Index 0 is the pane added in `initUI`, which has to be there before it can be shown.
    this.showTabView(0);
  }
}
