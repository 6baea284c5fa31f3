/*
 * Declares one window's layout as plain data, with the content held between the top strip and the
 * bottom bar.
 */
import type { Parts } from '../../engine';

/**
 * The tabs reach 2 + 132 = 134 from the bottom, so content ending at 136 clears them.
 */
const BAR = 136;

export const HeroRareMainViewSkin = {
  imgBack: { is: 'Scenery', bottom: 0, source: 'ui2/bg/ascension_altar.jpg' },
  viewGroup: { is: 'Group', left: 0, right: 0, top: 84, bottom: BAR },
  comTopView: { is: 'TopStrip', moneys: [0, 2] },
  imgBar: { is: 'BottomStrip' },
  tabs: { is: 'NavTabs', left: 116, right: 10, bottom: 2, height: 132 },
  backBtn: { is: 'BackButton', left: 14, bottom: 24 },
} satisfies Parts;
