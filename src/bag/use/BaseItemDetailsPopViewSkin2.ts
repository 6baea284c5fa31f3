/*
 * Lays out the use window as plain nested data: a veil, a centred frame, and in it one column of
 * icons with names, the yield, the count row and the buttons. BaseItemDetailsPopView2 takes the
 * parts from this.ui by these names, so a rename here needs the same one there. Groups it hides
 * are dropped from the column or row too, which is why they are laid out by gaps and not by fixed
 * places.
 */
import type { Parts } from '../../engine';
import { across, onPaper } from '../../ui/kit/look';

/**
 * With the 170 wide count label the row comes to 84 + 60 + 170 + 60 + 84 and four gaps of 12, so
 * 506, which fits under the 600 wide icon ground.
 */
const end = { width: 84, height: 60 } as const;
const step = { width: 60, height: 60 } as const;
const line = { gap: 8, alignY: 'middle' } as const;

export const BaseItemDetailsPopViewSkin2 = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, parts: {
      grpAll: {
        is: 'Group', ...across, top: 84, column: { gap: 22, alignX: 'middle' }, parts: {
          grpThings: {
            is: 'Inset', width: 600, height: 232, parts: {
              grpIcons: {
                is: 'Group', midX: 0, top: 20, row: { gap: 30, alignY: 'middle' }, parts: {
                  item: { is: 'BasePropItemBig' },
                  imgBecomes: { is: 'Picture', source: 'kit/becomes' },
                  product: { is: 'BasePropItemBig' },
                },
              },
              grpWords: {
                is: 'Group', midX: 0, top: 148, column: { gap: 2, alignX: 'middle' }, parts: {
                  labName: { is: 'Label', ...onPaper.heading },
                  labPieces: { is: 'Label', ...onPaper.note },
                },
              },
            },
          },
          grpYield: {
            is: 'Group', row: line, parts: {
              labYield: { is: 'Label', ...onPaper.body, text: '可获得' },
              imgYield: { is: 'Picture', width: 40, height: 40 },
              labYieldNum: { is: 'Label', ...onPaper.good },
            },
          },
          grpCount: {
            is: 'Group', row: { gap: 12, alignY: 'middle' }, parts: {
              reduceTen: { is: 'PaperButton', ...end, label: '-10' },
              reduceOne: { is: 'MinusButton', ...step },
              labCount: { is: 'Label', ...onPaper.title, letterGap: 0, width: 170, alignX: 'middle' },
              addOne: { is: 'PlusButton', ...step },
              maxBtn: { is: 'PaperButton', ...end },
            },
          },
          grpBtns: {
            is: 'Group', row: { gap: 24 }, parts: {
              btnSource: { is: 'BlueButton', width: 180 }, btnRecycle: { is: 'BlueButton', width: 180 }, btnUse: { is: 'GoldButton' },
            },
          },
        },
      },
    },
  },
} satisfies Parts;
