/*
 * Describes a row of 306 by 100 for either kind of icon.
 */
import type { Parts } from '../../engine';
import { full } from '../../ui/kit/look';

/**
 * The offsets leave a bar 202 wide, and tops 29 apart leave 3 between bars of 26.
 */
const bar = { is: 'Bar', left: 96, right: 8, height: 26 } as const;

/** Three bars beside an icon. */
export const resultItemSkin = (icon: 'AvatarItemView' | 'BasePropItem') =>
  ({
    self: { is: 'Self', width: 306, height: 100 },
    imgBack: { is: 'Picture', ...full, source: 'kit/row' },
    avatar: { is: icon, left: 8, midY: 0, scale: 0.84 },
    barOut: { ...bar, top: 8, colour: 'gold' },
    barHeal: { ...bar, top: 37, colour: 'green' },
    barHit: { ...bar, top: 66, colour: 'blue' },
  }) satisfies Parts;
