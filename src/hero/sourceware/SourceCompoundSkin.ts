/*
 * Lays out the pane in which chips are compounded. The inset above pairs the rising chip with what
 * it becomes and holds the slots for the material; below it come the list of chips, the costs and
 * the two buttons. SourceWareCompoundView reaches the parts by these names.
 */
import type { Parts } from '../../engine';
import { across, onPaper } from '../../ui/kit/look';

/**
 * labHint lies at 242, within the band that the slots fill from 202. They don't clash because the
 * view empties the hint once a chip is chosen, and without one it makes no slots. slotNext has
 * takes off, so it shows no plus when empty.
 */
export const SourceCompoundSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  paper: {
    is: 'Paper', left: 12, right: 12, top: 10, bottom: 4, parts: {
      inset: {
        is: 'Inset', ...across, top: 28, height: 336, parts: {
          slotChip: { is: 'SourceCompoundSlot', midX: -130, top: 24 },
          imgTo: { is: 'Picture', midX: 0, top: 58, source: 'kit/becomes', scale: 1.3 },
          slotNext: { is: 'SourceCompoundSlot', takes: false, midX: 130, top: 24 },
          labChip: { is: 'Label', ...onPaper.strong, midX: -130, top: 136 },
          labNext: { is: 'Label', ...onPaper.strong, midX: 130, top: 136 },
          line: { is: 'Divider', ...across, top: 176 },
          slots: { is: 'List', rowClass: 'SourceCompoundSlot', midX: 0, top: 202, reuse: false, row: { gap: 26 } },
          labHint: { is: 'Label', ...onPaper.body, midX: 0, top: 242 },
        },
      },
      labList: { is: 'Label', ...onPaper.note, midX: 0, top: 378 },
      scroll: {
        is: 'ListBox', left: 30, right: 30, top: 416, bottom: 176, empty: '没有合适的芯片', foot: 'kit/slot', parts: {
          list: { is: 'List', rowClass: 'SourceChipTile', grid: { columns: 5, gap: 24, gapY: 16, pad: { left: 8, top: 6, bottom: 8 } } },
        },
      },
      costs: { is: 'CostRows', midX: 0, bottom: 120 },
      btnFill: { is: 'BlueButton', midX: -140, bottom: 28, label: '一键放入' },
      btnGo: { is: 'GoldButton', midX: 140, bottom: 28, label: '合 成' },
    },
  },
} satisfies Parts;
