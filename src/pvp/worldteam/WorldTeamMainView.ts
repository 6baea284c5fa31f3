/*
 * Holds the two pages of the contest, the player's team and the ranking, under one bar of tabs.
 * Opening the window asks for the lineup of the team fight and then shows the wanted page. It also
 * watches postChange of WorldTeamModel, and expires when the contest is no longer open to the
 * player.
 */
import type { RowTap } from '../../engine';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightType } from '../../battle/sim/fightTypes';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Func } from '../../gate/Func';
import { tabPage } from '../../ui/kit/tabPage';
import { WorldTeamModel } from './WorldTeamModel';
import { WorldTeamRankPan } from './WorldTeamRankPan';
import { WorldTeamView1 } from './WorldTeamView1';

const TEAM = FightType.TEAM_ARENA;
const RULES = 1395;

/**
 * The order is that of the addTabPane calls in initUI, as turnTo uses one index for bar and pane.
 */
const tabs = [
  { title: '我的队伍', icon: 'icon/funcicons/friends.png', redArr: [33503, 33504, 33505, 33507] },
  { title: '排行榜', icon: 'icon/funcicons/rank.png' },
];

const skin = tabPage('跨服组队', 'ui2/bg/team_deck.jpg', [20, 2]);

/** The contest of teams from all servers: the player's team, and the ranking. */
export class WorldTeamMainView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly funcId = Func.WORLD_TEAM;
  override bgSoundId = 26;

  override initUI(): void {
    super.initUI();
    const { grpPanel, tabs: bar } = this.ui;
    this.setBtnHelp(RULES);
    // The parent is named before the panes are added to it.
    this.setTabParent(grpPanel);
    this.addTabPane(WorldTeamView1, undefined, 100);
    this.addTabPane(WorldTeamRankPan, undefined, 100);
    bar.rows.replaceAll(tabs);
    // From midnight on the day may belong to the teams of each server.
    this.observe(WorldTeamModel.ins().postChange, () => ActivateUtils.checkIdAndTip(Func.WORLD_TEAM) || this.expire());
    this.addTouchList(bar, ({ index }: RowTap<unknown>) => this.turnTo(index));
  }

  override open(tab = 0): void {
    super.open();
    FightCtrl.ins().arraySystemRequest(TEAM);
    this.turnTo(tab);
  }

  /**
   * Taps and open both come through here, so that the marked tab and the page shown cannot differ.
   */
  private turnTo(tab: number) {
    this.ui.tabs.selectedIndex = tab;
    this.showTabView(tab);
  }
}
