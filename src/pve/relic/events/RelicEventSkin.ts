import type { Parts } from '../../../engine';
import { across, onPaper } from '../../../ui/kit/look';

/** Below the picture of a fight's window: what it is about, who waits, and what a win brings. */
export const fightBelow = {
  labDesc: { is: 'Label', ...onPaper.body, ...across, top: 372, lineGap: 6, alignX: 'middle' },
  grpHeroes: {
    is: 'Inset', ...across, top: 450, height: 124, parts: {
      list: { is: 'List', rowClass: 'AvatarItemView', midX: 0, top: 14, height: 96, row: { gap: 16 } },
    },
  },
  headReward: { is: 'Heading', top: 592, text: '奖励' },
  listReward: { is: 'List', rowClass: 'BasePropItemWithName', midX: 0, top: 644, height: 128, row: { gap: 34 } },
  btnConfirm: { is: 'GoldButton', midX: 0, bottom: 34, label: '挑 战' },
} satisfies Parts;

export const FIGHT_HEIGHT = 900;
/** The picture above: a hall, or a place in the open. */
export const fightView = { ...across, top: 84, height: 270 } as const;
