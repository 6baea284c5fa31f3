import type { Parts } from '../../engine';

/** As large as the rest wants to be. */
const full = { left: 0, right: 0, top: 0, bottom: 0, width: 0, height: 0 };

export const GoodsToastSkin = {
  imgBg: { is: 'Picture', ...full, source: 'kit/tip.png', slice: { x: 22, y: 22, width: 28, height: 28 } },
  grpGoods: {
    is: 'Group', left: 0, top: 0, right: 0, bottom: 0, row: { gap: 14, alignX: 'middle', alignY: 'middle', pad: { left: 24, right: 36, top: 10, bottom: 10 } },
    parts: {
      imgIcon: { is: 'Picture', width: 60, height: 60 },
      labName: { is: 'Label', size: 26 },
      labNum: { is: 'Label', size: 28, bold: true, colour: 0xffe492 },
    },
  },
} satisfies Parts;
