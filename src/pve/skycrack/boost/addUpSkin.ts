import type { Parts } from '../../../engine';
import { onInk } from '../../../ui/kit/look';

/** How far the stars let one go; above the boosts of each kind. */
export const starTips = {
  is: 'Ink', left: 0, right: 0, top: 0, height: 84, parts: {
    labAddTip: { is: 'Label', ...onInk.body, size: 20, midX: 0, top: 14 },
    labStarNum: { is: 'Label', ...onInk.body, size: 20, midX: 0, top: 46 },
  },
} as const satisfies Parts[string];
