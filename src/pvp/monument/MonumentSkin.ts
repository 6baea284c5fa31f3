/*
 * Lays out the hall: a shaded picture behind a scrolling grid of tiles, a strip on top, and a foot
 * with the back button and the tabs.
 */
import type { Parts } from '../../engine';

/**
 * Two tiles of 340 and the gap of 12 need a width of 692 in the list.
 */
export const MonumentSkin = {
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source: 'ui2/bg/hall_of_fame.jpg' },
  imgShade: { is: 'Plate', left: 0, right: 0, top: 0, bottom: 0, colour: 0x1a1238, alpha: 0.3 },
  scroll: {
    is: 'ListBox', left: 14, right: 14, top: 96, bottom: 144, parts: {
      list: { is: 'List', rowClass: 'MonumentItem', grid: { columns: 2, gap: 12, gapY: 14, pad: { top: 6, bottom: 12 } } },
    },
  },
  comTopView: { is: 'TopStrip' },
  foot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 20, midY: 0 },
      tabs: { is: 'TabBar', rowClass: 'ComTabItem1', left: 130, right: 24, midY: 0, height: 132, row: { gap: 12 } },
    },
  },
} satisfies Parts;
