/*
 * Places the parts of one player's row, 300 by 104: the head at the left, name and points beside
 * it, and a change of points at the right edge. The enemy's badge and both groups for the change
 * start hidden, so the renderer has to switch on what applies.
 */
import type { Parts } from '../../engine';
import { full, onInk } from '../../ui/kit/look';

/**
 * Both users replace this `top` with 40, so the two groups lie on the same spot and only one of
 * them should be visible at a time.
 */
const change = { is: 'Group', right: 14, top: 16, visible: false, row: { gap: 4, alignY: 'middle' } } as const;

/** A player in the result of an arena. */
export const arenaRowSkin = {
  self: { is: 'Self', width: 300, height: 104 },
  imgBg: { is: 'Picture', ...full, source: 'kit/row-ink' },
  comHead: { is: 'BaseHeadView', left: 8, midY: 0, scale: 0.84 },
  imgEnemy: { is: 'Badge', left: 4, top: 4, text: '敌', visible: false },
  lblName: { is: 'Label', ...onInk.strong, size: 22, left: 100, top: 12, maxWidth: 190 },
  imgIcon: { is: 'Picture', left: 100, top: 40, width: 26, height: 26 },
  lblIntegral: { is: 'Label', ...onInk.body, size: 22, left: 132, top: 40 },
  lblScore: { is: 'Label', ...onInk.note, size: 20, left: 100, bottom: 10 },
  gpGreen: { ...change, top: 40, parts: { lblGreen: { is: 'Label', ...onInk.good, size: 22 } } },
  gpRed: { ...change, top: 40, parts: { lblRed: { is: 'Label', ...onInk.bad, size: 22 } } },
} satisfies Parts;
