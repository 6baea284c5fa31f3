import type { Parts } from '../../engine';

/** As large as the rest wants to be. */
const full = { left: 0, right: 0, top: 0, bottom: 0, width: 0, height: 0 };

export const ComToastItemSkin = {
  imgBg: { is: 'Picture', ...full, source: 'kit/tip.png', slice: { x: 22, y: 22, width: 28, height: 28 } },
  textDisplay: { is: 'Label', left: 40, right: 40, top: 17, bottom: 17, size: 26, colour: 0xfff9ec, lineGap: 6, alignX: 'middle' },
} satisfies Parts;
