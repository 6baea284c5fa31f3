/*
 * Describes the window about a thing and its ways: a head with icon, name, two lines and the owned
 * count, then a place for words, then the list. The three stand in one column, so one that grows
 * pushes down what is below it. ItemGetWayView reaches the parts by the names given here, so a new
 * name must be changed there too.
 */
import type { Parts } from '../../engine';
import { colours, onPaper } from '../../ui/kit/look';

const line = { gap: 2, alignY: 'middle' } as const;
const title = { is: 'Label', ...onPaper.note, size: 22 } as const;
/**
 * The words start at 156 in a head 600 wide, so a full value of 340 leaves 104 for its title and
 * the gap.
 */
const value = { is: 'Label', ...onPaper.body, size: 22, maxWidth: 340 } as const;

export const ItemGetWaySkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, parts: {
      grpAll: {
        is: 'Group', left: 30, top: 84, width: 600, column: { gap: 16 }, parts: {
          grpHead: {
            is: 'Inset', width: 600, height: 148, parts: {
              item: { is: 'BasePropItemBig', x: 14, y: 14 },
              grpWords: {
                is: 'Group', x: 156, midY: 0, column: { gap: 5 }, parts: {
                  labName: { is: 'Label', ...onPaper.heading },
                  grpLine1: { is: 'Group', row: line, parts: { labTitle1: title, labValue1: value } },
                  grpLine2: { is: 'Group', row: line, parts: { labTitle2: title, labValue2: value } },
                },
              },
              gpHas: {
                is: 'Group', right: 18, top: 16, row: line, parts: {
                  labHas: { ...title, text: '拥有：' },
                  hasNum: { is: 'Label', ...onPaper.strong, size: 22, colour: colours.paper.gold },
                },
              },
            },
          },
          grpDesc: { is: 'Group', width: 600, column: { alignX: 'middle' } },
          scroll: { is: 'ListBox', width: 600, empty: '暂时没有获取途径', parts: { list: { is: 'List', rowClass: 'ItemGetWayItem', column: { gap: 10 } } } },
        },
      },
    },
  },
} satisfies Parts;
