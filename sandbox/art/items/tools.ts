/*
 * Draws tools, vessels and machine parts as SVG markup, each from a handful of fixed shapes
 * coloured by the look. Pieces are joined from back to front, so a collar, hull or float added
 * later hides the joint beneath it. Long tools are laid out upright or level around zero and
 * turned as a whole at the end, which keeps their numbers simple. No dice are rolled here, so the
 * same look asks for the same shapes, and among these forms only the chip shows the sign.
 */
import { dim, GOLD, INK, lit, mix, STEEL, WOOD } from '../colours';
import { cast } from '../letters';
import { box, oval, range, star } from '../Pen';
import type { Form } from './Look';

/**
 * The collar comes last to cover the crossing of head and handle.
 */
export const pickaxe: Form = (pen, look) =>
  pen.at(
    50, 52,
    pen.tube('M0 -30V44', WOOD, 7) +
      pen.solid('M-46 -12Q-26 -44 0 -42Q26 -44 46 -12Q24 -26 8 -24H-8Q-24 -26 -46 -12Z', mix(STEEL, look.tone, 0.3), { edge: 3 }) +
      pen.solid(box(-8, -42, 16, 20, 3), look.metal, { line: 2.4, edge: 1.8 }),
    36,
  );

/**
 * The handle runs on to 10 while the blade starts at 2, so no gap shows between them.
 */
export const spade: Form = (pen, look) =>
  pen.at(
    50, 50,
    pen.tube('M0 -40V10', WOOD, 6) + pen.tube('M-10 -44H10', look.tone, 7) +
      pen.solid('M-17 2H17V24Q14 42 0 48Q-14 42 -17 24Z', mix(STEEL, look.tone, 0.25),
        { edge: 3.4, inside: pen.stroke('M0 4V36', dim(STEEL, 0.5), 3, 0.6) }),
    36,
  );

/**
 * The handle is stroked twice along one path, 12 wide in ink and then 6 in metal, which leaves an
 * outline of 3 on each side. Each drop is drawn from its own middle point.
 */
export const wateringCan: Form = (pen, look) =>
  pen.stroke('M30 38Q34 6 62 24', INK, 12) + pen.stroke('M30 38Q34 6 62 24', look.metal, 6) + pen.tube('M66 62L88 30', look.tone, 8) +
  pen.solid('M78 24L98 32L92 40L74 30Z', look.metal, { edge: 1.8 }) +
  pen.solid('M18 36H68L74 82Q44 92 12 82Z', look.tone, { edge: 5, inside: pen.flat(box(0, 56, 100, 9), look.accent) }) +
  [[94, 48], [84, 54],
    [97, 60]].map(([x, y]) => pen.flat(`M${x} ${y! - 7}Q${x! + 5} ${y} ${x} ${y! + 3}Q${x! - 5} ${y} ${x} ${y! - 7}Z`, '#5ab4ec')).join('');

export const bomb: Form = (pen, look) =>
  pen.ball(46, 60, 33, mix('#3a3a58', look.tone, 0.2)) + pen.at(66, 34, pen.solid(box(-9, -7, 18, 14, 3), look.metal, { line: 2.6, edge: 1.8 }), 42) +
  pen.tube('M70 28Q78 14 88 20', '#d8b070', 4, 2.4) + pen.solid(star(90, 20, 13, 0.45, 8), '#ffb03a', { line: 2, edge: 0 }) +
    pen.flat(star(90, 20, 6, 0.5, 8), '#fff6c0');

/**
 * The fins come first so that the body covers their roots. The scales stand in three columns, at
 * -6, 6 and 18, and two rows. The head looks left, which is why the pupil sits one unit left of
 * the eye's middle.
 */
export const fish: Form = (pen, look) =>
  pen.at(
    50, 50,
    pen.solid('M28 0L50 -22Q44 0 50 22Z', look.accent, { edge: 2.4 }) + pen.solid('M-6 -20Q6 -38 22 -30L16 -14Z', look.accent, { edge: 2 }) +
      pen.solid('M-46 2Q-30 -26 4 -24Q24 -20 36 0Q24 22 4 26Q-30 26 -46 2Z', look.tone, {
        edge: 4, inside: pen.flat('M-50 8Q0 22 40 6V40H-50Z', lit(look.tone, 0.65), 0.8) +
          range(3).flatMap((i) => [-8, 4].map((y) => pen.stroke(`M${-6 + i * 12} ${y}q7 5 0 10`, dim(look.tone, 0.5), 2.2, 0.7))).join(''),
      }) +
      pen.flat(oval(-28, -5, 6), '#ffffff') + pen.flat(oval(-29, -5, 3), INK) + pen.stroke('M-16 -12Q-10 2 -16 14', dim(look.tone, 0.5), 2.4),
    -20,
  );

/**
 * The line leaves the rod's tip at 82, 10 and ends at 80, 62, inside the float, which is added
 * later and hides that end. The hook starts at 76, just under the float's lower edge at 75. Moving
 * the float means moving both.
 */
export const rod: Form = (pen, look) =>
  pen.tube('M14 90Q46 40 82 10', WOOD, 6) + pen.tube('M14 90L26 72', look.tone, 9, 2.6) + pen.ball(32, 68, 7, look.metal, 2.6) +
  pen.stroke('M82 10Q86 40 80 62', INK, 2.6) +
    pen.solid(oval(80, 66, 7, 9), '#e0382e', { line: 2.4, edge: 1.6, inside: pen.flat(box(70, 66, 20, 12), '#fff6e4') }) +
  pen.stroke('M80 76V84Q80 92 73 90', INK, 3);

/**
 * The four parts grow from 16 to 38 in height and overlap by 2 to 4 units, so no light shows
 * between them.
 */
export const telescope: Form = (pen, look) =>
  pen.at(
    50, 52,
    pen.solid(box(-46, -8, 24, 16, 3), look.metal, { edge: 2 }) + pen.solid(box(-24, -11, 28, 22, 3), look.tone, { edge: 3 }) +
      pen.solid(box(2, -15, 34, 30, 4), mix(WOOD, look.tone, 0.4), { edge: 3.4 }) + pen.solid(box(32, -19, 12, 38, 4), look.metal, { edge: 2.4 }) +
      pen.flat(oval(44, 0, 4, 15), '#a8dcf2'),
    -34, 1.06,
  );

/**
 * The ring is a wide ink stroke under a thinner metal one, and the two flukes come last to cover
 * the ends of the curved arms.
 */
export const anchor: Form = (pen, look) => {
  const iron = mix('#7f8aa6', look.tone, 0.3);
  return pen.stroke(oval(50, 15, 8), INK, 12) + pen.stroke(oval(50, 15, 8), look.metal, 6) + pen.tube('M50 26V84', iron, 9) +
    pen.tube('M30 36H70', WOOD, 8) +
    pen.tube('M16 58Q20 86 50 88Q80 86 84 58', iron, 9) + pen.solid('M6 66L16 46L28 62Z', iron, { edge: 2 }) +
      pen.solid('M94 66L84 46L72 62Z', iron, { edge: 2 });
};

/**
 * The mast stands behind everything, and its foot at 70 is hidden by the hull, whose rim starts at
 * 62. The pennant is added last, over the mast's top.
 */
export const ship: Form = (pen, look) =>
  pen.tube('M46 70V8', WOOD, 5) +
  pen.solid('M42 14Q14 30 14 58Q30 50 42 56Z', '#fff2d8',
    { edge: 3, inside: pen.stroke('M10 44Q30 34 44 40M16 30Q32 22 44 26', dim('#fff2d8', 0.35), 2) }) +
  pen.solid('M50 10Q86 24 88 58Q70 50 50 56Z', look.tone,
    { edge: 3.4, inside: pen.stroke('M48 40Q70 34 92 46M48 25Q66 20 84 30', dim(look.tone, 0.45), 2.2, 0.7) }) +
  pen.solid('M4 62Q50 74 96 58Q90 88 68 92H30Q10 88 4 62Z', mix(WOOD, look.accent, 0.25),
    { edge: 4, inside: pen.stroke('M4 68Q50 80 96 64', GOLD, 4) }) +
  pen.solid('M46 8L66 2L62 10L66 16L48 14Z', '#e0483a', { line: 2.2, edge: 1.4 });

/** A plate with fine lines of gold: a part of a machine that thinks. */
export const chip: Form = (pen, look) => {
  // Each pin is one line right across, both down and sideways: 24 gives lines at 23 from 8 to 92.
  // The plate added later covers 17 to 83, so only 9 units stick out at each end.
  const pins = [24, 42, 60, 78].flatMap((at) => [`M${at - 1} 8V92`, `M8 ${at - 1}H92`]).join('');
  // The plate has to follow both pin strokes, or the lines would run across its face.
  return pen.stroke(pins, INK, 10) + pen.stroke(pins, look.metal, 5) +
    pen.solid(box(17, 17, 66, 66, 9), mix('#2c4a5c', look.tone, 0.5), {
      edge: 4, inside: pen.stroke('M17 34H32V50M83 34H68V44M34 83V68M66 83V66H56', look.metal, 2.6, 0.85),
    }) +
    pen.solid(box(32, 32, 36, 36, 6), dim(look.tone, 0.25), { line: 2.4, edge: 2.6 }) +
      (look.sign ? cast(pen, look.sign, 50, 50, 26, lit(look.metal, 0.4), '#14202c') : pen.spark(50, 50, 13, lit(look.tone, 0.8)));
};

/** What burns within a machine, held by three claws. */
export const core: Form = (pen, look) =>
  pen.halo(50, 50, 50, look.tone, 0.8) +
  [0, 120, 240].map((a) => pen.at(50, 50, pen.solid('M-9 -46H9L14 -26Q0 -18 -14 -26Z', look.metal, { edge: 2.4 }), a)).join('') +
  pen.stroke(oval(50, 50, 33), INK, 11) + pen.stroke(oval(50, 50, 33), look.metal, 5.4) +
  pen.ball(50, 50, 22, look.tone) + pen.flat(oval(50, 50, 9), '#ffffff', 0.8) + pen.spark(50, 50, 19, '#ffffff');

/**
 * The glow stands outside the turned group, so its place is worked out by hand: the flame's
 * middle, about 34 above the group's point at 46, 60, lands near 60, 29 after the turn by 24.
 * Change the turn and the glow must be moved too.
 */
export const torch: Form = (pen, look) =>
  pen.halo(60, 30, 38, '#ff9a3a', 0.8) +
  pen.at(
    46, 60,
    pen.tube('M0 -6V38', WOOD, 8) + pen.solid('M-14 -16H14L9 4H-9Z', look.metal, { edge: 2.6 }) +
      pen.solid('M0 -58Q8 -42 18 -34Q22 -18 10 -14H-10Q-22 -20 -16 -36Q-10 -32 -8 -34Q-10 -48 0 -58Z', mix('#ff7a2c', look.tone, 0.25), { edge: 2 }) +
      pen.flat('M0 -38Q12 -26 7 -16H-7Q-12 -24 0 -38Z', '#ffe27a'),
    24,
  );

/**
 * The dark ink is an inner shape that reaches past the tip on all sides but the top, so it fills
 * the lower hairs and leaves the upper ones pale.
 */
export const brush: Form = (pen, look) =>
  pen.at(
    50, 50,
    pen.tube('M0 -50V14', mix('#c8a060', look.tone, 0.3), 8) + pen.solid(box(-7, 8, 14, 9, 2), look.metal, { line: 2.4, edge: 1.4 }) +
      pen.solid('M-8 17H8Q12 34 0 52Q-12 34 -8 17Z', '#fff4e0', { edge: 2.4, inside: pen.flat('M-20 34Q0 28 20 34V60H-20Z', '#2a2440') }) +
      pen.solid(oval(0, -50, 4.5), look.accent, { line: 2, edge: 1 }),
    34, 0.98,
  );

/** What strikes three times before something is sold. */
export const gavel: Form = (pen, look) =>
  pen.solid(oval(50, 86, 36, 10), dim(WOOD, 0.2), { edge: 2.6 }) +
  pen.at(
    48, 42,
    pen.tube('M4 6L40 36', WOOD, 7) +
      pen.at(0, 0, pen.solid(box(-16, -30, 32, 52, 4), mix(WOOD, look.tone, 0.35), { edge: 4 }) +
        pen.solid(box(-19, -33, 38, 10, 3), look.metal, { edge: 2 }) + pen.solid(box(-19, 15, 38, 10, 3), look.metal, { edge: 2 }), 40),
  );
