import type { Parts } from '../engine';
import { full } from '../ui/kit/look';

export const GallerySkin = {
  imgBg: { is: 'Picture', midX: 0, midY: 0, source: 'ui_1/commonBg/airship_bg.jpg' },
  place: { is: 'Group', ...full },
  strip: { is: 'TopStrip', title: '天空群岛' },
  foot: { is: 'BottomStrip' },
  nav: { is: 'NavTabs', top: NaN, bottom: 0 },
} satisfies Parts;
