import type { Parts } from '../../engine';

/** As large as the rest wants to be. */
const full = { left: 0, right: 0, top: 0, bottom: 0, width: 0, height: 0 };

export const MarqueeSkin = {
  imgBg: { is: 'Picture', ...full, source: 'kit/notice.png', slice: { x: 50, y: 8, width: 20, height: 48 } },
  textDisplay: { is: 'Label', y: 1, size: 24, colour: 0xe3dacc, edge: 1 },
} satisfies Parts;
