/*
 * Lays a check mark and the text of a task in one centred row with the tip frame; `TaskDoneCom`
 * fills the text, at most 520 wide.
 */
import type { Parts } from '../../engine';
import { tipFrame } from './tipFrame';

export const TaskDoneSkin = {
  imgBg: tipFrame,
  grpText: {
    is: 'Group',
    percentWidth: 100,
    percentHeight: 100,
    row: { gap: 14, alignX: 'middle', alignY: 'middle', pad: { left: 28, right: 36, top: 14, bottom: 14 } },
    parts: {
      imgDone: { is: 'Picture', width: 44, height: 44, source: 'kit/check-on' },
      textDisplay: { is: 'Label', size: 26, colour: 0xffe492, maxWidth: 520 },
    },
  },
} satisfies Parts;
