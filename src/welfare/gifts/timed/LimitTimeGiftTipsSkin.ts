/*
 * Lays out the timed gift window: banner, price and clock on top, then the tabs, then a scroller
 * with a card for each entry of `PLACES`. The window changes the frame's height, the tabs' width
 * and the steps' top while it runs.
 */
import type { Parts } from '../../../engine';
import { full, onPicture } from '../../../ui/kit/look';
import { PLACES } from './steps';

/**
 * The names `item1` to `item12` are what the window's `card` looks up. The third lies under the
 * second, at x 346 and y 300, because the path winds.
 */
const steps = Object.fromEntries(PLACES.map(({ x, y }, i) => [`item${i + 1}`, { is: 'limitTimeGiftItem', x, y } as const]));

/**
 * `grpEffect` comes last, so it is drawn over the cards, and it takes no touches, so that they can
 * still be tapped. Its left of -22 puts an effect at x 360 in the frame's middle, 338 of 676.
 */
export const LimitTimeGiftTipsSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 676, height: 1090, title: '限时赠礼', parts: {
      imgBanner: { is: 'Picture', left: 20, top: 62, width: 636, height: 158, source: 'ui2/welfare/timed_gifts.jpg' },
      labPrice: { is: 'Label', ...onPicture.title, size: 36, left: 46, top: 84 },
      grpTime: {
        is: 'Group', left: 44, top: 150, row: { gap: 8, alignY: 'middle' }, parts: {
          imgClock: { is: 'Picture', source: 'kit/clock' }, labTime: { is: 'Label', ...onPicture.strong },
        },
      },
      scrType: {
        is: 'Scroller', midX: 0, top: 230, width: 465, height: 66, scrollsY: false, parts: {
          listType: { is: 'List', rowClass: 'LimitTimeGiftTypeItem', row: {} },
        },
      },
      scrStep: {
        is: 'Scroller', left: 20, right: 20, top: 305, bottom: 28, scrollsX: false, parts: { grpSteps: { is: 'Group', parts: steps } },
      },
      grpEffect: { is: 'Group', ...full, left: -22, top: -95, touchable: false, childrenTouchable: false },
    },
  },
} satisfies Parts;
