import type { Parts } from '../../engine';
import { across, onPaper } from '../../ui/kit/look';

export const LogViewSkin = {
  rect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 680, height: 1000, title: '日志', parts: {
      scroller: {
        is: 'Scroller', ...across, top: 92, bottom: 34, parts: {
          lblLog: { is: 'Label', ...onPaper.note, maxWidth: 610 },
        },
      },
    },
  },
} satisfies Parts;
