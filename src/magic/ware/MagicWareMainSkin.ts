/*
 * Lays out the main window, with an empty group between the top strip and the bottom bar for the
 * pane of the chosen tab.
 */
import type { Parts } from '../../engine';

/**
 * Used twice, so the panes end where the bar begins.
 */
const BAR = 136;

export const MagicWareMainSkin = {
  imgBg: { is: 'Scenery', midY: 0, source: 'magic_hall_jpg' },
  grpPane: { is: 'Group', left: 0, right: 0, top: 84, bottom: BAR },
  comTopView: { is: 'TopStrip', title: '法宝', moneys: [0, 2] },
  imgBar: { is: 'BottomStrip', height: BAR },
  tabs: { is: 'NavTabs', left: 122, bottom: 2 },
  backBtn: { is: 'BackButton', left: 14, bottom: 24 },
} satisfies Parts;
