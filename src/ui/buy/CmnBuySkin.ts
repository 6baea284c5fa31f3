import type { Parts } from '../../engine';
import { across, colours, onInk, onPaper } from '../kit/look';

const coin = { width: 40, height: 40 } as const;

export const CmnBuySkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 610, parts: {
      goods: {
        is: 'Inset', ...across, top: 84, height: 168, parts: {
          sellItem: { is: 'BasePropItemBig', left: 24, midY: 0 },
          names: {
            is: 'Group', left: 168, midY: 0, column: { gap: 10 }, parts: {
              sellName: { is: 'Label', ...onPaper.heading },
              gpHave: { is: 'Label', ...onPaper.body, offsetX: -10 },
              prices: {
                is: 'Group', row: { gap: 24, alignY: 'middle' }, parts: {
                  gpCost: {
                    is: 'Group', row: { gap: 6, alignY: 'middle' }, parts: {
                      imgCost: { is: 'Picture', ...coin }, lblCost: { is: 'Label', ...onPaper.strong },
                    },
                  },
                  lblLimit: { is: 'Label', ...onPaper.note, colour: colours.paper.gold },
                },
              },
            },
          },
        },
      },
      lblNum: { is: 'Label', ...onPaper.title, size: 40, letterGap: 0, midX: 0, top: 274 },
      slider: { is: 'ItemSliderBar', midX: 0, top: 336 },
      total: {
        is: 'Ink', midX: 0, top: 424, width: 240, height: 56, parts: {
          sum: {
            is: 'Group', midX: 0, midY: 0, row: { gap: 8, alignY: 'middle' }, parts: {
              imgCost2: { is: 'Picture', ...coin }, lblCost2: { is: 'Label', ...onInk.heading },
            },
          },
        },
      },
      buttons: {
        is: 'Group', midX: 0, bottom: 34, row: { gap: 24 }, parts: {
          btnCancel: { is: 'BlueButton' }, btnBuy: { is: 'GoldButton' },
        },
      },
    },
  },
} satisfies Parts;
