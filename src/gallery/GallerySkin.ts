/*
 * Lays out the gallery: a background, `place` for the page in view, a strip above and below, and
 * tabs that scroll sideways along the bottom.
 */
import type { Parts } from '../engine';
import { full } from '../ui/kit/look';
import { navTab } from '../ui/kit/tabSkin';

export const GallerySkin = {
  imgBg: { is: 'Picture', midX: 0, midY: 0, source: 'ui_1/commonBg/airship_bg.jpg' },
  place: { is: 'Group', ...full },
  strip: { is: 'TopStrip', title: '天空群岛' },
  foot: { is: 'BottomStrip' },
  tabs: {
    is: 'Scroller', left: 0, right: 0, bottom: 0, height: 132, scrollsY: false, parts: {
      nav: { is: 'TabBar', rowClass: 'Tab', rowSkin: navTab },
    },
  },
} satisfies Parts;
