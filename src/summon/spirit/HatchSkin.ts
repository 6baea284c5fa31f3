/*
 * Lays out the hatching screen: a grid of pits, a layer for bursting eggs and a panel of buttons.
 */
import type { Parts } from '../../engine';
import { onPicture, small } from '../../ui/kit/look';

/**
 * btnOneKey and btnAll share one place, and the ready state swaps them, so keep their positions
 * equal. grpBurst is centred like the list and takes no touches, which leaves the pits within
 * reach.
 */
export const HatchSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  list: {
    is: 'List', midX: 0, midY: -96, rowClass: 'HatchPitItem', reuse: false, grid: { columns: 3, gap: 6, gapY: 16 },
  },
  grpBurst: { is: 'Group', midX: 0, midY: -96, touchable: false, childrenTouchable: false },
  labPrivilege: { is: 'Label', ...onPicture.good, size: 22, right: 24, bottom: 218, visible: false },
  panel: {
    is: 'Ink', left: 14, right: 14, bottom: 12, height: 196, parts: {
      labSure: { is: 'Label', ...onPicture.body, midX: 0, top: 26 },
      btnMerge: { is: 'BlueButton', left: 26, bottom: 28, width: 186, label: '合 成' },
      btnSet: { is: 'PaperButton', midX: 0, bottom: 34, ...small, label: '设 置' },
      btnOneKey: { is: 'GoldButton', right: 26, bottom: 28, width: 214, label: '一键孵化', in: { ready: { visible: false } } },
      btnAll: { is: 'GreenButton', right: 26, bottom: 28, width: 214, label: '全部破壳', visible: false, in: { ready: { visible: true } } },
    },
  },
} satisfies Parts<'ready'>;
