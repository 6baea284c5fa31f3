/*
 * Lays out the two styles of chapter cards. Both share the size, the line below and the hidden
 * list of passes, so a change to one of these shared parts reaches both styles.
 */
import type { Parts } from '../../engine';
import { full, onPicture } from '../../ui/kit/look';

/** A card, as large as its picture. */
export const CARD = { width: 324, height: 393 } as const;

/**
 * The anchor is the middle, 162 by 196.5, so a card is placed by its centre and grows around it.
 */
const self = { is: 'Self', ...CARD, anchorX: CARD.width / 2, anchorY: CARD.height / 2 } as const;

/** The line below a card; it keeps its size while the card grows. */
const tips = {
  is: 'Group', midX: 0, width: CARD.width, height: 34, anchorX: CARD.width / 2, childrenTouchable: false, parts: {
    imgTips: { is: 'Picture', ...full, source: 'kit/name-plate' },
    labTips: { is: 'Label', ...onPicture.strong, size: 20, midX: 0, midY: 0 },
  },
} as const;

/** The passes stand beside the card. */
const passes = { is: 'Group', left: 336, bottom: -34, visible: false, parts: { list: { is: 'List', column: { gap: 8 } } } } as const;

/**
 * grpItem takes the touch for the pictures inside it, so a tap on one of them arrives at the
 * group.
 */
export const PlotChapterItemSkin = {
  self,
  grpEff: { is: 'Group', ...full, childrenTouchable: false },
  grpItem: {
    is: 'Group', ...full, touchable: true, childrenTouchable: false, parts: {
      imgRole: { is: 'Picture', ...full },
      imgRoleMask: { is: 'Picture', ...full, alpha: 0.7 },
      imgLock: { is: 'Picture', midX: 0, midY: -10, source: 'kit/lock', scale: 1.5 },
      imgName: { is: 'Picture', midX: 0, bottom: 26 },
    },
  },
  grpTips: tips,
  grpList: passes,
} satisfies Parts;

/**
 * Lock and name lie outside grpItem here, so they refuse touches themselves and don't catch a tap
 * meant for it.
 */
export const PlotChapter2ItemSkin = {
  self,
  grpEff: { is: 'Group', ...full, childrenTouchable: false },
  grpRole: { is: 'Group', left: 162, top: 248, childrenTouchable: false },
  grpItem: { is: 'Group', midX: 0, bottom: 0, touchable: true },
  imgLock: { is: 'Picture', midX: 0, top: 240, source: 'kit/lock', scale: 1.5, touchable: false },
  imgName: { is: 'Picture', midX: 0, touchable: false },
  grpTips: tips,
  grpList: passes,
} satisfies Parts;
