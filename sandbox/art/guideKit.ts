/*
 * Provides the kit parts with which a guide points at something: a golden ring, with or without
 * darkened corners, and a pointing hand. The rings carry a slice, so they can be stretched around
 * targets of other sizes, while the hand has none. Each part draws itself with the pen it is
 * given.
 */
import { GOLD } from './colours';
import type { KitPiece } from './KitPiece';
import { box, type Pen } from './Pen';

/** As dark as the guide makes the screen. */
const DARK = ['#0d0a1c', 0.62] as const;
const SIZE = 72;
/**
 * The slice of the ring runs from 26 to 46 and so stays clear of the corners, which take 22 at
 * either end; a larger corner would need a narrower slice.
 */
const CORNER = 22;

/** What the guide points at lies in it; around its corners the screen may be dark. */
const ring = (isDark: boolean): KitPiece => ({
  width: SIZE, height: SIZE, slice: { x: 26, y: 26, width: 20, height: 20 },
  draw(pen) {
    // The radius shrinks with the inset, so all lines stay parallel around the corners: an inset
    // of 3 gives a radius of 19.
    const [far, r] = [SIZE, CORNER], line = (inset: number, colour: string, width: number, see = 1) =>
      `<path d="${box(inset, inset, far - 2 * inset, far - 2 * inset, r - inset)}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-opacity="${see}"/>`;
    // Each shape fills what lies between the square corner and its arc.
    const corners = !isDark ? [] : [
      `M0 0H${r}A${r} ${r} 0 0 0 0 ${r}Z`, `M${far} 0V${r}A${r} ${r} 0 0 0 ${far - r} 0Z`,
      `M${far} ${far}H${far - r}A${r} ${r} 0 0 0 ${far} ${far - r}Z`, `M0 ${far}V${far - r}A${r} ${r} 0 0 0 ${r} ${far}Z`,
    ];
    return corners.map((corner) => pen.flat(corner, ...DARK)).join('') + line(6, '#ffe9a8', 8, 0.28) + line(3, '#8a4a10', 6) + line(3, '#ffd75e', 3.4);
  },
});

/** A gloved hand; the tip of its finger is at (20, 10). */
const hand: KitPiece = {
  width: 124, height: 138,
  draw(pen: Pen) {
    const glove = { line: 3.2, ink: '#4a2b12', edge: 3.4 };
    const drawn =
      pen.solid(box(-22, 92, 50, 24, 7), GOLD, glove) +
      pen.solid(box(-29, 44, 64, 54, 20), '#fff3dc', glove) +
      pen.solid('M-27 60Q-46 52 -42 38Q-36 28 -25 40L-12 56Z', '#fff3dc', glove) +
      pen.solid(box(-11, -6, 22, 72, 11), '#fff3dc', glove) +
      pen.stroke('M12 50V66M23 54V68', '#b98a5a', 3, 0.8) + pen.flat(box(-17, 98, 40, 4, 2), '#fff7d8', 0.8);
    // The hand is built upright with its fingertip at (0, -6); turned by -32 and moved, that comes
    // to about (21, 11).
    return pen.at(24, 16, drawn, -32);
  },
};

export const guideKit: Readonly<Record<string, KitPiece>> = { 'guide-ring': ring(true), 'hint-ring': ring(false), 'guide-hand': hand };
