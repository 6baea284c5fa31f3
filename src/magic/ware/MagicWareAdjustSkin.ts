/*
 * Lays out the box window: three places on an ink strip, a tip text, and a scrolling list of wares
 * in five columns. The places are 200 wide and stand 200 apart, so they meet edge to edge.
 */
import type { Parts } from '../../engine';
import { across, onPaper, onPicture } from '../../ui/kit/look';

/**
 * `copy` is a direct part of the window, not of the frame, because the view positions it in the
 * window's own coordinates. It takes no touches itself.
 */
export const MagicWareAdjustSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 836, parts: {
      ink: {
        is: 'Ink', left: 20, right: 20, top: 84, height: 290, parts: {
          item1: { is: 'MagicWareAdjustItem', midX: -200, midY: 0 },
          item2: { is: 'MagicWareAdjustItem', midX: 0, midY: 0 },
          item3: { is: 'MagicWareAdjustItem', midX: 200, midY: 0 },
          btnHalo: { is: 'MagicHaloButton', right: 8, top: 6, scale: 0.62 },
          labHalo: { is: 'Label', ...onPicture.note, right: 66, top: 18 },
        },
      },
      labTips: { is: 'Label', ...onPaper.note, ...across, top: 386, lineGap: 4 },
      scroll: {
        is: 'ListBox', left: 30, right: 24, top: 462, bottom: 30, parts: {
          list: { is: 'List', rowClass: 'MagicWareItemWithName', grid: { columns: 5, gap: 12, gapY: 10, pad: { left: 4, top: 10, bottom: 10 } } },
        },
      },
    },
  },
  /** Hangs at the finger. */
  copy: { is: 'MagicItem', visible: false, touchable: false, childrenTouchable: false },
} satisfies Parts;
