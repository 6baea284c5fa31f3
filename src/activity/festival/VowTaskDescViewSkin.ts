/*
 * Lays out the task window, a veil and a frame with its parts from top to bottom. VowTaskDescView
 * reaches the parts by these keys, so renaming one means changing both.
 */
import type { Parts } from '../../engine';
import { across, onPaper } from '../../ui/kit/look';

export const VowTaskDescViewSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 480, parts: {
      lblDesc: { is: 'Label', ...onPaper.heading, midX: 0, top: 84, maxWidth: 520, alignX: 'middle' },
      progressTask: { is: 'Bar', ...across, top: 146 },
      listReward: { is: 'List', midX: 0, top: 204, rowClass: 'BasePropItemBig', row: { gap: 14 } },
      btnJump: { is: 'GoldButton', midX: 0, bottom: 30, label: '前 往' },
    },
  },
} satisfies Parts;
