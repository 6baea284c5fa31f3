/*
 * Builds the star arena window on a skin made by tabPage, with three panes behind one tab bar.
 * initUI registers the panes and fills the bar; after that a tap and open both go through
 * showTabView with the position of a tab. Titles and panes are tied together by their order alone.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import type { RowTap } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { Func } from '../../gate/Func';
import { tabPage } from '../../ui/kit/tabPage';
import { StarArenaHelper } from './StarArenaHelper';
import { StarArenaRankPane } from './StarArenaRankPane';
import { StarArenaRewardPane } from './StarArenaRewardPane';
import { StarArenaRivalPane } from './StarArenaRivalPane';

const RULES = 104;

const skin = tabPage('异界竞技场', 'ui2/bg/star_arena.jpg', [23, 2], 0.2);

const tabs = [
  { title: '挑战', icon: 'icon/funcicons/arena.png' },
  { title: '排行', icon: 'icon/funcicons/rank.png' },
  { title: '赛季奖励', icon: 'icon/funcicons/medal.png' },
];

/** Three teams against three: whom the player can challenge, who leads, and what places bring. */
export class StarArenaView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly funcId = Func.STAR_ARENA;
  override bgSoundId = 28;

  override initUI(): void {
    super.initUI();
    const { grpPanel, tabs: bar } = this.ui;
    this.setBtnHelp(RULES);
    this.setTabParent(grpPanel);
    // The order must be that of tabs, because the index of the tapped row goes to showTabView
    // unchanged: row 1, 排行, has to meet StarArenaRankPane.
    for (const pane of [StarArenaRivalPane, StarArenaRankPane, StarArenaRewardPane]) this.addTabPane(pane, undefined, 100);
    bar.rows.replaceAll(tabs);
    this.addTouchList(bar, ({ index }: RowTap<unknown>) => this.showTabView(index));
  }

  override open(tab = 0): void {
    super.open();
    this.ui.tabs.selectedIndex = tab;
    this.showTabView(tab);
    // The assertion takes for granted that fightTypes has a first entry; with an empty list
    // undefined would be passed on.
    FightCtrl.ins().returnFightView(StarArenaHelper.fightTypes[0]!);
  }
}
