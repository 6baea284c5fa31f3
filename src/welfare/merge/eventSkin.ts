import type { ClientKinds, Parts } from '../../engine';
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

/** A window of the event that is a list below its head. */
export const eventList = (title: string, rowClass: keyof ClientKinds) =>
  ({
    is: 'WinFrame', midX: 0, midY: 0, height: 1040, title, parts: {
      grpHead: eventHead,
      btnHelp: helpButton,
      scroll: { is: 'ListBox', ...across, top: 282, bottom: 30, parts: { list: { is: 'List', rowClass, column: { gap: 12, pad: { top: 4 } } } } },
    },
  }) as const satisfies Parts[string];
