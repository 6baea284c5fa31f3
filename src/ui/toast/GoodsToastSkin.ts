/*
 * Lays the icon, name and amount of a gain in one centred row with the tip frame; `GoodsToastView`
 * fills the three parts in its `reset`.
 */
import type { Parts } from '../../engine';
import { tipFrame } from './tipFrame';

export const GoodsToastSkin = {
  imgBg: tipFrame,
  grpGoods: {
    is: 'Group',
    percentWidth: 100,
    percentHeight: 100,
    row: { gap: 14, alignX: 'middle', alignY: 'middle', pad: { left: 22, right: 34, top: 7, bottom: 7 } },
    parts: {
      imgIcon: { is: 'Picture', width: 52, height: 52 },
      labName: { is: 'Label', size: 26 },
      labNum: { is: 'Label', size: 28, bold: true, colour: 0xffe492 },
    },
  },
} satisfies Parts;
