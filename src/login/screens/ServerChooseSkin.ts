/*
 * Lays out the window for choosing a server: areas on the left, servers on the right, and a legend
 * of the lamps below. The servers get 668 - 222 - 24 = 422 in width, enough for the 410 of a
 * `ServerItem`.
 */
import type { Parts } from '../../engine';
import { onPaper } from '../../ui/kit/look';

/**
 * The legend has to agree with `ServerItem`, which uses the same pictures: fu1 is busy, fu2 free
 * and fu3 closed.
 */
export const ServerChooseSkin = {
  rect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 668, height: 680, title: '选择服务器', parts: {
      inset: {
        is: 'Inset', left: 24, top: 84, bottom: 84, width: 178, parts: {
          boxAreas: { is: 'ListBox', left: 10, right: 10, top: 10, bottom: 10, parts: { listAreas: { is: 'List', column: { gap: 8 } } } },
        },
      },
      boxServers: {
        is: 'ListBox', left: 222, right: 24, top: 84, bottom: 84, empty: '这里还没有你的角色', parts: {
          listServers: { is: 'List', column: { gap: 10 } },
        },
      },
      grpLegend: {
        is: 'Group', midX: 0, bottom: 28, row: { gap: 6, alignY: 'middle' }, parts: {
          imgFree: { is: 'Picture', source: 'img_denglu_fu2_png' },
          labFree: { is: 'Label', ...onPaper.note, text: '流畅　' },
          imgBusy: { is: 'Picture', source: 'img_denglu_fu1_png' },
          labBusy: { is: 'Label', ...onPaper.note, text: '火爆　' },
          imgClosed: { is: 'Picture', source: 'img_denglu_fu3_png' },
          labClosed: { is: 'Label', ...onPaper.note, text: '维护' },
        },
      },
    },
  },
} satisfies Parts;
