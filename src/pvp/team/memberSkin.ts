import type { Parts } from '../../engine';
import { onPaper, rowBack, small } from '../../ui/kit/look';

/** A player of a team, and what can be done about him. */
export const memberSkin = {
  self: { is: 'Self', percentWidth: 100, height: 114 },
  imgBack: rowBack,
  comHead: { is: 'BaseHeadView', left: 14, midY: 0 },
  labName: { is: 'Label', ...onPaper.strong, left: 116, top: 24, maxWidth: 210 },
  labPower: { is: 'Label', ...onPaper.note, left: 116, top: 62 },
  imgLeader: { is: 'Badge', right: 26, midY: 0, text: '队长', colour: 'gold' },
  grpButtons: {
    is: 'Group', right: 14, midY: 0, row: { gap: 8 }, parts: {
      btnSecond: { is: 'PaperButton', ...small, width: 118 }, btnFirst: { is: 'BlueButton', ...small, width: 118 },
    },
  },
} satisfies Parts;
