/*
 * Lays out a hero's card and gives the sizes from which FightCardList works out its places. The
 * card proper is gpCard, with effect groups listed before and after it. Card and gpCard are
 * anchored in their middle, so scaling keeps them in place.
 */
import type { Parts } from '../../../engine';
import { full } from '../../../ui/kit/look';

/**
 * A step of 132 leaves 12 between cards, and five of them take 4 × 132 + 120 = 648.
 */
export const CARD_WIDTH = 120;
export const CARD_HEIGHT = 150;
/** From one card to the next. */
export const CARD_STEP = 132;
/** Five cards side by side. */
export const LIST_WIDTH = 4 * CARD_STEP + CARD_WIDTH;

/** Effects in a card: they take no room and no touch. */
const effects = { is: 'Group', x: 0, y: 0, width: CARD_WIDTH, height: CARD_HEIGHT, touchable: false, childrenTouchable: false, visible: false } as const;

/**
 * Only gpCard takes touches, as one piece. Its skill move swells to 1.14 in 110 ms, is back after
 * 240 more and then rests for 350, so it lasts 700 ms.
 */
export const FightCharacterSkin = {
  self: { is: 'Self', width: CARD_WIDTH, height: CARD_HEIGHT, anchorX: CARD_WIDTH / 2, anchorY: CARD_HEIGHT / 2, touchable: false },
  gpRun1: effects,
  gpCard: {
    is: 'Group', ...full, touchable: true, childrenTouchable: false, anchorX: CARD_WIDTH / 2, anchorY: CARD_HEIGHT / 2, moves: {
      skill: [{ scale: 1 }, { scale: 1.14, ms: 110, ease: 'sineOut' }, { scale: 1, ms: 240, ease: 'backOut' }, { wait: 350 }],
    }, parts: {
      imgBack: { is: 'Picture', ...full, source: 'kit/hud-card' },
      imgAvatar: { is: 'Picture', left: 4, right: 4, top: 4, bottom: 20 },
      imgFoot: { is: 'Picture', left: 4, right: 4, bottom: 4, height: 62, source: 'kit/hud-foot' },
      racebg: { is: 'Picture', ...full },
      rare: { is: 'Picture', midX: 0, bottom: 35, width: 88, height: 20 },
      hpBar: { is: 'FightBar', left: 9, right: 9, bottom: 22, height: 13 },
      rageBar: { is: 'CharItemRageBar', left: 9, right: 9, bottom: 9, height: 11 },
      imgAssist: { is: 'Badge', left: 2, top: 2, text: '助战', visible: false },
      imgMask: { is: 'Picture', ...full, source: 'kit/hud-mask', visible: false },
      imgMask1: { is: 'Picture', ...full, source: 'kit/hud-mask', visible: false, touchable: false },
    },
  },
  gpFull: effects,
  gpRun2: effects,
} satisfies Parts;
