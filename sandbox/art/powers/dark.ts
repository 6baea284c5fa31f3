/*
 * Gives the dark camp its six drawings, in the sizes and directions that Power asks for. Claw and
 * bat are made once and used as mass and bit, and the claw returns in the wheel.
 */
import { oval, type Pen, range } from '../Pen';
import type { Power } from './Power';

const [VIOLET, BLACK, PALE, PINK] = ['#8a3ff0', '#1a0b30', '#d6a2ff', '#ff5ac8'];
/**
 * The bodies are nearly black, so the outline is the bright colour here. Small shapes spread this
 * and then set a thinner line, which works only in that order.
 */
const shade = { line: 2.6, ink: VIOLET, edge: 0 };

const claw = (pen: Pen) =>
  pen.solid('M-22 4C-30 -34 -14 -72 34 -92C18 -66 22 -30 20 4Z', BLACK, { ...shade, paint: pen.blend(90, '#3a1470', BLACK), inside: pen.stroke('M-10 6C-14 -26 -2 -56 20 -76', VIOLET, 4, 0.8) });
const bat = (pen: Pen) => pen.solid('M0 6Q-4 -1 -8 3Q-12 -3 -20 1Q-16 -11 -4 -8L-2 -12L0 -9L2 -12L4 -8Q16 -11 20 1Q12 -3 8 3Q4 -1 0 6Z', BLACK, { ...shade, line: 1.8 }) + pen.flat(oval(-2, -5, 1.2) + oval(2, -5, 1.2), PINK);

/** Claws, bats and a light that swallows. */
export const dark: Power = {
  colour: VIOLET,
  bit: bat,
  mass: claw,
  // Three tails come first, since the disc must cover their blunt ends at x 0. The eye sits at 12
  // while the disc's middle is at 6, so it looks the way it flies.
  ball: (pen) =>
    [[-72, -6], [-88, 8], [-60, 14]].map(([x, y]) => pen.solid(`M${x} ${y}Q-30 ${y! - 14} 0 ${y! * 0.3 - 8}V${y! * 0.3 + 8}Q-34 ${y! + 2} ${x} ${y}Z`, BLACK, { ...shade, line: 1.8 })).join('') +
    pen.halo(6, 0, 42, VIOLET, 0.9) + pen.flat(oval(6, 0, 24), BLACK) + pen.stroke(oval(6, 0, 24), PALE, 3) + pen.flat('M6 -18A18 18 0 1 1 -8 11A16 16 0 0 0 6 -18Z', VIOLET) +
    pen.flat('M2 0Q12 -11 22 0Q12 9 2 0Z', PINK) + pen.flat(oval(12, 0, 2.6, 6), BLACK),
  ground: (pen) =>
    pen.flat(oval(0, 0, 72, 22), VIOLET, 0.8) + pen.flat(oval(0, 0, 66, 19), BLACK) +
    pen.stroke('M-50 2Q-20 -14 8 -8Q30 -2 14 5Q-4 9 -10 2M50 -2Q26 15 -12 12', VIOLET, 3.6) + pen.stroke(oval(0, 0, 70, 21), PALE, 2.4),
  // One slash three times, 26 apart. The middle one is the largest at 1.08.
  cut: (pen) =>
    [[-4, -26, 1], [2, 0, 1.08], [-8, 26, 0.86]].map(([x, y, size]) =>
      pen.at(x!, y!, pen.solid('M-88 -26Q-40 -34 4 -16Q58 6 86 40Q46 22 22 14L14 20L2 4Q-42 -14 -58 -14L-64 -8Z', BLACK, { ...shade, line: 3.4 }) + pen.stroke('M-60 -22Q0 -18 58 20', PINK, 2.4, 0.9), 0, size)).join(''),
  // The inner call moves the claw out to 40, the outer one turns it about the middle, 9 times 40
  // degrees. A single call would turn each claw about its own foot instead. The disc of 47 then
  // lies over the feet.
  wheel: (pen) =>
    range(9).map((i) => pen.at(0, 0, pen.at(0, -40, claw(pen), 0, 0.4), i * 40)).join('') + pen.flat(oval(0, 0, 47), BLACK, 0.8) + pen.stroke(oval(0, 0, 47), PALE, 4) +
    pen.flat('M8 -34A34 34 0 1 0 34 12A28 28 0 0 1 8 -34Z', PALE) + pen.spark(18, -12, 9, PINK),
};
