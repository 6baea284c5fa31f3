/*
 * Lays out a text toast: the label keeps its margins within the frame and is at most 500 wide.
 */
import type { Parts } from '../../engine';
import { tipFrame } from './tipFrame';

export const ComToastItemSkin = {
  imgBg: tipFrame,
  textDisplay: {
    is: 'Label',
    left: 40,
    right: 40,
    top: 17,
    bottom: 17,
    maxWidth: 500,
    size: 26,
    colour: 0xfff9ec,
    lineGap: 6,
    alignX: 'middle',
  },
} satisfies Parts;
