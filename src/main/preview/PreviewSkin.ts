/*
 * Lays out a veil and a centred frame with a scrolling column of rows; `PreviewView` fills `list`
 * and moves `scr`.
 */
import type { Parts } from '../../engine';

export const PreviewSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1060, title: '功能预告', parts: {
      scr: { is: 'ListBox', left: 24, right: 24, top: 76, bottom: 26, parts: {
        list: { is: 'List', rowClass: 'PreviewItemView', column: { gap: 16, pad: { top: 4, bottom: 4 } } },
      } },
    },
  },
} satisfies Parts;
