/*
 * Draws things to eat, one function for each form, in a field of 100 by 100. A drawing is a string
 * of shapes joined in painting order, so what comes later covers what came before. Several fruits
 * share one stalk and the hot dishes share one steam; some forms take their colours from the look,
 * while others keep fixed ones.
 */
import { dim, lit, WOOD } from '../colours';
import { carved } from '../letters';
import { oval, type Pen, range, star } from '../Pen';
import type { Form } from './Look';

const LEAF = '#6faa4a';

/**
 * Its foot is at 50, 26, where the peach has its top; fruits that use it draw it first so that
 * their flesh covers the foot.
 */
const stalk = (pen: Pen) =>
  pen.tube('M50 26Q50 14 58 8', WOOD, 4) + pen.solid('M52 20Q66 4 84 14Q74 30 52 20Z', LEAF, { edge: 2.4 });

export const peach: Form = (pen, { tone }) =>
  stalk(pen) +
  pen.solid('M50 26Q84 14 88 48Q84 84 50 92Q16 84 12 48Q16 14 50 26Z', tone, {
    edge: 5, paint: pen.bloom(0.35, 0.3, 0.85, lit(tone, 0.65), tone, dim(tone, 0.4)),
  }) + pen.stroke('M50 27Q38 48 50 72', dim(tone, 0.4), 2.6, 0.7) + pen.shine(30, 40, 5, 9, 30);

/**
 * The points are typed as plain number arrays, not pairs, hence the assertions on x and y. The
 * rows go from top to bottom, so lower berries overlap upper ones.
 */
export const berries: Form = (pen, { tone }) =>
  stalk(pen) + [[36, 44], [62, 42], [26, 62], [50, 62], [72, 60], [38, 80], [60, 80]].map(([x, y]) => pen.ball(x!, y!, 12, tone, 2.6)).join('');

export const melon: Form = (pen, { tone }) =>
  pen.solid('M50 24Q86 26 84 58Q78 88 50 90Q22 88 16 58Q14 26 50 24Z', tone, {
    edge: 5, inside: pen.stroke('M50 20Q30 50 46 92M50 20Q70 50 54 92', dim(tone, 0.4), 3, 0.6),
  }) + pen.solid(star(50, 24, 15, 0.45, 5), LEAF, { line: 2.4, edge: 1.4 }) + pen.tube('M50 22V8', WOOD, 5) + pen.shine(31, 46, 4, 9, 15);

export const cherries: Form = (pen, { tone }) =>
  stalk(pen) + pen.ball(34, 62, 22, tone) + pen.ball(66, 66, 20, lit(tone, 0.1)) + pen.tube('M38 40Q44 24 52 20M64 46Q60 28 52 20', LEAF, 3, 2);

/**
 * Throws once and hands the same pen and look on to the chosen fruit. Peach is left out and is
 * reached by its own form.
 */
export const fruit: Form = (pen, look) => pen.dice.pick([berries, melon, cherries])(pen, look);

const steam = (pen: Pen) => pen.stroke('M36 26Q30 18 36 8M50 24Q44 14 50 4M64 26Q58 18 64 8', '#ffffff', 4, 0.75);

/**
 * The band runs from 6 to 94, past the rim at 10 and 90, and counts on being cut to the outline
 * because it is passed as inside.
 */
export const bowl: Form = (pen, look) =>
  steam(pen) + pen.solid('M14 52Q16 28 50 28Q84 28 86 52Z', '#fff6e2', { edge: 4 }) +
  pen.solid('M10 52H90Q88 82 64 88H36Q12 82 10 52Z', look.tone, { edge: 4.4, inside: pen.stroke('M6 64H94', lit(look.accent, 0.4), 4) });

export const dumplings: Form = (pen) => {
  // Drawn round 0, 0 so that pen.at can set the same dumpling down three times.
  const one = (x: number, y: number) =>
    pen.at(
      x, y,
      pen.solid('M-18 10Q-14 -12 0 -15Q14 -12 18 10Z', '#ffeccb', { edge: 3, inside: pen.stroke('M0 -14L-7 -2M0 -14L7 -2M0 -14V0', '#d8a766', 2) }),
    );
  return steam(pen) + one(30, 44) + one(50, 38) + one(70, 44) +
    pen.solid('M8 56H92V74Q50 86 8 74Z', '#c58f50', { edge: 3.4, inside: pen.stroke('M0 66H100', '#8c5a2a', 2.4) });
};

/**
 * The bone comes first, so that the meat hides its upper end at 70, 76.
 */
export const drumstick: Form = (pen) =>
  pen.tube('M70 76L88 92', '#fff4dd', 9) + pen.ball(88, 88, 5, '#fff4dd') + pen.ball(83, 94, 5, '#fff4dd') +
  pen.solid('M18 20Q44 0 66 24Q86 50 78 72Q60 86 36 68Q6 44 18 20Z', '#c97038', { edge: 5 }) + pen.shine(32, 28, 8, 4) +
  pen.stroke('M44 50Q54 56 60 66', '#8c3f1e', 3, 0.6);

export const mooncake: Form = (pen, { sign }) => {
  const crust = '#d8924a';
  // The light ring lies one unit up and left of the dark one with the same radius, which reads as
  // a pressed groove. An empty sign falls back to 月 just as a missing one does, because of the ||.
  return pen.at(3, 9, pen.solid(star(50, 48, 44, 0.92, 14), dim(crust, 0.4))) + pen.solid(star(50, 48, 44, 0.92, 14), crust, { edge: 4 }) +
    pen.stroke(oval(50, 48, 33), dim(crust, 0.5), 3) + pen.stroke(oval(49, 47, 33), lit(crust, 0.6), 1.2, 0.8) +
      carved(pen, sign || '月', 50, 48, 40, crust);
};

/** Three soft squares on a plate, with what they taste of. */
export const cake: Form = (pen, { tone, accent }) => {
  // A block seen from a corner: the body, then a pale top and a darker right side over it. The
  // five petals are one oval turned in steps of 72 degrees.
  const piece = (x: number, y: number) =>
    pen.at(
      x, y,
      pen.solid('M-22 -2L0 -13L22 -2V13L0 25L-22 13Z', '#f3cf86', { edge: 0 }) + pen.flat('M-22 -2L0 -13L22 -2L0 9Z', '#fff0c8') +
        pen.flat('M0 9L22 -2V13L0 25Z', '#d89c4c') + pen.stroke('M-22 6L0 17L22 6', tone, 3.4) +
        range(5).map((i) => pen.at(0, -2, pen.flat(oval(0, -4, 2.6, 3.2), '#f0a030'), i * 72)).join(''),
    );
  // The back piece goes down before the two front ones, which overlap its lower half.
  return pen.solid(oval(50, 74, 45, 17), '#fff8ec', { edge: 4, inside: pen.stroke(oval(50, 74, 35, 12), accent, 2.4, 0.8) }) +
    piece(50, 34) + piece(29, 56) + piece(71, 56);
};

/** Red fruit on a stick, in sugar. */
export const candy: Form = (pen) =>
  pen.at(
    50, 50,
    pen.tube('M0 -46V54', '#d8a060', 4, 2.4) + [-30, -7, 16].map((y) => pen.ball(0, y, 14, '#e0382e') + pen.shine(-5, y - 6, 5, 2.4)).join('') +
      pen.spark(16, -34, 7),
    32, 1.02,
  );
