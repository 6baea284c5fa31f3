/*
 * Lays out a row with a head and a name at each edge, and the outcome, the time and two buttons
 * between them. `VSRecordItemView` uses it as it stands, while `PointsRecordItemView` copies it
 * with more height for the names, so a change here reaches both.
 */
import type { Parts } from '../../engine';
import { colours, onPaper, rowBack } from '../../ui/kit/look';

/**
 * The width of 132 is also the one to which `VSRecordItemView` fits the names, in its `NAME`;
 * change both together. The group ends at 134 of the row's 146.
 */
const side = { is: 'Group', y: 104, width: 132, height: 30 } as const;
const name = { is: 'Label', ...onPaper.note, size: 20, midX: 0, midY: 0, alignX: 'middle' } as const;

/** Two players who have met, and between them how it ended. */
export const vsRecordSkin = {
  self: { is: 'Self', percentWidth: 100, height: 146 },
  imgBack: rowBack,
  comHead: { is: 'BaseHeadView', left: 28, y: 14 },
  grpName: { ...side, left: 6, parts: { lblName: name } },
  comHead2: { is: 'BaseHeadView', right: 28, y: 14 },
  grpName2: { ...side, right: 6, parts: { lblName2: name } },
  grpState: {
    is: 'Group', midX: 0, top: 12, height: 48, row: { gap: 8, alignY: 'middle' }, parts: {
      imgState: { is: 'Picture', width: 48, height: 48 },
      lblState: { is: 'Label', ...onPaper.heading, size: 26 },
      lblChange: { is: 'Label', ...onPaper.strong },
    },
  },
  lblTime: { is: 'Label', ...onPaper.note, size: 20, x: 148, y: 76, width: 112, lineGap: 4, alignX: 'middle' },
  btnWatch: { is: 'PaperButton', x: 266, y: 70, width: 104, height: 64, label: '录像' },
  btnShare: {
    is: 'Group', x: 380, y: 70, width: 76, height: 64, touchable: true, parts: {
      lblShare: { is: 'Label', ...onPaper.strong, size: 22, colour: colours.paper.gold, midX: 0, midY: 0 },
    },
  },
} satisfies Parts;
