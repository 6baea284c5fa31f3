/*
 * Lays out a window whose tab bar and pane area are both 632 wide, the panes 906 high.
 */
import type { Parts } from '../../../engine';

export const AdornSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 680, height: 1090, parts: {
      cmnTab: { is: 'ComPopTabBar', midX: 0, top: 78, width: 632, least: 124 },
      viewGroup: { is: 'Group', left: 24, right: 24, top: 158, bottom: 26 },
    },
  },
} satisfies Parts;
