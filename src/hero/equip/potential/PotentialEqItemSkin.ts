/*
 * Lays out a square of 84 in which ground, icon, logo, plus, lock and red point share the space;
 * the item's code shows those that apply.
 */
import type { Parts } from '../../../engine';
import { full, onPicture } from '../../../ui/kit/look';

/**
 * The children take no touches, so a tap anywhere in the square reaches the item itself.
 */
export const PotentialEqItemSkin = {
  self: { is: 'Self', width: 84, height: 84, childrenTouchable: false },
  grpAll: {
    is: 'Group', ...full, parts: {
      imgFrame: { is: 'Picture', ...full, source: 'img_yingxiong_daojukuang2_png' },
      imgRare: { is: 'Picture', ...full },
      imgIcon: { is: 'Picture', midX: 0, midY: 0, width: 66, height: 66 },
      imgLogo: { is: 'Picture', left: -8, top: -8, width: 32, height: 32 },
      imgAdd: { is: 'Picture', midX: 0, midY: 0, source: 'kit/plus' },
      imgLock: { is: 'Picture', midX: 0, midY: -10, width: 28, height: 33, source: 'kit/lock' },
      labLock: { is: 'Label', ...onPicture.strong, size: 20, midX: 0, bottom: 4 },
      imgRed: { is: 'RedDot' },
    },
  },
} satisfies Parts;
