/*
 * Window with two tabs, the overall ranking and its rewards. Tab index, pane and title picture
 * belong together by order alone, and every change of tab goes through turn, which sets all three.
 * The first tab is opened by a timer a few frames after setup, and closing cancels that timer.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { DreamLandRankTabPan } from './DreamLandRankTabPan';
import { DreamLandRewardTabPan } from './DreamLandRewardTabPan';

const DreamLandRankViewSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1080, parts: {
      comTab: { is: 'BoxTabs', ...across, top: 84 },
      grpPane: { is: 'Group', ...across, top: 156, bottom: 30 },
    },
  },
} satisfies Parts;

/** The ranking of the dreamland over all its bosses, and what the places bring. */
export class DreamLandRankRewardWin extends BaseWin<typeof DreamLandRankViewSkin> {
  static override skin: object = DreamLandRankViewSkin;
  /** The title of each tab. */
  static readonly imgTitle = ['img_biaoti_paihangbang_ysz_png', 'img_biaoti_phjl_ysz_png'] as const;
  override background = true;

  override initUI(): void {
    super.initUI();
    const { comTab, grpPane } = this.ui;
    // The tab bar takes its labels as one string divided by '|'.
    comTab.items = Lang.DREAMLAND_RANK_REWARD_TAB.join('|');
    this.setTabParent(grpPane);
    // The order of adding gives the pane its index: 0 for the ranking, 1 for the rewards, as in
    // imgTitle.
    this.addTabPane(DreamLandRankTabPan);
    this.addTabPane(DreamLandRewardTabPan);
    this.addEUIEvent(comTab, 'selected', ({ data }) => this.turn(data));
    TimerMgr.ins().setDelayFrame(3, this.turn, this, [0]);
  }

  override close(): void {
    super.close();
    TimerMgr.ins().removeAll(this);
  }

  private turn(tab: number) {
    // Needed for the timed call, which doesn't come from the tab bar.
    this.ui.comTab.selectedIndex = tab;
    this.setImgTitle(DreamLandRankRewardWin.imgTitle[tab]!);
    this.showTabView(tab);
  }
}
