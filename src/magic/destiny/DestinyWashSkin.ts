/*
 * Lays out the washing page: range button, suit text, and a paper with the rows, the costs and the
 * button.
 */
import type { Parts } from '../../engine';
import { onInk, onPaper } from '../../ui/kit/look';

/**
 * The blocks are stacked from the bottom by plain numbers: the paper ends at 6 + 566 = 572, the
 * suit text runs from 582 to 700, and the range button starts at 720. Whoever changes one height
 * has to move what lies above.
 */
export const DestinyWashSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  btnRange: { is: 'InkButton', right: 18, bottom: 720, width: 130, height: 60, label: '范 围' },
  grpSuit: {
    is: 'Ink', left: 12, right: 12, bottom: 582, height: 118, parts: {
      labSuit: { is: 'Label', ...onInk.note, size: 21, left: 20, midY: 0, maxWidth: 656, lineGap: 8 },
    },
  },
  paper: {
    is: 'Paper', left: 12, right: 12, bottom: 6, height: 566, parts: {
      list: { is: 'List', left: 22, right: 22, top: 22, rowClass: 'DestinyWashAttr', reuse: false, column: { gap: 4 } },
      labHint: { is: 'Label', ...onPaper.note, midX: 0, bottom: 160, text: '勾选的属性不会被洗练' },
      costs: { is: 'CostRows', midX: 0, bottom: 112 },
      btn: { is: 'GoldButton', midX: 0, bottom: 28, label: '洗 练' },
    },
  },
} satisfies Parts;
