/*
 * Lays out the board view as data: the background, the square board with cells, banner, die,
 * choice of numbers and figure, and the panel with both throw buttons.
 */
import type { Parts } from '../../engine';
import { drawTime } from '../../ui/draw/drawSkin';
import { full, onInk } from '../../ui/kit/look';

/**
 * Six cells on a side, 109 apart and 104 wide, take 5 * 109 + 104 = 649. It has to change together
 * with SIDE and AWAY in MonopolyView and the size of a cell.
 */
const BOARD = 649;

/**
 * grpCells and grpFigure both fill the board, so a centre measured among the cells fits the figure
 * unchanged.
 */
export const MonopolySkin = {
  self: { is: 'Self', ...full },
  imgBg: { is: 'Picture', left: 0, right: 0, top: 0, height: 1560, source: 'ui2/bg/monopoly_isles.jpg' },
  grpTime: drawTime,
  grpBoard: {
    is: 'Group', midX: 0, midY: -38, width: BOARD, height: BOARD, parts: {
      grpCells: { is: 'Group', ...full },
      banner: { is: 'MonopolyBannerView', midX: 0, top: 122 },
      imgDie: { is: 'Picture', midX: 0, midY: 100, scale: 1.3, anchorX: 50, anchorY: 50, source: 'img_wwtxd_miracle6_png' },
      grpChoice: {
        is: 'Ink', midX: 0, midY: 104, width: 386, height: 226, visible: false, parts: {
          labHint: { is: 'Label', ...onInk.strong, midX: 0, top: 8, text: '选择点数' },
          list: { is: 'List', midX: 0, bottom: 8, rowClass: 'MonopolyChooseItemView', grid: { columns: 3, gap: 22, gapY: 0 } },
        },
      },
      grpFigure: { is: 'Group', ...full, childrenTouchable: false },
    },
  },
  panel: {
    is: 'Ink', left: 14, right: 14, bottom: 12, height: 130, parts: {
      labMagic: { is: 'Label', ...onInk.note, midX: -165, top: 8 },
      btnMagic: { is: 'BlueButton', midX: -165, bottom: 12, width: 250, label: '如意骰' },
      labDice: { is: 'Label', ...onInk.note, midX: 165, top: 8 },
      btnThrow: { is: 'GoldButton', midX: 165, bottom: 12, width: 250, label: '掷骰子' },
    },
  },
} satisfies Parts;
