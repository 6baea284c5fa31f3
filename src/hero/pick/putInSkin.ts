/*
 * Builds the layout of a window in which heroes are put in, with the number of columns and the gap
 * between them left open. The constants below are ready-made results of that function.
 */
import type { Parts } from '../../engine';
import { onPaper } from '../../ui/kit/look';

/** Heroes to choose from, with the filter below them. */
export const putInSkin = (columns: number, gap: number) =>
  ({
    backRect: { is: 'Veil' },
    groupBg: {
      is: 'WinFrame', midX: 0, midY: 0, width: 680, height: 900, parts: {
        labCount: { is: 'Label', ...onPaper.strong, midX: 0, top: 66 },
        scroller: {
          is: 'ListBox', left: 24, right: 24, top: 104, bottom: 196, empty: '没有合适的英雄', parts: {
            slotsList: { is: 'List', grid: { columns, gap, gapY: 12, alignX: 'middle', pad: { top: 8, bottom: 8 } } },
          },
        },
        campCarRarTab: { is: 'ComCampCarRarTab', midX: 0, bottom: 120 },
        btnPutIn: { is: 'GoldButton', midX: 0, bottom: 30, label: '放 入' },
      },
    },
  }) satisfies Parts;

/**
 * Five columns, 20 apart; the skin after it differs in its gap of 22 alone. Each call builds a new
 * object.
 */
export const CommonPutInSkin = putInSkin(5, 20);
export const HeroUpRarePutInSkin = putInSkin(5, 22);
