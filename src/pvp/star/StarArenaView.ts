import { FightCtrl } from '../../battle/flow/FightCtrl';
import type { Parts, RowTap } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { Func } from '../../gate/Func';
import { full } from '../../ui/kit/look';
import { StarArenaHelper } from './StarArenaHelper';
import { StarArenaRankPane } from './StarArenaRankPane';
import { StarArenaRewardPane } from './StarArenaRewardPane';
import { StarArenaRivalPane } from './StarArenaRivalPane';

const RULES = 104;

const skin = {
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source: 'ui2/bg/star_arena.jpg' },
  imgShade: { is: 'Plate', ...full, colour: 0x1a1238, alpha: 0.2 },
  grpPanel: { is: 'Group', left: 0, right: 0, top: 84, bottom: 136 },
  comTopView: { is: 'TopStrip', title: '异界竞技场', moneys: [23, 2] },
  foot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 20, midY: 0 },
      tabs: { is: 'NavTabs', left: 130, right: 24, midY: 0 },
    },
  },
} satisfies Parts;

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
    for (const pane of [StarArenaRivalPane, StarArenaRankPane, StarArenaRewardPane]) this.addTabPane(pane, undefined, 100);
    bar.rows.replaceAll(tabs);
    this.addTouchList(bar, ({ index }: RowTap<unknown>) => this.showTabView(index));
  }

  override open(tab = 0): void {
    super.open();
    this.ui.tabs.selectedIndex = tab;
    this.showTabView(tab);
    FightCtrl.ins().returnFightView(StarArenaHelper.fightTypes[0]!);
  }
}
