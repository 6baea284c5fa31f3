/*
 * Builds pictures of toys and festive goods as strings of SVG markup. A form takes a pen and a
 * look, joins the pieces with + and returns the result without keeping state. Later markup paints
 * over earlier markup, so the order of the terms is the stacking order. Coordinates fill a field
 * of about 100 by 100; tilted forms are built around their own origin and then placed and turned
 * by pen.at. Colours come from the look, and a missing sign leads to a default character, another
 * mark or an empty string. No form here draws from pen.dice, so variation enters through the look.
 */
import { dim, GOLD, INK, lit, mix, PAPER, WOOD } from '../colours';
import { carved, cast, stamped } from '../letters';
import { box, oval, polygon, range, star } from '../Pen';
import type { Form } from './Look';

/** Money in red paper. */
export const redPacket: Form = (pen, look) =>
  pen.at(
    50, 50,
    pen.solid(box(-30, -43, 60, 86, 7), '#d8382c', {
      edge: 4, inside: pen.stroke('M-26 39V-39H26V39Z', GOLD, 1.8, 0.8) +
        range(3).map((i) => pen.stroke(`M-30 ${26 + i * 7}Q-15 ${18 + i * 7} 0 ${26 + i * 7}T30 ${26 + i * 7}`, GOLD, 1.6, 0.6)).join(''),
    }) +
      pen.solid('M-30 -36Q-30 -43 -23 -43H23Q30 -43 30 -36V-16Q0 8 -30 -16Z', '#b8281f', { line: 2.4, edge: 3 }) +
      pen.solid(oval(0, -3, 16), GOLD, { line: 2.4, edge: 2.4 }) + carved(pen, look.sign || '福', 0, -3, 21, GOLD),
    -7, 1.04,
  );

/**
 * Layers a halo, two bursts on the same centre and a tilted rocket, in that order, so the rocket
 * lies in front of the light.
 */
export const firework: Form = (pen, look) => {
  // Ten rays stand 36 degrees apart and close the circle. Each is drawn pointing up and then
  // turned. With size 26 a ray runs from 7.8 to 26 units off the centre and its ball sits at 29,
  // so the middle stays open.
  const burst = (x: number, y: number, size: number, colour: string) =>
    range(10).map((i) => pen.at(x, y, pen.stroke(`M0 ${-size * 0.3}V${-size}`, colour, 3.4) +
      pen.ball(0, -size - 3, 2.6, lit(colour, 0.4), 0), i * 36)).join('');
  // The burst of size 13 comes second, so its shorter rays lie over the inner ends of the large
  // ones.
  return pen.halo(62, 32, 40, look.tone, 0.6) + burst(62, 32, 26, look.tone) + burst(62, 32, 13, lit(look.accent, 0.4)) +
    pen.at(
      30, 70,
      pen.tube('M0 10V34', WOOD, 4, 2.4) + pen.solid(box(-12, -24, 24, 42, 4), '#d8483c', {
        edge: 3, inside: pen.flat(box(-14, -12, 28, 6), GOLD) + pen.flat(box(-14, 4, 28, 6), GOLD),
      }) + pen.solid('M-16 -22L0 -44L16 -22Z', look.accent, { edge: 2 }),
      28,
    );
};

/** A string of red crackers. */
export const firecracker: Form = (pen) =>
  pen.tube('M50 4V90', '#8a4a2c', 4, 2.4) +
  range(8).map((i) => {
    // Even indices hang left, odd ones right. The same sign sets both the offset and the tilt,
    // which keeps the two crackers of a pair mirrored.
    const side = i % 2 ? 1 : -1;
    // Halving the index gives two crackers one height: 0 and 1 sit at y 22, 6 and 7 at y 79. That
    // ends above the foot of the string at 90, where the sparks burn.
    return pen.at(
      50 + side * 16, 22 + Math.floor(i / 2) * 19,
      pen.solid(box(-15, -7, 30, 14, 5), '#dc3b2e',
        { line: 2.6, edge: 2, inside: pen.flat(box(-10, -8, 4, 16), GOLD) + pen.flat(box(6, -8, 4, 16), GOLD) }),
      side * 24,
    );
  }).join('') + pen.spark(50, 94, 11, '#ffd65a') + pen.spark(50, 94, 6, '#ffffff');

/**
 * The pale patch reaches beyond the sock's outline and relies on being cut to it as an inside
 * piece. The cuff is painted last and hides the straight upper edge at y 18.
 */
export const sock: Form = (pen, look) =>
  pen.solid('M32 18H66V50Q88 60 88 76Q86 92 66 90L38 76Q30 70 32 56Z', mix('#d8382c', look.tone, 0.2), {
    edge: 5, inside: pen.solid('M70 50Q96 60 92 94H72Q64 74 70 50Z', '#fff2dc', { line: 1.8, edge: 0 }) + pen.spark(46, 48, 8, '#ffe9a0') +
      pen.spark(56, 64, 6, '#ffe9a0'),
  }) + pen.solid(box(26, 6, 46, 20, 9), '#fff8ec', { edge: 3 });

/** A prize in a ball of two halves. */
export const capsule: Form = (pen, look) =>
  pen.ball(50, 50, 41, '#eaf6fb') +
  pen.clip(oval(50, 50, 41), pen.at(50, 34, pen.solid(star(0, 0, 17, 0.5, 5), GOLD, { line: 2, edge: 1.6 }), 12) +
    pen.flat('M0 52H100V100H0Z', look.tone) +
    pen.flat('M60 52H100V100H30Q62 90 60 52Z', dim(look.tone, 0.35), 0.7)) +
  pen.solid(box(8, 47, 84, 10, 4), lit(look.accent, 0.3), { line: 2.4, edge: 1.8 }) + pen.ball(50, 52, 7, look.metal, 2.2) + pen.shine(30, 24, 10, 5);

/**
 * The string goes first so that the knot covers its upper end. The last term must yield an empty
 * string when there is no sign, because joining undefined would write that word into the markup.
 */
export const balloon: Form = (pen, look) =>
  pen.stroke('M50 76Q42 84 50 90T46 100', INK, 3) +
  pen.solid('M50 6Q82 8 82 42Q78 66 54 74L60 82H40L46 74Q22 66 18 42Q18 8 50 6Z', look.tone, { edge: 5 }) + pen.shine(33, 28, 6, 12, 24) +
  (look.sign ? cast(pen, look.sign, 51, 42, 30, '#fff6da', dim(look.tone, 0.6)) : '');

/**
 * The balls overlap between y 43 and 54, and the head, painted second, hides the top of the body.
 * The scarf follows later and covers that joint.
 */
export const snowman: Form = (pen, look) =>
  pen.ball(50, 70, 27, '#f2f7ff') + pen.ball(50, 34, 20, '#f8fbff') +
  pen.solid(box(30, 18, 40, 6, 3), INK, { line: 1.4, edge: 0 }) +
    pen.solid(box(37, 0, 26, 20, 3), mix('#3a3a58', look.tone, 0.3), { line: 2.4, edge: 2 }) +
  pen.flat(oval(43, 32, 2.8), INK) + pen.flat(oval(57, 32, 2.8), INK) + pen.solid('M50 36L70 41L50 43Z', '#f08a2c', { line: 1.8, edge: 1 }) +
  pen.tube('M32 50Q50 58 68 50M60 54L66 72', look.tone, 8, 2.4) + pen.flat(oval(50, 70, 2.8), INK) + pen.flat(oval(50, 82, 2.8), INK);

/** What turns and stops at a prize. */
export const wheel: Form = (pen, look) => {
  // Cream stands at both odd places, so tone and accent never touch. The number of slices must
  // stay a multiple of four, or the pattern breaks where the circle closes.
  const colours = [look.tone, '#fff2d2', look.accent, '#fff2d2'];
  // One slice is drawn pointing up and turned in steps of 45 degrees. Its corners at 15.4 and
  // -37.2 lie about 22.5 degrees to either side, so eight fill the circle. Odd slices, the cream
  // ones, get golden dots and the others white ones.
  const slices = range(8).map((i) => pen.at(50, 54, pen.flat('M0 0L-15.4 -37.2A40 40 0 0 1 15.4 -37.2Z', colours[i % 4]!) +
    pen.ball(0, -26, 4, i % 2 ? GOLD : '#ffffff', 1.2), i * 45));
  // The slices reach out to 40 units and are clipped to 36, which gives a clean round edge inside
  // the rim of 43. The pointer stays outside the clip and comes last, so its tip at y 26 lies over
  // the slices.
  return pen.solid(oval(50, 54, 43), look.metal, { edge: 3 }) + pen.clip(oval(50, 54, 36), slices.join('')) + pen.stroke(oval(50, 54, 36), INK, 2) +
    pen.ball(50, 54, 10, look.metal, 2.6) + pen.solid('M50 26L38 2H62Z', '#e0382e', { edge: 2.4 });
};

/**
 * Both rows of studs sag by half a sine wave: the upper one starts at y 48, reaches 61 at the
 * fifth stud and returns to 48. This follows the round belly. The skin covers the body's flat top,
 * and each stick's ball hides the end of its tube.
 */
export const drum: Form = (pen, look) =>
  pen.solid('M14 34Q8 60 18 78Q50 98 82 78Q92 60 86 34Z', mix('#c83a2e', look.tone, 0.25), {
    edge: 4.5, inside: range(9).map((i) => pen.ball(14 + i * 9, 48 + Math.sin((i / 8) * Math.PI) * 13, 2.6, GOLD, 1.2)).join('') +
      range(9).map((i) => pen.ball(16 + i * 8.5, 72 + Math.sin((i / 8) * Math.PI) * 13, 2.6, GOLD, 1.2)).join(''),
  }) +
  pen.solid(oval(50, 34, 37, 19), '#f6e4c0', { edge: 3.4 }) + pen.stroke(oval(50, 34, 20, 10), look.accent, 3, 0.8) +
  pen.tube('M56 24L92 4', WOOD, 5, 2.6) + pen.ball(56, 25, 5.6, '#d8483c', 2.4) + pen.tube('M44 24L8 4', WOOD, 5, 2.6) +
    pen.ball(44, 25, 5.6, '#d8483c', 2.4);

/** A paper bird on a string. */
export const kite: Form = (pen, look) =>
  pen.at(
    50, 44,
    pen.stroke('M0 26Q-12 38 0 46T-6 62', INK, 3) +
      pen.solid('M0 -38Q18 -24 46 -26Q34 6 10 10L18 34H-18L-10 10Q-34 6 -46 -26Q-18 -24 0 -38Z', look.tone, {
      edge: 3, inside: pen.flat('M-50 -30L0 0L50 -30V-16L0 12L-50 -16Z', look.accent, 0.9) + pen.stroke('M0 -40V40', dim(look.tone, 0.5), 2, 0.7),
    }) +
      pen.flat(oval(-8, -16, 4), '#ffffff') + pen.flat(oval(8, -16, 4), '#ffffff') + pen.flat(oval(-7, -16, 2), INK) + pen.flat(oval(9, -16, 2), INK),
    10,
  );

/** A piece of a picture that others complete. */
export const puzzle: Form = (pen, look) =>
  pen.at(
    50, 50,
    pen.solid('M-30 -30H-9Q-16 -46 0 -46Q16 -46 9 -30H30V-9Q46 -16 46 0Q46 16 30 9V30H9Q14 16 0 16Q-14 16 -9 30H-30V9Q-16 14 -16 0Q-16 -14 -30 -9Z', look.tone, {
      edge: 4, inside: pen.flat('M-50 12L-16 -14L10 8L50 -22V60H-50Z', look.accent, 0.55),
    }) + (look.sign ? cast(pen, look.sign, 8, -8, 27, '#fff6da', dim(look.tone, 0.7)) : ''),
    -8, 1.02,
  );

/** A sheet with verses, riddles or clues. */
export const verse: Form = (pen, look) =>
  pen.at(
    50, 50,
    pen.solid('M-22 -44H22V42L14 36L7 42L0 36L-7 42L-14 36L-22 42Z', mix(PAPER, look.accent, 0.16), {
      edge: 3, inside: [-11, 0,
        11].map((x) => pen.stroke(`M${x} -34V${x ? 10 : 2}`, dim(PAPER, 0.55), 2.6, 0.8).replace('<path', '<path stroke-dasharray="7 4"')).join(''),
    }) + stamped(pen, look.sign || '谜', 6, 20, 21),
    9, 1.08,
  );

/** The ring around somebody's head. */
export const portrait: Form = (pen, look) =>
  pen.solid(star(50, 50, 47, 0.88, 8, 22.5), look.metal, { edge: 3.4 }) +
  pen.solid(oval(50, 50, 32), lit(look.tone, 0.55), { line: 2.4, edge: 3 }) +
  pen.clip(oval(50, 50, 31), pen.flat('M18 88Q20 62 50 62Q80 62 82 88Z', look.tone) + pen.flat(oval(50, 46, 14, 15), '#fbdcc0') +
    pen.flat('M34 46Q32 26 50 26Q68 26 66 46Q58 36 50 36Q42 36 34 46Z', '#4a2c30')) +
  [0, 90, 180, 270].map((a) => pen.at(50, 50, pen.gem(0, -41, 5.4, look.accent, { sides: 6, line: 1.8 }), a)).join('');

/**
 * The tail belongs to the same outline as the bubble, so no seam shows. The dots are 19 units
 * apart around x 51, the middle of an outline that spans 14 to 88.
 */
export const bubble: Form = (pen, look) =>
  pen.solid('M14 26Q14 12 30 12H70Q88 12 88 28V52Q88 68 70 68H48L28 88V68Q14 66 14 52Z', mix('#ffffff', look.tone, 0.35), { edge: 4.4 }) +
  [32, 51, 70].map((x) => pen.ball(x, 41, 5.4, look.tone, 1.6)).join('') + pen.solid(star(84, 18, 13, 0.5, 5), GOLD, { line: 2.2, edge: 1.4 });

/** A flat piece that belongs into something: its corner is broken off. */
export const shard: Form = (pen, look) =>
  pen.solid(polygon([[14, 22], [54, 6], [88, 26], [78, 46], [92, 62], [66, 94], [40, 80], [18, 88], [26, 54]]), look.tone, {
    edge: 5, inside: pen.stroke('M54 6L48 40L92 62M48 40L26 54', dim(look.tone, 0.5), 2.4, 0.55) +
      pen.flat('M14 22L54 6L48 40L26 54Z', lit(look.tone, 0.5), 0.5),
  }) + (look.sign ? cast(pen, look.sign, 54, 52, 38, '#fff6da', dim(look.tone, 0.75)) : pen.spark(56, 50, 16, lit(look.tone, 0.8)));
