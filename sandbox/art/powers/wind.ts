/*
 * Draws the wind element out of two things, lines of air and leaves. A line is one path stroked
 * three times, from the broad dark edge to the thin white core: a width of 3.4 gives strokes of
 * 7.4, 4.8 and 1.7. Leaves come after the lines and lie over them.
 */
import { oval, type Pen, range } from '../Pen';
import type { Power } from './Power';

const [GREEN, DEEP, PALE, WHITE] = ['#35c795', '#0f7a63', '#b8ffe0', '#ffffff'];

/** A line of air: white within, green about it. */
const breath = (pen: Pen, d: string, width: number) => pen.stroke(d, DEEP, width + 4, 0.55) + pen.stroke(d, GREEN, width + 1.4) + pen.stroke(d, WHITE, width * 0.5);
/**
 * Drawn about the origin, so that it can be turned and placed anywhere; by itself it serves as
 * `bit`.
 */
const leaf = (pen: Pen) => pen.solid('M-12 6Q-10 -10 12 -9Q11 9 -12 6Z', '#7ad84a', { line: 1.6, ink: DEEP, edge: 1.6, inside: pen.stroke('M-12 6L9 -6', DEEP, 1.4) });

/** Whirls and leaves. */
export const wind: Power = {
  colour: GREEN,
  bit: leaf,
  // Each row is height, half width and half height of one coil, from 7 wide at the foot to 27 at
  // the top. A coil runs round the front, then curls back and stops short of its start, which
  // leaves it open.
  mass: (pen) =>
    pen.flat('M-6 2Q-14 -46 -26 -86Q0 -95 26 -86Q14 -46 6 2Z', pen.blend(90, `${PALE}/0.75`, `${GREEN}/0.5`)) +
    [[-4, 7, 2.4], [-22, 12, 4], [-42, 16, 5], [-63, 21, 6], [-85, 27, 7]].map(([y, rx, ry]) => breath(pen, `M${-rx!} ${y}A${rx} ${ry} 0 1 0 ${rx} ${y! - 2}Q${rx! * 0.4} ${y! - ry! * 1.5} ${-rx! * 0.3} ${y! - ry! * 0.8}`, 3.4)).join('') +
    pen.at(22, -42, leaf(pen), 20, 0.8) + pen.at(-22, -64, leaf(pen), 100, 0.7),
  ball: (pen) =>
    breath(pen, 'M-86 -12Q-40 -20 -8 -20M-74 10Q-40 16 -10 17M-96 0H-34', 3) +
    pen.flat(oval(4, 0, 25), pen.bloom(0.5, 0.5, 0.5, `${WHITE}/0.9`, `${PALE}/0.8`, `${GREEN}/0.5`)) +
    breath(pen, 'M-16 12A25 25 0 1 1 26 11Q12 24 -2 14Q-12 2 0 -8Q14 -12 15 0Q12 8 5 3', 4),
  // The lines share one path, so each colour is laid for all of them before the next.
  ground: (pen) =>
    pen.flat(oval(0, 0, 68, 20), pen.bloom(0.5, 0.5, 0.5, `${PALE}/0.1`, `${PALE}/0.5`, `${GREEN}/0.35`)) +
    breath(pen, 'M-70 2Q-56 -20 0 -20Q44 -19 60 -6M70 0Q56 20 0 20Q-42 19 -58 8M-42 4Q-32 -10 4 -10Q28 -9 38 -2M40 5Q22 12 -8 11', 3.4),
  cut: (pen) =>
    pen.flat('M-90 -34Q6 -82 92 44Q14 -22 -90 -34Z', pen.blend(25, `${PALE}/0.2`, `${PALE}/0.9`, `${WHITE}`)) +
    breath(pen, 'M-92 -36Q8 -86 94 46', 3.6) + breath(pen, 'M-72 -14Q4 -46 70 50', 3) + breath(pen, 'M-46 6Q4 -12 42 48', 2.4) +
    pen.at(-34, -62, leaf(pen), 10, 0.8) + pen.at(58, -22, leaf(pen), 60),
  // The line on a blade repeats the first curve of its shape, so change both together. The ring of
  // radius 15 covers the inner ends, which begin at 16.
  wheel: (pen) =>
    range(6).map((i) => pen.at(0, 0, pen.flat('M0 -16Q-4 -58 38 -58Q30 -30 0 -16Z', pen.blend(60, `${WHITE}/0.85`, `${GREEN}/0.6`)) + breath(pen, 'M0 -16Q-4 -58 38 -58', 3), i * 60)).join('') +
    pen.stroke(oval(0, 0, 15), GREEN, 5) + pen.stroke(oval(0, 0, 15), WHITE, 2),
};
