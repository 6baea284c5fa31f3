import type { Parts } from '../../engine';
import { type onInk, onPaper } from './look';

/** The field is larger than the picture, so that a finger finds it. */
export const checkSkin = (off: string, on: string, words: typeof onPaper | typeof onInk = onPaper) =>
  ({
    self: { is: 'Self', height: 64 },
    imgMark: { is: 'Picture', left: 0, midY: 0, width: 44, height: 44, source: off, in: { selected: { source: on } } },
    label: { is: 'Label', ...words.body, left: 56, midY: 0, in: { off: { colour: words.note.colour } } },
  }) satisfies Parts<'selected' | 'off'>;
