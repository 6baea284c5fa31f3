/*
 * Lays out the coupon offer: a text, the coupon with its amount, how many are held, and the
 * buttons for money and coupons, set evenly 124 to either side of the middle.
 */
import type { Parts } from '../../engine';
import { onPaper } from '../../ui/kit/look';

export const GiftBagShowTipsSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 460, parts: {
      labText: { is: 'Label', ...onPaper.body, midX: 0, top: 92, width: 500, alignX: 'middle', lineGap: 10 },
      slot: { is: 'ItemSlot', midX: 0, top: 176 },
      labHeld: { is: 'Label', ...onPaper.note, midX: 0, top: 294 },
      btnMoney: { is: 'BlueButton', midX: -124, bottom: 34 },
      btnCoupon: { is: 'GoldButton', midX: 124, bottom: 34 },
    },
  },
} satisfies Parts;
