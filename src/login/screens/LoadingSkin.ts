/*
 * Lays out what the loading screens share: a background, a shade, a bar with a ship on it and a
 * line of text.
 */
import type { Parts } from '../../engine';
import { full, onPicture } from '../../ui/kit/look';

/**
 * The bar's 560 less 4 at each side leaves 552, the full length that LoadingScreen reckons with;
 * the fill's 24 is its least length.
 */
export const LoadingSkin = {
  imgBg: { is: 'Picture', midX: 0, midY: 0, scale: 1.08 },
  imgShade: { is: 'Picture', left: 0, right: 0, bottom: -80, height: 440, source: 'login/shade.png' },
  grpBar: {
    is: 'Group', midX: 0, bottom: 118, width: 560, height: 30, parts: {
      imgTrack: { is: 'Picture', ...full, source: 'kit/track' },
      imgFill: { is: 'Picture', left: 4, top: 4, bottom: 4, width: 24, source: 'kit/fill-gold' },
      imgShip: { is: 'Picture', source: 'login/ship.png', scale: 0.42, bottom: 14 },
    },
  },
  labDesc: { is: 'Label', ...onPicture.body, midX: 0, bottom: 70 },
} satisfies Parts;
