/*
 * Gives the news strip its stretched background and the label that `MarqueeView` moves.
 */
import type { Parts } from '../../engine';

export const MarqueeSkin = {
  imgBg: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/notice' },
  textDisplay: { is: 'Label', y: 1, size: 24, colour: 0xe3dacc, edge: 1 },
} satisfies Parts;
