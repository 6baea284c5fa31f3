import type { Parts, RowTap } from '../../engine';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Func } from '../../gate/Func';
import { full } from '../../ui/kit/look';
import { WorldTeamModel } from './WorldTeamModel';
import { WorldTeamRankPan } from './WorldTeamRankPan';
import { WorldTeamView1 } from './WorldTeamView1';

const TEAM = 32;
const RULES = 1395;

const tabs = [
  { title: '我的队伍', icon: 'icon/funcicons/friends.png', redArr: [33503, 33504, 33505, 33507] },
  { title: '排行榜', icon: 'icon/funcicons/rank.png' },
];

const skin = {
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source: 'ui2/bg/team_deck.jpg' },
  imgShade: { is: 'Plate', ...full, colour: 0x1a1238, alpha: 0.25 },
  grpPanel: { is: 'Group', left: 0, right: 0, top: 84, bottom: 136 },
  comTopView: { is: 'TopStrip', title: '跨服组队', moneys: [20, 2] },
  foot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 20, midY: 0 },
      tabs: { is: 'NavTabs', left: 130, right: 24, midY: 0 },
    },
  },
} satisfies Parts;

/** The contest of teams from all servers: the player's team, and the ranking. */
export class WorldTeamMainView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly funcId = Func.WORLD_TEAM;
  override bgSoundId = 26;

  override initUI(): void {
    super.initUI();
    const { grpPanel, tabs: bar } = this.ui;
    this.setBtnHelp(RULES);
    this.setTabParent(grpPanel);
    this.addTabPane(WorldTeamView1, undefined, 100);
    this.addTabPane(WorldTeamRankPan, undefined, 100);
    bar.rows.replaceAll(tabs);
    // From midnight on the day may belong to the teams of each server.
    this.observe(WorldTeamModel.ins().postChange, () => ActivateUtils.checkIdAndTip(Func.WORLD_TEAM) || this.closeSelf());
    this.addTouchList(bar, ({ index }: RowTap<unknown>) => this.turnTo(index));
  }

  override open(tab = 0): void {
    super.open();
    FightCtrl.ins().arraySystemRequest(TEAM);
    this.turnTo(tab);
  }

  private turnTo(tab: number) {
    this.ui.tabs.selectedIndex = tab;
    this.showTabView(tab);
  }
}
