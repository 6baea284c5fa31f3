/*
 * Lays out the spirit window as data that `Parts` checks: background, cover, a pane for the tabs'
 * content between the strips, a scrolling tab strip and an unseen full-size plate that takes
 * touches once shown.
 */
import type { Parts } from '../../engine';
import { full } from '../../ui/kit/look';

/**
 * The pane ends where the bottom strip begins, so both take this one height.
 */
const BAR = 136;

export const SpiritMainSkin = {
  imgBg: { is: 'Scenery', midY: 0 },
  imgCover: { is: 'Picture', ...full, source: 'spirit_mist_png', touchable: false },
  grpPane: { is: 'Group', left: 0, right: 0, top: 84, bottom: BAR },
  comTopView: { is: 'TopStrip', moneys: [0, 2] },
  imgBar: { is: 'BottomStrip', height: BAR },
  scrTabs: {
    is: 'Scroller', left: 112, right: 8, bottom: 2, height: 132, scrollsY: false, parts: {
      tabs: { is: 'TabBar', rowClass: 'SpiritTabItem', reuse: false, row: {} },
    },
  },
  backBtn: { is: 'BackButton', left: 14, bottom: 24 },
  rectMask: { is: 'Plate', ...full, colour: 0, alpha: 0, touchable: true, visible: false },
} satisfies Parts;
