import type { Parts } from '../../engine';
import { full } from '../../ui/kit/look';

export const ChooseSkin = {
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source: 'ui2/bg/choose_ruins.jpg' },
  imgShade: { is: 'Plate', ...full, colour: 0x1a1238, alpha: 0.25 },
  grpPanel: { is: 'Group', left: 0, right: 0, top: 84, bottom: 136 },
  comTopView: { is: 'TopStrip', title: '六道争锋', moneys: [23, 2] },
  foot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 20, midY: 0 },
      tabs: { is: 'NavTabs', left: 130, right: 24, midY: 0 },
    },
  },
} satisfies Parts;
