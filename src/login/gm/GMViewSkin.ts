import type { Parts } from '../../engine';
import { across, full, onPaper } from '../../ui/kit/look';

export const GMViewSkin = {
  // A grip in the margin that windows leave at the edge.
  btnOpen: {
    is: 'Group', left: 0, bottom: 150, width: 16, height: 76, alpha: 0.5, touchable: true, parts: {
      imgGrip: { is: 'Picture', ...full, source: 'kit/scroll-thumb' },
    },
  },
  panel: {
    is: 'WinFrame', midX: 0, midY: 0, width: 640, height: 760, title: '指令', visible: false, parts: {
      box: { is: 'InputBox', ...across, top: 92, prompt: '@version   set Cash 500   give 10001 5' },
      history: {
        is: 'ListBox', ...across, top: 176, bottom: 132, parts: {
          list: { is: 'List', rowClass: 'GMItem', column: { gap: 6 } },
        },
      },
      btnSend: { is: 'GoldButton', midX: 0, bottom: 34, label: '执 行' },
    },
  },
} satisfies Parts;

export const GMItemSkin = {
  self: { is: 'Self', width: 580, height: 52 },
  lblText: { is: 'Label', ...onPaper.body, left: 12, right: 12, midY: 0 },
} satisfies Parts;
