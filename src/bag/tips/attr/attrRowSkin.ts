import type { Parts } from '../../../engine';
import { onInk, onPaper } from '../../../ui/kit/look';

/** A row of a block of attributes: two stand side by side in a tip. */
export const attrRowSkin = {
  self: { is: 'Self', width: 266, height: 42 },
  imgAttr: { is: 'Picture', left: 0, midY: 0, width: 32, height: 32 },
  labName: { is: 'Label', ...onInk.body, size: 22, left: 40, midY: 0 },
  labValue: { is: 'Label', ...onInk.body, size: 22, bold: true, right: 0, midY: 0 },
  labNone: { is: 'Label', ...onPaper.note, left: 0, midY: 0 },
} satisfies Parts;
