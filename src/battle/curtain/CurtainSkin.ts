/*
 * Lays out the curtain as two halves that meet in the middle of the screen, with a mark of rays,
 * swords and text over the seam. `BattleCurtain` slides the halves by their offset and fades the
 * mark. The field group lies beneath them and is empty until a curtain puts something in.
 */
import type { Parts } from '../../engine';
import { full, onPicture } from '../../ui/kit/look';

const half = { is: 'Group', left: 0, right: 0, percentHeight: 50 } as const;
/**
 * Each back overrides one side with -140, so its colour reaches beyond the outer edge of its half.
 */
const ground = { is: 'Plate', ...full, colour: 0x1b2047 } as const;
const brass = { is: 'Plate', left: 0, right: 0, height: 4, colour: 0xe9c27a } as const;
const thread = { is: 'Plate', left: 0, right: 0, height: 2, colour: 0x6a74b8 } as const;

export const CurtainSkin = {
  self: { is: 'Self', childrenTouchable: false },
  gpField: { is: 'Group', ...full },
  upper: { ...half, top: 0, parts: {
    upperBack: { ...ground, top: -140 }, upperThread: { ...thread, bottom: 20 }, upperBrass: { ...brass, bottom: 0 },
  } },
  lower: { ...half, bottom: 0, parts: {
    lowerBack: { ...ground, bottom: -140 }, lowerThread: { ...thread, top: 20 }, lowerBrass: { ...brass, top: 0 },
  } },
  gpMark: { is: 'Group', midX: 0, midY: 0, width: 0, height: 0, parts: {
    imgRays: { is: 'Picture', width: 360, height: 360, anchorX: 180, anchorY: 180, source: 'kit/rays' },
    imgSwords: { is: 'Picture', midX: 0, midY: 0, width: 190, height: 190, source: 'icon/funcicons/battle.png' },
    labText: { is: 'Label', ...onPicture.title, midX: 0, top: 140 },
  } },
} satisfies Parts;
