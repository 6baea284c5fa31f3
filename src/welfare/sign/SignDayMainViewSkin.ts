/*
 * Lays out the window of the daily sign; grpMiddle is the empty group in which SignDayMainView
 * puts the pane of the event.
 */
import type { Parts } from '../../engine';
import { full } from '../../ui/kit/look';

export const SignDayMainViewSkin = {
  backRect: { is: 'Veil' },
  grpAll: {
    is: 'Group', midX: 0, midY: 0, width: 720, height: 1060, touchable: false, parts: {
      grpMiddle: { is: 'Group', ...full, touchable: false },
      btnHelp: { is: 'HelpButton', left: 44, top: 42 },
      btnClose: { is: 'CloseButton', right: 12, top: 4 },
    },
  },
} satisfies Parts;
