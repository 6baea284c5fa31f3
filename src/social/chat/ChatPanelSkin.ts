/*
 * Frames the chat window over a veil: tabs and the back button in a column on the left, and beside
 * them a paper whose empty grpPane receives the panes.
 */
import type { Parts } from '../../engine';
import { full } from '../../ui/kit/look';

/**
 * The paper begins here: the tabs start at 8 and are 84 wide, so they end exactly at its edge.
 */
const TABS = 92;

export const ChatPanelSkin = {
  backRect: { is: 'Veil' },
  twContainer: {
    is: 'Group', ...full, parts: {
      grpPanel: {
        is: 'Group', left: 0, top: 120, bottom: 0, width: 704, parts: {
          ground: { is: 'Ink', ...full, bottom: -140 },
          tabs: { is: 'TabBar', left: 8, top: 22, width: TABS - 8, rowClass: 'ChatTabItem', column: { gap: 10 } },
          backBtn: { is: 'BackButton', left: 8, bottom: 18 },
          grpPaper: { is: 'Paper', left: TABS, right: 8, top: 8, bottom: 8, parts: {
            grpPane: { is: 'Group', left: 12, right: 12, top: 14, bottom: 14 },
          } },
        },
      },
    },
  },
} satisfies Parts;
