/*
 * Frames the panes of a feast with a background, a top strip and tabs at the foot. initUI turns
 * the list from getPanels into panes and builds the tabs from the same list; open then selects
 * one. Model and pane list come from overridable methods, so another feast can reuse the frame.
 */
import type { Parts, RowTap } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { full } from '../../ui/kit/look';
import { type Bound, toGuild } from './bind';
import { GuildDishShopView } from './GuildDishShopView';
import { GuildDishView } from './GuildDishView';
import { type DishPane, shownPanes } from './panes';

const skin = {
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source: 'ui2/bg/guild_feast.jpg' },
  grpPanel: { is: 'Group', ...full, top: 84, bottom: 136 },
  comTopView: { is: 'TopStrip' },
  foot: {
    is: 'BottomStrip', parts: { backBtn: { is: 'BackButton', left: 20, midY: 0 }, tabs: { is: 'NavTabs', left: 130, right: 24, midY: 0 } },
  },
} satisfies Parts;

/** The feast of the player's guild: its pot, and what is sold there. */
export class GuildDishWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  override bgSoundId = 28;

  static getPanels(): readonly (DishPane | string)[] {
    return [GuildDishView, GuildDishShopView];
  }

  protected initDataCC(): Bound {
    return toGuild();
  }

  override initUI(): void {
    super.initUI();
    const { grpPanel, tabs, comTopView } = this.ui, { model } = this.initDataCC(), { title, moneys } = model.feast;
    const panes = shownPanes((this.constructor as typeof GuildDishWin).getPanels());
    Object.assign(comTopView, { title, moneys });
    // Set when the window is built, whichever tab it opens on.
    model.isInvited = true;
    this.setTabParent(grpPanel);
    for (const pane of panes) this.addTabPane(pane, undefined, 100);
    // Made from the same array as the panes and in the same order, because the index of a tapped
    // tab is used directly as the index of the pane.
    tabs.rows.replaceAll(panes.map(({ titleSource: title, icon, redPointNum: redArr }) => ({ title, icon, redArr })));
    this.addTouchList(tabs, ({ index }: RowTap<unknown>) => this.showTabView(index));
  }

  override open(tab = 0): void {
    super.open();
    // The marked tab and the shown pane are set to the same number; without a parameter both are
    // the first.
    this.ui.tabs.selectedIndex = tab;
    this.showTabView(tab);
  }
}
