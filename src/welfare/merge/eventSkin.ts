import type { Parts } from '../../engine';
import { across, full, onPicture } from '../../ui/kit/look';

/** The ground of an event with its name and its time, at the head of its frame. */
export const eventHead = {
  is: 'Group', ...across, top: 66, height: 200, childrenTouchable: false, parts: {
    imgBg: { is: 'Picture', ...full },
    imgBanner: { is: 'Picture', left: 28, top: 36 },
    labTime: { is: 'Label', ...onPicture.body, size: 22, left: 28, bottom: 20 },
  },
} as const satisfies Parts[string];

/** Beside the name of the window. */
export const helpButton = { is: 'HelpButton', left: 18, top: 6 } as const;
