import type { Parts } from '../../engine';
import { full } from '../../ui/kit/look';

export const HolyTempleSkin = {
  rect: { is: 'Plate', ...full, colour: 0x1b2047 },
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source: 'ui2/bg/holytemple.jpg' },
  imgShade: { is: 'Plate', ...full, colour: 0x1a1238, alpha: 0.3 },
  grpPanel: { is: 'Group', left: 0, right: 0, top: 84, bottom: 136 },
  comTopView: { is: 'TopStrip', title: '神兵殿', moneys: [0, 2] },
  foot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 20, midY: 0 },
      tabs: { is: 'NavTabs', left: 130, right: 24, midY: 0 },
    },
  },
} satisfies Parts;
