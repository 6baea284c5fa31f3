/*
 * Holds the layout of a match row as plain data, with no logic of its own. The two players mirror
 * each other: each pair of parts shares one base object and differs in being placed from the left
 * or from the right edge. The buttons start at 208 and are 64 high, so they end at 272, within the
 * row's 284.
 */
import type { Parts } from '../../engine';
import { colours, onPaper, rowBack } from '../../ui/kit/look';

const name = { is: 'Label', ...onPaper.strong, size: 20, top: 108 } as const;
const heroes = { is: 'List', rowClass: 'AppointFightArrayHeroItem', scale: 0.6, top: 140, row: { gap: 6 } } as const;
const mark = { is: 'Picture', top: 36, width: 48, height: 48 } as const;
/**
 * Three of the buttons use this object as it is. btnWatch spreads it and names its own kind
 * afterwards, since the later value wins.
 */
const button = { is: 'PaperButton', width: 136, height: 64 } as const;

/** A match: its players, between them how it has ended, and below what can be done with it. */
export const resultSkin = {
  self: { is: 'Self', percentWidth: 100, height: 284 },
  imgBack: rowBack,
  comHead: { is: 'BaseHeadView', left: 16, top: 14 },
  imgState: { ...mark, left: 116 },
  labName: { ...name, left: 16 },
  listLeft: { ...heroes, left: 16 },
  comHead2: { is: 'BaseHeadView', right: 16, top: 14 },
  imgState2: { ...mark, right: 116 },
  labName2: { ...name, right: 16 },
  listRight: { ...heroes, right: 16 },
  labKind: { is: 'Label', ...onPaper.strong, size: 22, colour: colours.paper.gold, midX: 0, top: 10 },
  labScore: { is: 'Label', ...onPaper.title, size: 40, midX: 0, top: 36 },
  labTime: { is: 'Label', ...onPaper.note, size: 18, midX: 0, top: 86, lineGap: 2, alignX: 'middle' },
  grpButtons: {
    is: 'Group', midX: 0, top: 208, row: { gap: 10 },
    parts: { btnWatch: { ...button, is: 'BlueButton' }, btnArray: button, btnCollect: button, btnShare: button },
  },
} satisfies Parts;
