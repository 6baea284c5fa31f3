/*
 * Lays out the window that compares two sides of a battle: banners on top, a legend of colours,
 * then two scrolling columns of lists. Shared pieces are spread into the left and the right side,
 * so a change to one of them moves both. The names of the parts are what StatisticsView reaches
 * through its ui, and the texts, lists and banner pictures are filled there. The state 'one' is
 * the layout for a single battle.
 */
import type { ClientKinds, Parts } from '../../engine';
import { onPaper, onPicture } from '../../ui/kit/look';

/**
 * Both columns and the gap of 14 make 626, which fits the frame of 690; the rows in resultItemSkin
 * have the same width of 306.
 */
const WIDTH = 306;
const side = { width: WIDTH, column: { gap: 6 } } as const;
const two = { row: { gap: 14 } } as const;
const list = (rowClass: keyof ClientKinds) => ({ is: 'List', width: WIDTH, rowClass, reuse: false, column: { gap: 6 } }) as const;
/**
 * Four gaps of 6 leave 282 of the 306, so a ware has at most 56 whole units of width.
 */
const wares = { is: 'List', width: WIDTH, rowClass: 'ResultMagicItem', reuse: false, grid: { columns: 5, gap: 6 } } as const;

/** The name and the power of a side, and whether it has won. */
const banner = { is: 'Group', width: WIDTH, height: 92 } as const;
/**
 * No source here: updTitle picks the picture by who has won.
 */
const back = { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0 } as const;
const name = { is: 'Label', ...onPicture.strong, left: 16, top: 12, maxWidth: 176 } as const;
const power = { is: 'Label', ...onPicture.note, left: 44 } as const;
const sign = { is: 'Picture', left: 14, midY: 0, width: 26, height: 26, source: 'img_yingxiong_zhanli_png' } as const;
const word = { is: 'Picture', right: 10, midY: 0, height: 56 } as const;
const powers = { is: 'Group', left: 0, bottom: 10, height: 28 } as const;

const dot = { is: 'Picture', width: 26, height: 16 } as const;
const kind = { is: 'Label', ...onPaper.note, width: 84 } as const;

/**
 * In the state 'one' the tabs are hidden, and banners, legends and scroller each move up by 66
 * (150 to 84, 252 to 186, 290 to 224). Whoever moves one of them must change both numbers, or the
 * gaps differ between the two layouts.
 */
export const StatisticsSkin = {
  rcBg: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 10, width: 690, height: 1090, parts: {
      grpTabs: { is: 'Group', midX: 0, top: 76, in: { one: { visible: false } }, parts: { comTab: { is: 'BoxTabs', left: 0, right: 0 } } },
      banners: {
        is: 'Group', midX: 0, top: 150, in: { one: { top: 84 } }, ...two, parts: {
          left: { ...banner, parts: {
            imgLeft: back, lblNameLeft: name, imgWordLeft: word,
            grpFpA: { ...powers, parts: { signA: sign, lblFpA: power } },
          } },
          right: { ...banner, parts: {
            imgRight: back, lblNameRight: name, imgWordRight: word,
            grpFpB: { ...powers, parts: { signB: sign, lblFpB: power } },
          } },
        },
      },
      legends: {
        is: 'Group', midX: 0, top: 252, in: { one: { top: 186 } }, row: { gap: 10, alignY: 'middle' }, parts: {
          dotOut: { ...dot, source: 'kit/fill-gold' }, labOut: { ...kind, text: '输出' },
          dotHeal: { ...dot, source: 'kit/fill-green' }, labHeal: { ...kind, text: '治疗' },
          dotHit: { ...dot, source: 'kit/fill-blue' }, labHit: { ...kind, text: '承伤' },
        },
      },
      scroller: {
        is: 'Scroller', midX: 0, top: 290, in: { one: { top: 224 } }, bottom: 116, width: 2 * WIDTH + 14, scrollsX: false, parts: {
          rows: {
            is: 'Group', ...two, parts: {
              sideA: { is: 'Group', ...side, parts: {
                listLeft: list('ResultItemLeft'), listLeftElf: list('ResultElfItem'),
                listLeftMagic2: list('ResultMagicItem2'), listLeftMagic: wares,
              } },
              sideB: { is: 'Group', ...side, parts: {
                listRight: list('ResultItemLeft'), listRightElf: list('ResultElfItem'),
                listRightMagic2: list('ResultMagicItem2'), listRightMagic: wares,
              } },
            },
          },
        },
      },
      btnVideo: { is: 'GoldButton', midX: 0, bottom: 26, label: '观看录像' },
    },
  },
} satisfies Parts<'one'>;
