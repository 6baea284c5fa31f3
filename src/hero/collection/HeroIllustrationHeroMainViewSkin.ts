/*
 * Lays out the frame around the handbook pages: an empty group for the page itself, the hero's
 * sign, side arrows, a top strip and a bottom bar with the back button and the tabs. Both pairs of
 * arrows are built from the same two pieces and lie in the same places, so only one pair should be
 * visible at a time.
 */
import type { Parts } from '../../engine';
import { full } from '../../ui/kit/look';
import { BAR } from '../state/gradeSkin';

const arrow = { is: 'Picture', width: 40, height: 44, touchable: false, midY: 0, source: 'btn_public_jiantou_1_png' } as const;
/**
 * Takes the touches itself, so a tap beside the 40 by 44 arrow still counts anywhere within 84 by
 * 90.
 */
const arrowButton = { is: 'Group', midY: -60, width: 84, height: 90, touchable: true, childrenTouchable: false, visible: false } as const;

/** The pages lie behind the bars; the story has arrows of its own. */
export const HeroIllustrationHeroMainViewSkin = {
  viewGroup: { is: 'Group', ...full },
  rareItem: { is: 'HeroRareItem', left: 20, top: 100, visible: false, touchable: false },
  leftBtn: { ...arrowButton, left: 0, parts: { imgLeft: { ...arrow, left: 14 } } },
  rightBtn: { ...arrowButton, right: 0, parts: { imgRight: { ...arrow, right: 14, mirrored: true } } },
  btnLeft: { ...arrowButton, left: 0, parts: { imgStoryLeft: { ...arrow, left: 14 } } },
  btnRight: { ...arrowButton, right: 0, parts: { imgStoryRight: { ...arrow, right: 14, mirrored: true } } },
  comTopView: { is: 'TopStrip' },
  bottomGroup1: {
    is: 'BottomStrip', height: BAR, parts: {
      backBtn: { is: 'BackButton', left: 14, midY: 2 },
      listTab: { is: 'List', rowClass: 'HeroIllustrationTab', right: 10, top: 4, reuse: false, row: { gap: 4 } },
    },
  },
} satisfies Parts<'selected'>;
