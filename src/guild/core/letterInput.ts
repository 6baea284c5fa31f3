import { onPaper } from '../../ui/kit/look';

/** Fills its ground, and takes several lines. */
export const letterInput = {
  is: 'TextInput', ...onPaper.body, left: 20, right: 20, top: 16, bottom: 16, lines: true, lineGap: 8, promptColour: 0x8d7558,
} as const;
