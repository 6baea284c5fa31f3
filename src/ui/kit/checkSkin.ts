import type { Parts } from '../../engine';
import { onPaper } from './look';

/** The field is larger than the picture, so that a finger finds it. */
export const checkSkin = (off: string, on: string) =>
  ({
    self: { is: 'Self', height: 64 },
    imgMark: { is: 'Picture', left: 0, midY: 0, width: 44, height: 44, source: off, in: { selected: { source: on } } },
    label: { is: 'Label', ...onPaper.body, left: 56, midY: 0, in: { off: { colour: onPaper.note.colour } } },
  }) satisfies Parts<'selected' | 'off'>;
