import type { Parts } from '../../engine';
import { full } from '../../ui/kit/look';

/** A world of its own above the clouds, with the pages of a contest at its foot. */
export const AbattoirMainViewSkin = {
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source: 'ui2/bg/cloud_arena.jpg' },
  imgShade: { is: 'Plate', ...full, colour: 0x1a1238, alpha: 0.25 },
  grpPanel: { is: 'Group', left: 0, right: 0, top: 84, bottom: 136 },
  comTopView: { is: 'TopStrip', moneys: [0, 2] },
  foot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 20, midY: 0 },
      tabs: { is: 'TabBar', rowClass: 'ComTabItem1', left: 130, midY: 0, height: 132, row: { gap: 6 } },
    },
  },
} satisfies Parts;
