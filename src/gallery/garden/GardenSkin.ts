/*
 * Lays out the garden window: a framed list of beds, which are plain texts shown by `TextRow`,
 * with a text for an empty list and one button below.
 */
import type { Parts } from '../../engine';
import { across } from '../../ui/kit/look';

export const GardenSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 760, title: '灵草园', parts: {
      scroll: { is: 'ListBox', ...across, top: 90, bottom: 130, empty: '园子里还没有种东西', parts: {
        list: { is: 'List', rowClass: 'TextRow', column: { gap: 12 } },
      } },
      btnWater: { is: 'GoldButton', midX: 0, bottom: 34, label: '浇 水' },
    },
  },
} satisfies Parts;
