/*
 * Frames three panes under one strip of tabs: the free pieces, melting and setting back. `initUI`
 * registers the panes and listens to the strip, and `open` then brings up the first. The panes get
 * no data from here; each one reads the bag through its own filter.
 */
import type { Parts } from '../../../engine';
import { BaseWin } from '../../../framework/view/BaseWin';
import { full } from '../../../ui/kit/look';
import { Func } from '../../../gate/Func';
import { ShenPoTabType } from '../elements';
import { ShenPoBagView } from './ShenPoBagView';
import { ShenPoResetView } from './ShenPoResetView';
import { ShenPoResolveView } from './ShenPoResolveView';

const HELP = 247;
/**
 * The paper ends 16 above this strip, so its bottom lies at 152.
 */
const FOOT = 136;

const skin = {
  rect: { is: 'Plate', ...full, colour: 0x141238 },
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source: 'bg_shenpo_xingkong_jpg' },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 104, bottom: FOOT + 16, parts: {
      viewTab: { is: 'Tabs', items: '神魄|熔炼|重置' },
      grpPane: { is: 'Group', left: 26, right: 26, top: 84, bottom: 24 },
    },
  },
  comTopView: { is: 'TopStrip', title: '神魄背包', moneys: [0, 2] },
  foot: { is: 'BottomStrip', height: FOOT, parts: { backBtn: { is: 'BackButton', left: 20, midY: 0 } } },
} satisfies Parts;

/** All soul pieces: to look at, to melt down, and to set back. */
export class ShenPoBasePane extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly funcId = Func.SOUL_DISKS;

  override initUI(): void {
    super.initUI();
    const { viewTab, grpPane } = this.ui;
    this.setBtnHelp(HELP);
    this.setTabParent(grpPane);
    // The order must match the labels of `viewTab`, because the selected index is passed on as the
    // number of the pane.
    for (const pane of [ShenPoBagView, ShenPoResolveView, ShenPoResetView]) this.addTabPane(pane);
    this.addEUIEvent(viewTab, 'selected', ({ data }) => {
      // A pane already shown is left alone, so its choice and scroll position are not disturbed.
      if (!this.isShowTab(data)) this.showTabView(data);
    });
  }

  override open(): void {
    super.open();
    // Each opening starts at the first tab, whichever was left selected before.
    this.ui.viewTab.selectedIndex = ShenPoTabType.SHENPO;
    this.showTabView(ShenPoTabType.SHENPO);
  }
}
