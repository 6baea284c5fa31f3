/*
 * Lays out the badge hall: a scene that takes no touches, the scrolling list over it, and the tabs
 * and the type filter on top.
 */
import type { Parts } from '../../engine';
import { full } from '../../ui/kit/look';

/**
 * Rows are 350 high with a gap of -150, so each further one adds 200; BadgeItemListView reckons
 * with the same overlap.
 */
export const BadgeItemListSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100, clip: 'box' },
  grpScene: {
    is: 'Group', left: 0, right: 0, touchable: false, childrenTouchable: false, parts: {
      gp_bg: { is: 'Group', midX: 0, width: 720, column: {} },
      grEft: { is: 'Group', midX: -360 },
    },
  },
  sc: {
    is: 'Scroller', ...full, scrollsX: false, bounces: false, parts: {
      list: { is: 'List', rowClass: 'BadgeItemListRender', left: 0, right: 0, column: { gap: -150, pad: { top: 190, bottom: 60 } } },
    },
  },
  tab: { is: 'TabBar', rowClass: 'BadgeTabItem2', reuse: false, midX: 0, top: 80, row: { gap: 44 } },
  selectBar: { is: 'CommonSelectBar', right: 14, top: 18, width: 170 },
} satisfies Parts;
