import type { Parts } from '../../engine';
import { colours, onPaper, rowBack } from '../../ui/kit/look';

const name = { is: 'Label', ...onPaper.strong, size: 20, midX: 0, midY: 0 } as const;
const side = { is: 'Group', width: 196, height: 26 } as const;
const heroes = { is: 'List', rowClass: 'AppointFightArrayHeroItem', scale: 0.5, top: 142, row: { gap: 6 } } as const;
const mark = { is: 'Picture', top: 34, width: 48, height: 48 } as const;
const button = { is: 'PaperButton', width: 136, height: 52 } as const;

/** A match: its players, between them how it has ended, and below what can be done with it. */
export const resultSkin = {
  self: { is: 'Self', percentWidth: 100, height: 264 },
  imgBack: rowBack,
  comHead: { is: 'BaseHeadView', left: 34, top: 14 },
  imgState: { ...mark, left: 136 },
  grpName: { ...side, left: 6, top: 112, parts: { labName: name } },
  listLeft: { ...heroes, left: 16 },
  comHead2: { is: 'BaseHeadView', right: 34, top: 14 },
  imgState2: { ...mark, right: 136 },
  grpName2: { ...side, right: 6, top: 112, parts: { labName2: name } },
  listRight: { ...heroes, right: 16 },
  labKind: { is: 'Label', ...onPaper.strong, size: 22, colour: colours.paper.gold, midX: 0, top: 16 },
  labScore: { is: 'Label', ...onPaper.title, size: 40, midX: 0, top: 48 },
  labTime: { is: 'Label', ...onPaper.note, size: 18, midX: 0, top: 96, lineGap: 4, alignX: 'middle' },
  grpButtons: {
    is: 'Group', midX: 0, top: 200, row: { gap: 10 }, parts: { btnWatch: button, btnArray: button, btnCollect: button, btnShare: button },
  },
} satisfies Parts;
