/*
 * Draws the water element, one function for each form, as strings of SVG in which later parts
 * cover earlier ones. The flood backdrop uses the wave and the drop too, the wave 3.1 times as
 * large, so changes to these two show there as well.
 */
import { box, oval, type Pen, range } from '../Pen';
import type { Power } from './Power';

const [BLUE, DEEP, PALE, FOAM] = ['#3f9ef0', '#1a55b4', '#a8e4ff', '#ffffff'];
/**
 * Each entry is x, y and radius. They follow the upper edge of the crescent in `cut` and must move
 * with it.
 */
const foam = [[-70, -34, 7], [-46, -45, 9], [-18, -48, 8], [8, -40, 10], [34, -24, 8], [56, -4, 9], [72, 16, 6]];

/** The head of a wave: round, white, and blue in its shade. */
const spume = (pen: Pen) => {
  // All heads are drawn in blue, then all in pale, then all in white, so no blue rim cuts through
  // a neighbour. For a radius of 8 the blue has 9.2 and the white 6.56, shifted up and left, which
  // leaves a pale shade at the lower right.
  const heads = [[-8, -74, 5], [0, -79, 7], [11, -83, 8], [23, -82, 8], [33, -77, 8], [41, -69, 7], [43, -59, 6], [38, -51, 5], [31, -49, 3.4], [-15, -67, 3.4]] as const;
  return heads.map(([x, y, r]) => pen.flat(oval(x, y, r + 1.2), BLUE)).join('') + heads.map(([x, y, r]) => pen.flat(oval(x, y, r), PALE)).join('') +
    heads.map(([x, y, r]) => pen.flat(oval(x - r * 0.14, y - r * 0.2, r * 0.82), FOAM)).join('');
};

/** Waves, drops and foam. */
export const water: Power = {
  colour: BLUE,
  bit: (pen) =>
    pen.solid('M0 -13C6 -4 9 1 9 5A9 9 0 0 1 -9 5C-9 1 -6 -4 0 -13Z', BLUE, { line: 1.8, ink: DEEP, edge: 2, paint: pen.blend(90, PALE, BLUE) }) +
    pen.shine(-3, 2, 2.6, 1.8),
  mass: (pen) =>
    pen.solid('M-30 2C-38 -38 -20 -74 14 -80C36 -83 48 -68 40 -54C34 -64 20 -62 14 -50C8 -36 16 -18 32 2Z', BLUE, {
      line: 2.4, ink: DEEP, edge: 3, paint: pen.blend(70, PALE, BLUE, DEEP),
      inside: pen.stroke('M-18 4C-26 -30 -10 -60 14 -66M-4 4C-12 -24 -4 -46 10 -54', FOAM, 4, 0.75),
    }) + spume(pen),
  // The tail is 22 to each side where it meets the drop of radius 23, so the drop hides its blunt
  // end.
  ball: (pen) =>
    pen.flat('M-78 -3Q-30 -22 4 -22V22Q-30 18 -78 -3Z', pen.blend(0, `${PALE}/0`, `${BLUE}/0.9`)) +
    pen.solid(oval(4, 0, 23), BLUE, { line: 2.4, ink: DEEP, edge: 3, paint: pen.bloom(0.4, 0.35, 0.7, FOAM, PALE, BLUE) }) +
    pen.stroke('M-8 4Q0 14 14 8Q20 0 12 -6Q4 -8 2 0', FOAM, 3.4) + pen.shine(-4, -10, 6, 4),
  // The rings shrink from 68 by 20 to 46 by 13.5 and 24 by 7. A fifth one would have a negative
  // size.
  ground: (pen) =>
    pen.flat(oval(0, 0, 70, 21), pen.bloom(0.5, 0.5, 0.5, `${PALE}/0.9`, `${BLUE}/0.75`, `${DEEP}/0.55`)) +
    range(3).map((i) => pen.stroke(oval(0, 0, 68 - i * 22, 20 - i * 6.5), FOAM, 3.4 - i * 0.6, 0.9)).join(''),
  cut: (pen) =>
    pen.flat('M-86 -30Q6 -84 88 40Q14 -20 -86 -30Z', pen.blend(25, `${DEEP}/0.3`, BLUE, PALE)) +
    pen.stroke('M-66 -36Q12 -54 74 22M-44 -34Q12 -42 58 10', FOAM, 3.4, 0.9) +
    foam.map(([x, y, r]) => pen.flat(oval(x!, y!, r!), FOAM) + pen.flat(oval(x! + 1, y! + 2, r! * 0.6), PALE)).join(''),
  // Each curl is first moved up by 60, onto the rim, and then turned about the middle; the nesting
  // of the two calls sets that order.
  wheel: (pen) =>
    pen.flat(oval(0, 0, 62), pen.bloom(0.5, 0.5, 0.5, `${BLUE}/0`, `${BLUE}/0.25`, `${BLUE}/0.7`)) + pen.stroke(oval(0, 0, 60), PALE, 5) +
    range(8).map((i) => pen.at(0, 0, pen.at(0, -60, pen.solid('M-24 8Q-18 -18 4 -18Q16 -16 13 -5Q6 -11 2 -4Q0 4 14 8Z', BLUE, { line: 2, ink: DEEP, edge: 2, paint: pen.blend(90, FOAM, BLUE) })), i * 45)).join('') +
    pen.clip(oval(0, 0, 34), pen.flat(box(-40, -40, 80, 80), PALE, 0.35)),
};
