import type { Parts, RowTap } from '../../../engine';
import { full } from '../../../ui/kit/look';
import { PeakWinBase } from '../PeakWinBase';

const skin = {
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source: 'peak_bg1_jpg' },
  imgShade: { is: 'Plate', ...full, colour: 0x1a1238, alpha: 0.25 },
  grpPanel: { is: 'Group', left: 0, right: 0, top: 84, bottom: 136 },
  comTopView: { is: 'TopStrip', title: '巅峰对决', moneys: [2] },
  foot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 20, midY: 0 },
      tabs: { is: 'NavTabs', left: 130, right: 24, midY: 0 },
    },
  },
} satisfies Parts;

const TABS = [
  { title: '群英', icon: 'icon/funcicons/champion.png', pane: 'PeakTopView' },
  { title: '比赛', icon: 'icon/funcicons/arena.png', pane: 'PeakMatchView' },
  { title: '预测', icon: 'icon/funcicons/rank.png', pane: 'PeakPredictionView' },
  { title: '竞猜', icon: 'icon/funcicons/dice.png', pane: 'PeakGuessView' },
  { title: '赛程', icon: 'icon/funcicons/tasks.png', pane: 'PeakCourseView' },
] as const;

/** The peak championship. */
export class PeakMainView extends PeakWinBase<typeof skin> {
  static override skin: object = skin;
  override bgSoundId = 148;

  override initUI(): void {
    super.initUI();
    const { grpPanel, tabs } = this.ui;
    this.setTabParent(grpPanel);
    for (const { pane } of TABS) this.addTabPane(pane, undefined, 100);
    tabs.rows.replaceAll([...TABS]);
    this.addTouchList(tabs, ({ index }: RowTap<unknown>) => this.showTabView(index));
  }

  override open(tab = 0): void {
    super.open();
    this.ui.tabs.selectedIndex = tab;
    this.showTabView(tab);
    this.ctrl.sendTop();
  }

  override close(): void {
    super.close();
    this.ctrl.sendExit();
  }
}
