/*
 * Lays out a question in a frame over a veil: text, two items that it would cost, a check box and
 * two buttons.
 */
import type { Parts } from '../../engine';
import { across, onPaper } from '../../ui/kit/look';

/**
 * The buttons stand 124 to the left and right of the middle at the same height, so one cannot move
 * alone without upsetting the pair. The amounts are text already made, not sums.
 */
export const DialogSampleSkin = {
  rect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 500, title: '提示', parts: {
      labText: { is: 'Label', ...onPaper.body, ...across, top: 92, alignX: 'middle', lineGap: 8, text: '英雄升阶将消耗以下材料，确定继续吗？' },
      slots: {
        is: 'Group', midX: 0, top: 172, row: { gap: 18 }, parts: {
          slot1: { is: 'ItemSlot', rank: 4, icon: 'icon/item/10007.png', amount: '2/1' },
          slot2: { is: 'ItemSlot', rank: 3, icon: 'icon/item/10010.png', amount: '36/30' },
        },
      },
      chkQuiet: { is: 'Check', midX: 0, bottom: 122, label: '本次登录不再提示' },
      btnCancel: { is: 'BlueButton', midX: -124, bottom: 34, label: '取 消' },
      btnOk: { is: 'GoldButton', midX: 124, bottom: 34, label: '确 定' },
    },
  },
} satisfies Parts;
