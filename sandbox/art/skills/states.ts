/*
 * Builds small signs as strings of SVG markup, one function for each state. A sign is a sum of pen
 * calls, and their order is the order of painting, so what stands later covers what stands
 * earlier; swapping terms changes the picture. Functions that take `c` tint part of the sign with
 * the caller's colour, while the others have fixed colours. `line`, `round` and `face` are shared
 * helpers, and nothing is kept between calls.
 */
import { type Colour, dim, GOLD, INK, lit, mix } from '../colours';
import { box, oval, type Pen, range, star } from '../Pen';

const BRIGHT = '#fff8dc';
const DARK = '#2a1436';

/**
 * `make` draws around 0,0 and not around 50,50, since each copy is first turned and then moved to
 * the middle. With a count of 3 the turns are 0, 120 and 240 degrees.
 */
const round = (pen: Pen, count: number, make: (i: number) => string) => range(count).map((i) => pen.at(50, 50, make(i), (i * 360) / count)).join('');
/** A thick line with its dark rim. */
const line = (pen: Pen, d: string, colour: Colour, width = 8) => pen.stroke(d, INK, width + 6) + pen.stroke(d, colour, width);
const face = (pen: Pen, colour: Colour) => pen.ball(50, 52, 36, colour);

/** What powers do to somebody beside hurting, as signs in a field of 100 by 100. */
export const states = {
  rage: (pen: Pen) =>
    pen.halo(50, 50, 50, '#ff7a3a', 0.8) +
    pen.solid('M50 6Q58 20 70 24Q92 40 84 66Q74 92 50 94Q26 92 16 66Q8 40 30 24Q32 34 38 34Q38 16 50 6Z', '#e8482c', { edge: 4 }) +
    pen.solid('M56 32L34 62H48L42 84L68 52H53Z', '#ffe35a', { line: 2.6, edge: 2 }),
  dizzy: (pen: Pen, c: Colour) =>
    line(pen, 'M50 52Q58 44 50 38Q36 36 36 52Q38 70 56 68Q76 64 72 42Q64 22 42 26Q18 34 22 62Q30 86 60 84', lit(c, 0.7), 7) +
    [[16, 22, 15], [84, 18, 13], [86, 80, 16]].map(([x, y, r]) => pen.solid(star(x!, y!, r!, 0.48, 5), '#ffd84a', { line: 2.6, edge: 1.6 })).join(''),
  // The strokes thin out with the letters: 22 high is drawn 6 wide, 18 high 5 wide, and 12 high 4
  // wide.
  sleep: (pen: Pen, c: Colour) =>
    pen.solid('M48 16Q24 26 28 56Q34 84 68 80Q50 98 28 84Q6 66 14 38Q24 16 48 16Z', lit(c, 0.55), { edge: 4 }) +
    line(pen, 'M46 30H66L46 52H66', BRIGHT, 6) + line(pen, 'M72 10H88L72 28H88', BRIGHT, 5) + line(pen, 'M70 54H80L70 66H80', BRIGHT, 4),
  // The four stitches are one path, so `line` lays all their dark rims before any light stroke.
  // They come last because they have to cross the closed mouth.
  mute: (pen: Pen) =>
    pen.solid('M10 48Q28 26 42 34L50 38L58 34Q72 26 90 48Q72 78 50 78Q28 78 10 48Z', '#e2606a', { edge: 4 }) +
      pen.stroke('M12 48Q34 56 50 50Q66 56 88 48', DARK, 5) +
    line(pen, 'M30 36L38 66M44 36L50 68M60 34L62 66M72 38L72 60', BRIGHT, 4),
  // The white strip of teeth starts at y 60 over its full width, while the corners of the mouth
  // lie at 64. It therefore counts on `inside` being cut to the outline.
  taunt: (pen: Pen) =>
    face(pen, '#f0643c') + pen.stroke('M26 34L44 44M74 34L56 44', DARK, 7) + pen.flat(oval(37, 50, 5, 6), DARK) + pen.flat(oval(63, 50, 5, 6), DARK) +
    pen.solid('M30 64Q50 56 70 64Q68 82 50 82Q32 82 30 64Z', DARK, { line: 0, edge: 0, inside: pen.flat('M30 60H70V67H30Z', '#ffffff') }) +
    line(pen, 'M8 16L20 24M92 16L80 24M50 2V12', '#ffe27a', 5),
  // The lids curve to y 26 and y 70 in the middle, and the ball of radius 19 around 48 reaches
  // from 29 to 67, so it keeps 3 units of white above and below.
  blind: (pen: Pen, c: Colour) =>
    pen.solid('M6 48Q50 4 94 48Q50 92 6 48Z', '#fff4dc', { edge: 3 }) + pen.ball(50, 48, 19, c, 2.4) + pen.flat(oval(50, 48, 8), DARK) +
      line(pen, 'M14 88L86 10', '#e8483c', 8),
  // The violet half is a plain rectangle to the right of x 50, larger than the head, and needs the
  // cut of `inside`. Eyes and mouth change colour at that seam to stand out on either half; the
  // smile and the frown meet at 50,70.
  confuse: (pen: Pen) =>
    pen.solid('M50 6Q88 8 86 44Q82 88 50 96Q18 88 14 44Q12 8 50 6Z', '#fff2e0', { edge: 4, inside: pen.flat('M50 0H100V100H50Z', '#8a5fd6') }) +
    pen.solid('M22 42Q32 30 42 42Q32 50 22 42Z', DARK, { line: 0, edge: 0 }) +
      pen.solid('M58 42Q68 30 78 42Q68 50 58 42Z', '#ffe27a', { line: 0, edge: 0 }) +
    pen.stroke('M30 66Q40 78 50 70', DARK, 5) + pen.stroke('M50 70Q60 62 70 74', '#ffe27a', 5),
  // Strings go before head and body so that their ends are hidden: the middle one stops at y 34,
  // just below the top of the head at 32.
  puppet: (pen: Pen, c: Colour) =>
    line(pen, 'M18 14H82M50 4V26', '#b8783c', 7) + pen.stroke('M22 16L28 58M78 16L72 58M50 20V34', BRIGHT, 2.4) +
    pen.ball(50, 44, 12, '#f2d0a0', 2.6) + pen.solid('M36 58H64L60 80H40Z', c, { line: 2.6, edge: 2 }) +
      line(pen, 'M36 62L26 60M64 62L74 60M45 82V96M55 82V96', '#f2d0a0', 4),
  // The arrows begin near the middle, so the ball has to come last to cover their inner ends. Of
  // the indices 0, 1 and 2 only 1 is odd, which makes one arrow bright and two tinted.
  pull: (pen: Pen, c: Colour) =>
    round(pen, 3, (i) => pen.solid('M0 -8Q18 -14 22 -40Q34 -30 34 -16L44 -18L28 4L12 -10L22 -12Q14 0 0 4Z', i % 2 ? BRIGHT : lit(c, 0.5),
      { line: 2.6, edge: 2 })) +
      pen.ball(50, 50, 11, dim(c, 0.2)),
  hook: (pen: Pen) =>
    pen.tube('M78 8L62 34', '#a8683a', 6) + line(pen, 'M62 34Q48 58 60 74Q44 96 24 82Q10 64 24 48', '#c2cede', 8) +
      pen.solid('M16 56L26 36L38 54Z', '#c2cede', { edge: 2 }),
  launch: (pen: Pen, c: Colour) =>
    pen.solid('M50 4L80 40H62V66H38V40H20Z', lit(c, 0.35), { edge: 4 }) + line(pen, 'M14 82Q32 70 50 82Q68 70 86 82', BRIGHT, 6) +
      line(pen, 'M26 96H74', BRIGHT, 5),
  // The offset `x` also picks the colour: 0 counts as false and gives the tinted arrow, 24 the
  // bright one. The second arrow ends at 46 + 24 = 70, ten units before the wall at 80.
  push: (pen: Pen, c: Colour) =>
    [0, 24].map((x) => pen.solid(`M${12 + x} 18L${46 + x} 50L${12 + x} 82L${2 + x} 70L${20 + x} 50L${2 + x} 30Z`, x ? BRIGHT : lit(c, 0.4),
      { line: 3, edge: 3 })).join('') +
    pen.solid(box(80, 14, 12, 72, 4), '#a08a7a', { edge: 2.6, inside: pen.stroke('M78 36L92 44M78 62L92 56', INK, 3) }),
  haste: (pen: Pen, c: Colour) =>
    pen.solid('M38 14H64V50Q70 62 90 66Q94 82 84 86H36Z', mix('#d8843c', c, 0.2), { edge: 4 }) +
      pen.solid('M40 30Q10 30 4 10Q22 14 42 16ZM40 46Q16 48 8 34Q24 34 40 34Z', BRIGHT, { line: 2.6, edge: 2 }) +
    line(pen, 'M6 66H26M2 80H26', BRIGHT, 5),
  // Each figure is laid out relative to its `x`, from 26 to the left to 24 to the right, so the
  // three together span 4 to 88. The opacity sits on the group and not on the shapes, so rim and
  // filling fade as one and do not show through each other.
  dodge: (pen: Pen, c: Colour) =>
    [[30, 0.35], [46, 0.6], [64, 1]].map(([x, see]) =>
      `<g opacity="${see}">${pen.solid(`M${x! - 4} 20a11 11 0 1 1 0.1 0ZM${x! - 16} 46Q${x} 36 ${x! + 14} 48L${x! + 24} 66L${x! + 16} 70L${x! + 6} 58L${x! + 10} 94H${x! - 2}L${x! - 6} 74L${x! - 18} 94L${x! - 26} 88L${x! - 12} 64Z`, see === 1 ? BRIGHT : lit(c, 0.5), { line: 2.6, edge: 2 })}</g>`).join(''),
  drain: (pen: Pen) =>
    pen.solid('M50 8Q78 42 76 62Q72 90 50 90Q28 90 24 62Q22 42 50 8Z', '#d82c44', { edge: 5 }) + pen.shine(38, 54, 4, 11, 14) +
    pen.solid('M34 64H66L62 84L56 70L50 84L44 70L38 84Z', '#ffffff', { line: 2.4, edge: 1 }),
  steal: (pen: Pen, c: Colour) =>
    pen.solid('M20 60Q10 40 26 36L44 44L40 20Q44 10 52 18L58 40L66 18Q74 12 78 24L74 46Q92 42 88 56L74 78Q54 96 34 84Z', '#f2c09a', { edge: 4 }) +
    pen.gem(58, 62, 14, c, { sides: 6, line: 2.6 }),
  // Both dark strokes come before both golden ones. Drawn part by part, the rim of the bar would
  // cut through the gold of the loop. The rim is 3.5 on each side: (17 - 10) / 2 for the loop and
  // (19 - 12) / 2 for the cross.
  revive: (pen: Pen) =>
    pen.halo(50, 50, 50, '#ffe27a', 0.9) + pen.stroke(oval(50, 30, 13, 17), INK, 17) + pen.stroke('M50 48V92M24 58H76', INK, 19) +
    pen.stroke(oval(50, 30, 13, 17), '#ffcf4a', 10) + pen.stroke('M50 48V92M24 58H76', '#ffcf4a', 12) + pen.spark(84, 26, 10) + pen.spark(16, 34, 7),
  // The broom is drawn upright around 0,0 and tilted as a whole by 34 degrees. The red band comes
  // last within it, to hide where stick and bristles join. The sparks stay outside of `pen.at`, so
  // their places are those of the untilted field.
  cleanse: (pen: Pen) =>
    pen.at(
      50, 50,
      pen.tube('M0 -46V8', '#b8783c', 6) +
        pen.solid('M-10 4H10L24 42Q0 50 -24 42Z', '#f0c860',
          { edge: 3, inside: pen.stroke('M-8 10L-14 44M0 10V46M8 10L14 44', dim('#f0c860', 0.5), 2.4) }) +
        pen.solid(box(-12, 0, 24, 9, 3), '#d8483c', { line: 2.4, edge: 1.6 }),
      34,
    ) + pen.spark(22, 24, 13) + pen.spark(82, 78, 10) + pen.spark(40, 12, 7),
  // Numbers and colours share one array, so TypeScript sees each entry as either; `Number` and
  // `String` only settle the type. The spark sits between the hearts, whose middles average to
  // 50,51.
  bond: (pen: Pen) =>
    [[34, 40, '#f0647c'], [66, 62, '#f0a03c']].map(([x, y, colour]) =>
      pen.at(Number(x), Number(y), pen.solid('M0 28Q-32 4 -26 -14Q-16 -28 0 -12Q16 -28 26 -14Q32 4 0 28Z', String(colour), { edge: 3.4 }))).join('') +
        pen.spark(50, 50, 12),
  // The tinted ray starts at 44,50, where the golden one ends, and the spark is painted last over
  // that meeting point. The arrowhead covers the ray's other end at 10,74.
  reflect: (pen: Pen, c: Colour) =>
    pen.solid('M36 8Q62 14 66 50Q62 86 36 92Q50 50 36 8Z', '#bfe6f6', { edge: 4 }) + line(pen, 'M4 28L44 50', '#e8a03c', 6) +
      line(pen, 'M44 50L10 74', lit(c, 0.4), 6) +
    pen.solid('M2 82L8 62L22 76Z', lit(c, 0.4), { line: 2.6, edge: 1.4 }) + pen.spark(50, 50, 14),
  // The arrow is drawn level and then tipped by -14 degrees, which raises its point from 88,52 to
  // about 87,41. It follows the crack so that it lies over it.
  pierce: (pen: Pen, c: Colour) =>
    pen.solid('M54 8Q70 18 88 16Q90 62 54 90Q18 62 20 16Q38 18 54 8Z', lit(c, 0.25), { edge: 4 }) +
      pen.stroke('M50 8L60 34L44 50L60 66L52 90', INK, 5) +
    pen.at(44, 52, pen.solid('M-44 -5H14V-16L44 0L14 16V5H-44Z', BRIGHT, { line: 2.8, edge: 2 }), -14),
  hide: (pen: Pen) =>
    pen.solid('M50 6Q86 18 86 62L92 96H8L14 62Q14 18 50 6Z', '#4a3f78', { edge: 4 }) +
      pen.flat('M50 24Q72 30 70 58Q62 74 50 74Q38 74 30 58Q28 30 50 24Z', '#15102a') +
    pen.solid('M34 48Q42 42 47 52Q40 56 34 48ZM66 48Q58 42 53 52Q60 56 66 48Z', '#ffe27a', { line: 0, edge: 0 }),
  undying: (pen: Pen) =>
    pen.halo(50, 52, 50, '#ffb04a', 0.9) +
      pen.solid('M50 92Q4 58 12 32Q20 8 42 18Q48 22 50 30Q52 22 58 18Q80 8 88 32Q96 58 50 92Z', '#e0384a', { edge: 5 }) +
    pen.solid('M50 30Q60 44 66 54Q68 72 50 74Q32 72 34 54Q42 56 44 50Q42 38 50 30Z', '#ffd35a', { line: 2.4, edge: 0 }),
  // The block hangs mostly above its anchor: from -24 to 10 around y 34, it fills 10 to 44. That
  // leaves room for the yellow strokes, which start at y 50.
  crush: (pen: Pen, c: Colour) =>
    pen.solid('M6 78L24 70L30 78L44 68L56 78L70 68L78 78L94 74V94H6Z', '#8a6a54', { edge: 3 }) +
      line(pen, 'M50 70V58M24 64L14 50M76 64L86 50', '#ffe27a', 5) +
    pen.at(50, 34, pen.solid(box(-30, -24, 60, 34, 6), mix('#9aa6bc', c, 0.25), { edge: 4 }) +
      pen.solid(box(-30, -10, 60, 8, 0), GOLD, { line: 2, edge: 1 })),
  // The middle arrow stands last in the list because it overlaps its neighbours: at scale 1.15 it
  // spans about 22 to 78, while the left one at 0.8 reaches to 45.
  weaken: (pen: Pen, c: Colour) =>
    [[26, 0.8], [74, 0.8],
      [50, 1.15]].map(([x, s]) => pen.at(x!, 46, pen.solid('M0 34L24 6H11V-30H-11V6H-24Z', lit(c, 0.2), { line: 3, edge: 3 }), 0, s!)).join(''),
};
