import type { Parts } from '../../engine';
import { onPaper } from '../kit/look';

export const ConfirmSkin = {
  rect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 420, parts: {
      grpBody: {
        is: 'Group', midX: 0, top: 96, column: { gap: 22, alignX: 'middle' }, parts: {
          labText: { is: 'Label', ...onPaper.body, width: 500, alignX: 'middle', lineGap: 10 },
          labRed: { is: 'Label', ...onPaper.bad, width: 500, alignX: 'middle' },
          imgPack: { is: 'Picture' },
          labPack: { is: 'Label', ...onPaper.strong, width: 500, alignX: 'middle' },
          grpItems: {
            is: 'Scroller', width: 500, height: 108, scrollsY: false, parts: {
              list: { is: 'List', rowClass: 'BasePropItem', row: { gap: 14, pad: { top: 8 } } },
            },
          },
          ckBox: { is: 'Check' },
        },
      },
      grpBtns: { is: 'Group', midX: 0, bottom: 34, row: { gap: 24 } },
    },
  },
} satisfies Parts;
