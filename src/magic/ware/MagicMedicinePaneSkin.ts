/*
 * Lays out a pane in two stacked halves: a picture group with a name plate and a note above, and a
 * paper sheet with attribute steps, amount, costs and button below. Both halves take their size
 * from one height.
 */
import type { Parts } from '../../engine';
import { across, onPaper, onPicture } from '../../ui/kit/look';

/**
 * Moves the border between the halves: the picture ends 548 + 8 = 556 above the bottom, the sheet
 * reaches 4 + 540 = 544, so a gap of 12 stays whatever the value.
 */
const PAPER = 548;

export const MagicMedicinePaneSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  grpPill: {
    is: 'Group', left: 0, right: 0, top: 0, bottom: PAPER + 8, parts: {
      plate: { is: 'NamePlate', midX: 0, top: 14, text: '聚灵' },
      imgSpirits: { is: 'Picture', midX: 0, midY: 6, width: 380, height: 380, source: 'magic_gathering_png' },
      labNext: { is: 'Label', ...onPicture.note, midX: 0, bottom: 16 },
    },
  },
  paper: {
    is: 'Paper', left: 12, right: 12, bottom: 4, height: PAPER - 8, parts: {
      labEaten: { is: 'Label', ...onPaper.strong, left: 30, top: 26, text: '已食用' },
      bar: { is: 'Bar', left: 130, right: 30, top: 26, colour: 'purple' },
      steps: { is: 'AttrSteps', left: 24, right: 24, top: 66 },
      amount: { is: 'AmountBar', ...across, bottom: 158 },
      costs: { is: 'CostRows', midX: 0, bottom: 104 },
      btnEat: { is: 'GoldButton', midX: 0, bottom: 22, width: 260, label: '食 用' },
      labMost: { is: 'Label', ...onPaper.strong, midX: 0, bottom: 70 },
    },
  },
} satisfies Parts;
