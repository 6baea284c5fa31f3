/*
 * Shows the guild feast inside a theme event's tab, or an invitation to join a guild when the
 * player is in none. Being added hands the tab's numbers to the shared GuildDishZTModel; after
 * that each postTime event runs showFeast again, which swaps the two contents.
 */
import type { Parts } from '../../engine';
import { ThemeActBase } from '../../activity/theme/ThemeActBase';
import { Vopen } from '../../framework/view/ViewMgr';
import { full, onPaper } from '../../ui/kit/look';
import { GuildDishZTModel } from './GuildDishZTModel';
import { GuildDishZTView } from './GuildDishZTView';

const skin = {
  self: { is: 'Self', ...full },
  grpFeast: { is: 'Group', ...full },
  grpGuest: {
    is: 'Paper', midX: 0, midY: 0, width: 560, height: 300, visible: false, parts: {
      labGuest: { is: 'Label', ...onPaper.body, midX: 0, top: 84, text: '加入帮派，与大家一起筹备节日盛宴' },
      btnJoin: { is: 'GoldButton', midX: 0, bottom: 60, label: '加入帮派' },
    },
  },
} satisfies Parts;

const BACKGROUND = 'ui2/bg/guild_feast.jpg';

/** The feast of the player's guild as a tab of a theme event. */
export class ThemeFeastView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    super.onAdded();
    const { themeId, tab_no, subType, ui } = this, model = GuildDishZTModel.ins();
    model.place = { themeact_no: themeId, tab_no, subType };
    this._model.setThemBg(this.tabInfo, BACKGROUND);
    this.setTabParent(ui.grpFeast);
    this.addTouchEvent(ui.btnJoin, () => Vopen('GuildListView'));
    this.refreshOn(this.showFeast, model.postTime);
  }

  private showFeast() {
    const { isMember } = GuildDishZTModel.ins(), { grpGuest, grpFeast } = this.ui;
    // Leaves when the picture already fits, so repeated news does not rebuild the pane. For a
    // member with an empty grpFeast, false === false holds but false === true does not, so the
    // pane gets built; next time both hold.
    if (grpGuest.visible === !isMember && !!grpFeast.count === isMember) return;
    grpGuest.visible = !isMember;
    this.removeAllTabPane();
    if (!isMember) return;
    this.addTabPane(GuildDishZTView, undefined, 100);
    this.showTabView(0);
  }
}
