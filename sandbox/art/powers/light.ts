/*
 * Draws one element as SVG markup for each form a power can take. Each form is a function from a
 * pen to a string, and parts joined with + lie over those before them. The forms share two
 * helpers, one for a ring of rays and one for a sparkle, so a change to either shows in several of
 * them.
 */
import { oval, type Pen, range, star } from '../Pen';
import type { Power } from './Power';

const [GOLD, DEEP, PALE, WHITE] = ['#ffc21f', '#c97a08', '#fff2a8', '#ffffff'];

/**
 * Each ray has its point at `from` and is widest at `to`. Odd ones reach 0.8 as far: with 12 rays
 * to 40 they end at 40 and 32 in turn, 30 degrees apart. An odd count would put two long rays side
 * by side.
 */
const rays = (pen: Pen, count: number, from: number, to: number, width: number) =>
  range(count).map((i) => pen.at(0, 0, pen.flat(`M0 ${-from}L${-width} ${-to * (i % 2 ? 0.8 : 1)}H${width}Z`, pen.blend(-90, `${GOLD}`, `${PALE}/0.1`)), (i * 360) / count)).join('');
const sparkle = (pen: Pen, size: number) => pen.spark(0, 0, size * 1.25, GOLD) + pen.spark(0, 0, size, WHITE);

/** Straight rays, suns and sparkles. */
export const light: Power = {
  colour: GOLD,
  bit: (pen) => sparkle(pen, 11),
  mass: (pen) =>
    pen.flat('M-20 2L-12 -130H12L20 2Q0 9 -20 2Z', pen.blend(90, `${PALE}/0`, `${GOLD}/0.85`, GOLD)) + pen.flat('M-10 1L-6 -130H6L10 1Q0 5 -10 1Z', pen.blend(90, `${WHITE}/0`, WHITE)) +
    pen.at(0, -4, sparkle(pen, 22), 0, [1.5, 0.7]),
  ball: (pen) =>
    pen.flat('M-104 0L4 -13V13Z', pen.blend(0, `${GOLD}/0`, GOLD)) + pen.flat('M-70 0L4 -5V5Z', WHITE) + pen.at(6, 0, rays(pen, 12, 10, 40, 5)) +
    pen.solid(oval(6, 0, 17), GOLD, { line: 2, ink: DEEP, edge: 0, paint: pen.bloom(0.45, 0.4, 0.6, WHITE, PALE, GOLD) }),
  // Drawn as a full circle and pressed to 0.3 of its height, so 70 becomes 21 and the star lies
  // down with its rings.
  ground: (pen) =>
    pen.at(0, 0, pen.flat(oval(0, 0, 70), pen.bloom(0.5, 0.5, 0.5, `${WHITE}/0.95`, `${PALE}/0.7`, `${GOLD}/0.2`)) + pen.stroke(oval(0, 0, 68), DEEP, 7) + pen.stroke(oval(0, 0, 68), PALE, 3.4) +
      pen.stroke(star(0, 0, 66, 0.5, 8), DEEP, 5.4) + pen.stroke(star(0, 0, 66, 0.5, 8), WHITE, 2.6), 0, [1, 0.3]),
  cut: (pen) =>
    pen.flat('M-104 -34L0 -7L104 46L0 11Z', pen.blend(20, `${GOLD}/0.2`, GOLD, `${GOLD}/0.2`)) + pen.flat('M-96 -31L0 -2L96 42L0 6Z', WHITE) +
    pen.at(2, 3, rays(pen, 10, 6, 52, 4) + sparkle(pen, 32), 20),
  wheel: (pen) =>
    rays(pen, 16, 44, 78, 7) + pen.stroke(oval(0, 0, 48), DEEP, 9) + pen.stroke(oval(0, 0, 48), PALE, 5) + pen.stroke(star(0, 0, 45, 0.76, 8), GOLD, 3.4) +
    pen.flat(oval(0, 0, 44), pen.bloom(0.5, 0.5, 0.5, `${WHITE}/0.7`, `${PALE}/0.25`)),
};
