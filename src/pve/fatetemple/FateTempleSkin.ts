/*
 * Lays out the fate temple window: the row of temples above, a paper with tabs, chances and one
 * scrolling list below, and a veil over the whole. `FateTempleleView` fills that one list with a
 * different kind of row for each tab, and shows `grpBox` only while a box opens; being touchable,
 * it takes the tap that ends the opening.
 */
import type { Parts } from '../../engine';
import { across, full, onPaper } from '../../ui/kit/look';

export const FateTempleSkin = {
  imgBg: { is: 'Scenery', midY: 0, source: 'ui2/bg/fate_temple.jpg' },
  listTemples: { is: 'List', midX: 0, top: 104, row: { gap: 12 } },
  grpPaper: {
    is: 'Paper', left: 14, right: 14, top: 372, bottom: 112, parts: {
      tabs: { is: 'Tabs' },
      labChances: { is: 'Label', ...onPaper.strong, left: 32, top: 92 },
      labTickets: { is: 'Label', ...onPaper.note, left: 32, top: 124 },
      scroll: { is: 'ListBox', ...across, top: 168, bottom: 26, parts: { list: { is: 'List', column: { gap: 12 } } } },
      btnBox: { is: 'IconButton', width: 92, height: 76, right: 30, top: 82, icon: 'kit/chest', label: '' },
    },
  },
  comTopView: { is: 'TopStrip', title: '命运神殿', moneys: [0, 2] },
  backBtn: { is: 'BackButton', left: 18, bottom: 18 },
  grpBox: { is: 'Group', ...full, touchable: true, visible: false, parts: { veil: { is: 'Plate', ...full, colour: 0x120c1e, alpha: 0.7 } } },
} satisfies Parts;
