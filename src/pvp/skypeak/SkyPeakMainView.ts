import type { Parts, RowTap } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { Func } from '../../gate/Func';
import { full } from '../../ui/kit/look';
import { SkyPeakGameView } from './SkyPeakGameView';
import { SkyPeakGuessView } from './SkyPeakGuessView';
import { SkyPeakRankPane } from './SkyPeakRankPane';
import { SkyPeakRiseView } from './SkyPeakRiseView';

const skin = {
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source: 'ui2/bg/sky_peak.jpg' },
  imgShade: { is: 'Plate', ...full, colour: 0x1a1238, alpha: 0.25 },
  grpPanel: { is: 'Group', left: 0, right: 0, top: 84, bottom: 136 },
  comTopView: { is: 'TopStrip', title: '天下巅峰', moneys: [23, 2] },
  foot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 20, midY: 0 },
      tabs: { is: 'NavTabs', left: 130, right: 24, midY: 0 },
    },
  },
} satisfies Parts;

const MINE = 1;

const tabs = [
  { title: '对阵', icon: 'icon/funcicons/champion.png' },
  { title: '我的比赛', icon: 'icon/funcicons/arena.png', redArr: [23608] },
  { title: '竞猜', icon: 'icon/funcicons/dice.png', redArr: [23603, 22405] },
  { title: '排行', icon: 'icon/funcicons/rank.png' },
];

/** The contest on the peak of the sky: its field, the player's match, the one to guess on, and who has come how far. */
export class SkyPeakMainView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly funcId = Func.SKY_PEAK;
  override bgSoundId = 28;

  override initUI(): void {
    super.initUI();
    const { grpPanel, tabs: bar } = this.ui;
    this.setTabParent(grpPanel);
    for (const pane of [SkyPeakRiseView, SkyPeakGameView, SkyPeakGuessView, SkyPeakRankPane]) this.addTabPane(pane, undefined, 100);
    bar.rows.replaceAll(tabs);
    this.addTouchList(bar, ({ index }: RowTap<unknown>) => this.showTabView(index));
  }

  override open(tab = MINE): void {
    super.open();
    this.ui.tabs.selectedIndex = tab;
    this.showTabView(tab);
  }
}
