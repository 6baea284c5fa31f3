/*
 * Puts the guild's page as a single tab pane into the paper of a large window. initUI registers
 * the pane and open then selects it.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { full } from '../../ui/kit/look';
import { GuildMessageView } from './GuildMessageView';

const skin = {
  imgBack: { is: 'Scenery', midY: 0, source: 'ui2/bg/guild_harbour.jpg' },
  comTopView: { is: 'TopStrip', title: '帮派大厅', moneys: [4, 2] },
  paper: { is: 'Paper', left: 16, right: 16, top: 100, bottom: 136, parts: { grpPanel: { is: 'Group', ...full } } },
  foot: { is: 'BottomStrip', parts: { backBtn: { is: 'BackButton', left: 20, midY: 0 } } },
} satisfies Parts;

/** The hall where the player reads what his guild is. */
export class GuildInfomationView extends BaseWin<typeof skin> {
  static override skin: object = skin;

  override initUI(): void {
    super.initUI();
    // The pane lives in grpPanel, which fills the paper, so the title strip and the back button
    // stay outside it.
    this.setTabParent(this.ui.grpPanel);
    this.addTabPane(GuildMessageView, undefined, 100);
  }

  override open(): void {
    super.open();
    // Index 0 is the pane added in initUI, the one tab of this window.
    this.showTabView(0);
  }
}
