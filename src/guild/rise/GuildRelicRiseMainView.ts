/*
 * Holds the four pages of the knockout in one window with a tab bar. Bar and panes are tied
 * together by position alone: a tap gives an index, and the pane added at that index is shown.
 * Opening picks the page and then requests the main data.
 */
import type { RowTap } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { MoneyType } from '../../role/MoneyType';
import { tabPage } from '../../ui/kit/tabPage';
import { GuildCtrl } from '../core/GuildCtrl';
import { GuildModel } from '../core/GuildModel';
import { GuildRelicCtrl } from '../relic/GuildRelicCtrl';
import { RiseBoxPane } from './RiseBoxPane';
import { RiseBracketPane } from './RiseBracketPane';
import { RiseGuessPane } from './RiseGuessPane';
import { RiseGuildPane } from './RiseGuildPane';

const RULES = 1180;

const skin = tabPage('巅峰赛', 'ui2/bg/duel_sky.jpg');

/**
 * The order must match that of the panes added in initUI. A tab inserted here alone would make the
 * ones after it open the wrong page.
 */
const tabs = [
  { title: '对阵', icon: 'icon/funcicons/champion.png' },
  { title: '我的帮派', icon: 'icon/funcicons/guild.png' },
  { title: '竞猜', icon: 'icon/funcicons/dice.png', redArr: [10613] },
  { title: '宝箱', icon: 'icon/funcicons/treasure.png', redArr: [10614] },
];

/** The knockout of the guilds: its bracket, the match of the own guild, guesses and boxes. */
export class GuildRelicRiseMainView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  override bgSoundId = 28;

  override initUI(): void {
    super.initUI();
    const { comTopView, grpPanel, tabs: bar } = this.ui;
    comTopView.moneys = [MoneyType.ClubCash, MoneyType.RealYuanBao];
    this.setBtnHelp(RULES);
    this.setTabParent(grpPanel);
    for (const pane of [RiseBracketPane, RiseGuildPane, RiseGuessPane, RiseBoxPane]) this.addTabPane(pane, undefined, 100);
    bar.rows.replaceAll(tabs);
    this.addTouchList(bar, ({ index }: RowTap<unknown>) => this.showTabView(index));
  }

  override open(tab = 0): void {
    super.open();
    this.ui.tabs.selectedIndex = tab;
    // Marking the row and showing the pane are separate steps, and both must get the same index.
    this.showTabView(tab);
    GuildRelicCtrl.ins().requestRelicMain();
    // Asked for only while the model has no guild yet.
    if (!GuildModel.ins().myGuildInfo) GuildCtrl.ins().sendGuildInfo();
  }
}
