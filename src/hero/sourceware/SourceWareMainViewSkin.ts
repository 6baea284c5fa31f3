/*
 * Lays out the hall; the panes end at `BAR`, the height of the bottom strip, so the two don't
 * overlap.
 */
import type { Parts } from '../../engine';

const BAR = 136;

export const SourceWareMainViewSkin = {
  imgBg: { is: 'Scenery', midY: 0, source: 'ware_hall_jpg' },
  grpPane: { is: 'Group', left: 0, right: 0, top: 84, bottom: BAR },
  comTopView: { is: 'TopStrip', moneys: [0, 2] },
  imgBar: { is: 'BottomStrip', height: BAR },
  tabs: { is: 'TabBar', rowClass: 'SourceWareTabBar', left: 122, bottom: 2, reuse: false, row: {} },
  backBtn: { is: 'BackButton', left: 14, bottom: 24 },
} satisfies Parts;
