/*
 * Draws goods of paper, card, cloth and leather, with a few tokens and medals, as strings of SVG
 * markup joined with +. What is joined later is painted over what came before, so the order of the
 * pieces is the order of the layers. Many forms are laid out around the zero point and then moved,
 * turned and sized as a whole by pen.at, while others use places in a square of about 100 units
 * directly. The look gives the colours, the rank and the sign; where a form has room for a sign
 * but gets none, the dice or a fixed mark fill the gap. Several forms share glyph for that.
 */
import { dim, GOLD, INK, LEATHER, lit, mix, PAPER, WOOD } from '../colours';
import { fit } from '../fit';
import { cast, stamped, written } from '../letters';
import { box, oval, polygon, range, star } from '../Pen';
import type { Form } from './Look';

/** What is written on it: the character that tells it apart, or a sign of old writing. */
const glyph: Form = (pen, { tone, sign }) => {
  // An empty sign counts as none and falls through to the strokes below.
  if (sign) return written(pen, sign, 0, 0, 27, tone);
  // Nine points in three rows of three, 10 apart: i = 5 gives column 2 and row 1, so [10, 0].
  const dots = range(9).map((i) => [-10 + (i % 3) * 10, -10 + Math.floor(i / 3) * 10] as const);
  // Each call picks anew and may give the same point twice, so a stroke can shrink to nothing.
  const from = () => pen.dice.pick(dots).join(' ');
  // The last bar and the upright do not hang on those picks, so a mark is left even when the
  // picked points fall together. The ticket form looks for the width 3.6 in this markup and swaps
  // it, so the two must change together.
  return pen.stroke(
    `M${from()}L${from()}L${from()}M${from()}L${from()}M-10 ${pen.dice.pick([-10, 0, 10])}H10M0 -12V12`, tone, 3.6,
  );
};

/**
 * Shows either a tied roll or an open sheet between two rollers. Only the open sheet has a place
 * for the sign.
 */
export const scroll: Form = (pen, look) => {
  // With a sign the dice are not asked at all, and the sheet is open so that the sign can be read.
  const rolled = !look.sign && pen.dice.chance(0.45);
  if (rolled) {
    // The rod runs from -46 to 46 and the paper over it from -36 to 36, so 10 units stick out at
    // each end, where the two outer balls sit. The band and its ball come after the paper because
    // they lie on it.
    return pen.at(
      50,
      50,
      pen.solid(box(-46, -6, 92, 12, 5), look.metal, { edge: 2.4 }) +
        pen.solid(
          box(-36, -16, 72, 32, 8), PAPER, { edge: 4.5, inside: pen.stroke('M-40 9H40', dim(PAPER, 0.3), 1.6, 0.5) },
        ) +
        pen.solid(box(-11, -18, 22, 36, 3), look.tone, { line: 2.4, edge: 2.4 }) +
        pen.ball(0, 0, 8, look.accent, 2) +
        pen.ball(-46, 0, 6, look.accent, 2.4) +
        pen.ball(46, 0, 6, look.accent, 2.4),
      -34,
    );
  }
  // The sheet spans 16 to 82, so its middle is 49, where the sign goes. The tone is darkened for
  // the sign because it stands on pale paper. The rollers come last and hide both ends of the
  // sheet: for y = 14 the bar covers 8 to 21, and y + 0.5 puts the knobs at half its height.
  return (
    pen.solid(
      box(24, 16, 52, 66, 2), PAPER,
      {
        edge: 3, inside: pen.flat(box(24, 16, 52, 7), look.tone, 0.6) + pen.flat(box(24, 75, 52, 7), look.tone, 0.6),
      },
    ) +
    pen.at(50, 49, glyph(pen, { ...look, tone: dim(look.tone, 0.45) }), 0, 1.4) +
    [14, 82].map(
      (y) =>
        pen.solid(box(12, y - 6, 76, 13, 6), look.tone, { edge: 3 }) + pen.ball(11, y + 0.5, 6.5, look.metal) +
          pen.ball(89, y + 0.5, 6.5, look.metal),
    ).join('')
  );
};

export const book: Form = (pen, look) => {
  // Renamed here because sign below is the function that draws the cover's mark, not the
  // character.
  const { sign: letter } = look;
  // Both branches give a function, called once when the cover is put together. Only the picked
  // drawing is built, and its own dice are rolled only then. The glyph choice is reached without a
  // sign, so there it gives strokes.
  const sign = letter ? () => cast(pen, letter, 6, 0, 31, lit(look.metal, 0.3), dim(look.tone, 0.7)) : pen.dice.pick([
    () => pen.solid(star(0, 0, 14, 0.5, 5), look.metal, { line: 2, edge: 1.6 }),
    () => pen.gem(0, 0, 11, look.accent, { sides: 6, line: 2 }),
    () => glyph(pen, { ...look, tone: lit(look.metal, 0.3) }),
    () => pen.solid(oval(0, 0, 13), look.metal, { line: 2, edge: 2 }) + pen.flat(oval(-3, -2, 7), dim(look.metal, 0.5)),
  ]);
  // Built from the back forward: rear cover, pages, front cover, corners, mark, ribbon. The front
  // cover ends at 22 and 30 while the pages reach 28 and 36, so a strip of 6 shows at the right
  // and below, where the page lines fall. The spine strip takes 11 of the cover's width, leaving
  // -21 to 22, so the mark is set near 0 and not at the cover's own middle, -5.
  return pen.at(
    50,
    50,
    pen.solid(box(-26, -32, 58, 72, 5), dim(look.tone, 0.35)) +
      pen.solid(
        box(-26, -32, 54, 68, 3), PAPER,
        {
          line: 2, edge: 0,
          inside: range(5).map(
            (i) => pen.stroke(`M-26 ${26 + i * 2}H30M${20 + i * 2} -32V40`, dim(PAPER, 0.3), 0.8),
          ).join(''),
        },
      ) +
      pen.solid(
        box(-32, -40, 54, 70, 5), look.tone,
        { edge: 3.6, inside: pen.flat(box(-32, -40, 11, 70), dim(look.tone, 0.35), 0.8) },
      ) +
      ['M8 -40H22V-26Z', 'M8 30H22V16Z'].map((d) => pen.solid(d, look.metal, { line: 1.6, edge: 1.4 })).join('') +
      pen.at(-0, -5, sign()) +
      pen.solid('M6 30H14V46L10 42L6 46Z', look.accent, { line: 2, edge: 1 }),
    -10,
  );
};

/**
 * The arcs bite half circles of radius 8 out of both short ends. The dashed line at 14 parts the
 * ticket in two: the mark stands at -14, halfway from -42 to 14, and the small star at 28, halfway
 * from 14 to 42. Dashes are added by rewriting the first path tag of the stroke's markup, so that
 * stroke must keep starting with such a tag. The strokes on the metal disc are thinned in the same
 * way, by swapping 3.6 for 2.4 in the text.
 */
export const ticket: Form = (pen, look) =>
  pen.at(
    50,
    50,
    pen.solid('M-42 -24H42V-8A8 8 0 0 0 42 8V24H-42V8A8 8 0 0 0 -42 -8Z', look.tone, {
      edge: 3.6,
      inside: pen.flat(box(14, -30, 40, 60), dim(look.tone, 0.3), 0.7) +
        pen.stroke('M14 -22V24', '#fff8e0', 2.4).replace('<path', '<path stroke-dasharray="4 5"') +
        pen.stroke('M-36 -18H8M-36 18H8', lit(look.tone, 0.7), 2, 0.8),
    }) +
      pen.at(
        -14, 0,
        look.sign ? cast(pen, look.sign, 0, 0, 29, '#fff3cf', dim(look.tone, 0.7)) : pen.dice.pick(
          [
            () =>
              pen.solid(star(0, 0, 14, 0.5, 5), GOLD, { line: 2, edge: 1.6 }), () =>
                pen.gem(0, 0, 11, look.accent, { line: 2 }), () =>
                  pen.solid(oval(0, 0, 12), look.metal, { line: 2, edge: 2 }) +
                    glyph(pen, { ...look, tone: INK }).replaceAll('3.6', '2.4'),
          ],
        )(),
      ) +
      pen.solid(star(28, 0, 7, 0.5, 5), lit(look.accent, 0.2), { line: 1.6, edge: 1 }),
    -18,
    1.08,
  );

/**
 * Two cards fanned out, the rear one turned by 16 and the front one by -8, with the sign or one of
 * three pictures on the face.
 */
export const card: Form = (pen, look) => {
  const back = pen.solid(box(-25, -36, 50, 72, 6), dim(look.accent, 0.1), { edge: 2.6 });
  // The rear card must come first so that the front one overlaps it. The tone field is 6 units
  // smaller than the metal card on each side, which leaves the frame, and the two small balls sit
  // on opposite corners of that field.
  return (
    pen.at(58, 48, back, 16) +
    pen.at(
      46,
      52,
      pen.solid(box(-27, -39, 54, 78, 7), look.metal, { edge: 2.6 }) +
        pen.solid(
          box(-21, -33, 42, 66, 4), look.tone,
          {
            line: 1.6, edge: 2.6,
            paint: pen.bloom(0.5, 0.42, 0.7, lit(look.tone, 0.7), look.tone, dim(look.tone, 0.55)),
          },
        ) +
        (look.sign ? cast(pen, look.sign, 0, 0, 30, '#fff3cf', dim(look.tone, 0.75)) : pen.dice.pick([
          () => pen.solid('M0 -22L13 0L0 22L-13 0Z', lit(look.accent, 0.1), { line: 2, edge: 2 }),
          () => pen.solid(star(0, 0, 18, 0.45, pen.dice.pick([4, 5, 6])), GOLD, { line: 2, edge: 1.8 }),
          () =>
            pen.solid('M-12 18Q-16 -2 0 -4Q16 -2 12 18ZM0 -22A9 9 0 1 1 -0.1 -22Z', '#fff1d2', { line: 2, edge: 2 }),
        ])()) +
        pen.ball(-21, -33, 3, look.accent, 1.4) + pen.ball(21, 33, 3, look.accent, 1.4),
      -8,
    )
  );
};

export const rune: Form = (pen, look) => {
  // These are bare outlines and roll no dice of their own, so they can all be made before one is
  // picked.
  const slab = pen.dice.pick(
    [
      polygon([[-26, -36], [22, -38], [32, 4], [24, 38], [-22, 36], [-32, -2]]), oval(0, 0, 32, 38),
      polygon([[0, -42], [32, -18], [28, 28], [0, 42], [-28, 28], [-32, -18]]), box(-28, -38, 56, 76, 14),
    ],
  );
  const c = mix('#6f6a88', look.tone, 0.4);
  const light = lit(look.tone, 0.75);
  // The glyph is reached only without a sign, so it gives strokes, enlarged by half to fill the
  // slab.
  const sign = look.sign ? cast(pen, look.sign, 0, 0, 42, light, dim(c, 0.75)) : pen.at(0, 0, glyph(pen, { ...look, tone: light }), 0, 1.5);
  // One glow lies behind the slab and a smaller, stronger one within it. The sign is added after
  // both so that neither veils it.
  return pen.at(
    50, 50,
    pen.halo(0, 0, 48, look.tone, 0.5) +
      pen.solid(slab, c, { edge: 4.4, inside: pen.halo(0, 0, 30, look.tone, 0.9) }) + sign,
    pen.dice.between(-8, 8),
  );
};

/**
 * With a sign, the character stands above a fixed flourish. Without one, glyph is called twice,
 * and as each call rolls its own strokes the upper and lower marks can differ.
 */
export const talisman: Form = (pen, look) =>
  pen.at(
    50,
    50,
    pen.solid(
      'M-20 -42H20V34Q10 44 0 38Q-10 32 -20 42Z', mix('#ffd766', look.tone, 0.12),
      { edge: 3, inside: pen.stroke('M-15 -36H15V32M-15 -36V34', '#c3372c', 1.8, 0.8) },
    ) +
      (look.sign
        ? written(pen, look.sign, 0, -8, 33, '#c3372c') + pen.stroke('M-9 16H9M-7 23Q0 18 7 23T-7 30H8', '#c3372c', 3)
        : pen.at(0, -16, glyph(pen, { ...look, tone: '#c3372c' })) + pen.at(0, 14, glyph(pen, { ...look, tone: '#c3372c' }), 0, 0.85)) +
      pen.solid(oval(0, -40, 6), look.accent, { line: 2, edge: 1.4 }),
    pen.dice.between(-14, 14),
    1.05,
  );

/**
 * From rank 3 on, wings are added, and they come first so that the body hides where they meet. The
 * window spans -28 to 14, so the glyph is centred on it at -7.
 */
export const token: Form = (pen, look) =>
  pen.at(
    50,
    48,
    (look.rank < 3 ? '' : pen.solid('M0 -20Q-30 -44 -46 -30Q-40 -6 -16 6H16Q40 -6 46 -30Q30 -44 0 -20Z', look.accent, { line: 2.8, edge: 2.4 })) +
    pen.stroke('M0 30V50', INK, 8) + pen.solid('M-7 34H7L10 52H-10Z', look.accent, { line: 2.4, edge: 1.6 }) +
      pen.solid(
        pen.dice.pick(
          [
            'M0 -44L26 -30V16L0 34L-26 16V-30Z', 'M-22 -40Q0 -50 22 -40L26 20Q0 38 -26 20Z',
            'M0 -44Q12 -32 28 -34Q30 8 0 34Q-30 8 -28 -34Q-12 -32 0 -44Z',
          ],
        ),
        look.metal, { edge: 3 },
      ) +
      pen.solid(box(-16, -28, 32, 42, 6), look.tone, { line: 2, edge: 2.6 }) +
      pen.at(0, -7, glyph(pen, { ...look, tone: lit(look.metal, 0.6) }), 0, 1),
  );

/**
 * Picks a sealed envelope, an opened one or a picture card. The sign is not read here, so two
 * letters differ only in colours and in this pick.
 */
export const letter: Form = (pen, look) => {
  const paper = mix(PAPER, look.accent, 0.3);
  const seal = pen.solid(star(0, 6, 13, 0.86, 10), look.tone, { line: 2.4, edge: 2 }) +
    pen.solid(star(0, 6, 6, 0.5, 5), lit(look.tone, 0.5), { line: 0, edge: 0 });
  // The flap lies over the envelope, and the seal over the flap's tip.
  const closed = pen.solid(
    box(-40, -26, 80, 54, 5), paper, { edge: 3.6, inside: pen.stroke('M-40 28L-8 0M40 28L8 0', dim(paper, 0.4), 2.2) },
  ) + pen.solid('M-40 -26H40L4 8Q0 11 -4 8Z', lit(paper, 0.3), { line: 2.4, edge: 2 }) + seal;
  // The layers are raised flap, sheet, then pocket. The pocket's notch dips to 18, just where the
  // sheet ends, so no gap opens between them, and the written lines stay above the notch.
  const open = pen.solid('M-40 -8L-4 -40Q0 -43 4 -40L40 -8Z', dim(paper, 0.25), { edge: 2 }) +
    pen.solid(box(-31, -38, 62, 56, 3), PAPER, {
      edge: 2.4, inside: pen.stroke('M-22 -26H22M-22 -16H22M-22 -6H10', look.tone, 3),
    }) +
    pen.solid('M-40 -8L0 18L40 -8V34H-40Z', paper, { edge: 3.2 });
  const card = pen.solid(box(-38, -28, 76, 56, 4), PAPER, {
    edge: 3, inside: pen.flat('M-38 8Q-16 -14 6 4T38 -4V28H-38Z', mix(paper, look.tone, 0.5)) + pen.flat(oval(-16, -10, 9), look.accent),
  }) + pen.solid(box(16, -21, 15, 18, 1), look.tone, { line: 2, edge: 1.6 });
  // None of the three rolls dice, so building them all beforehand changes nothing but the work
  // done.
  return pen.at(50, 50, pen.dice.pick([closed, open, card]), -8, 1.04);
};

/** A plain map lacks a corner. */
const TORN = 'M10 24L36 14L64 26L90 14V48L78 52L74 62L62 64L58 78L36 76L10 86Z';

/**
 * Below rank 2 the torn outline is used. It shares its upper and left edges with the whole one and
 * is cut away from 48 down at the right, so the pin, which ends at 40, fits both. The shaded
 * middle strip runs from 36 to 64, where the outline has its folds.
 */
export const map: Form = (pen, look) =>
  pen.solid(look.rank < 2 ? TORN : 'M10 24L36 14L64 26L90 14V76L64 88L36 76L10 86Z', PAPER, {
    edge: 3.4,
    inside: pen.flat('M36 10V90H64V10Z', dim(PAPER, 0.2), 0.5) +
      pen.flat('M8 60Q26 44 44 60T92 52V100H8Z', mix(PAPER, look.tone, 0.6)) +
      pen.stroke('M22 70Q34 46 50 54T76 34', '#c3372c', 3.4).replace('<path', '<path stroke-dasharray="5 6"'),
  }) +
  pen.solid('M76 40Q62 22 76 12Q90 22 76 40Z', '#d8453a', { line: 2.4, edge: 2 }) +
    pen.flat(oval(76, 22, 4), '#fff2da') + (look.sign ? stamped(pen, look.sign, 26, 40, 25) : '');

/**
 * The grid steps by 12 from -36 to 36, one upright and one level line for each i. The roll is
 * added last to cover the sheet's lower edge.
 */
export const plan: Form = (pen, look) =>
  pen.at(
    50,
    50,
    pen.solid('M-36 -30Q-30 -38 -22 -34H36V28Q30 38 22 34H-36Z', mix('#3f6fb0', look.tone, 0.35), {
      edge: 3,
      inside: range(7).map(
        (i) => pen.stroke(`M${-36 + i * 12} -40V40M-40 ${-36 + i * 12}H40`, '#ffffff', 0.8, 0.3),
      ).join('') +
        pen.stroke('M-16 14L0 -22L16 14ZM-10 2H10M0 -22V22', '#ffffff', 2.6),
    }) + pen.solid(box(-40, 28, 76, 10, 5), lit('#5a8fd0', 0.2), { edge: 2 }),
    -6,
    1.08,
  );

export const banner: Form = (pen, look) =>
  pen.at(
    50,
    50,
    pen.tube('M-26 -42V46', WOOD, 6) +
      pen.solid(
        'M-22 -36Q4 -28 38 -36Q28 -18 38 0Q6 8 -22 2Z', look.tone,
        { edge: 3.2, inside: pen.flat('M-30 -6Q4 4 40 -8V12H-30Z', look.accent, 0.85) },
      ) +
      pen.solid(star(4, -18, 11, 0.5, 5), look.metal, { line: 2, edge: 1.4 }) +
      pen.solid('M-26 -54L-18 -44L-26 -36L-34 -44Z', look.metal, { edge: 1.6 }),
  );

/**
 * An emblem goes before a sign, and a sign before the plain star. An emblem 100 units wide, sized
 * by 0.4 and set at 30, 40, covers 30 to 70 across and 40 to 80 down, so its middle is the medal's
 * own, 50, 60.
 */
export const medal: Form = (pen, look) =>
  pen.solid('M26 2H47L58 38H40ZM74 2H53L42 38H60Z', look.tone, { edge: 2.6 }) +
  pen.solid(star(50, 60, 37, 0.86, pen.dice.pick([8, 10, 12])), look.metal, { edge: 3.4 }) +
  pen.solid(oval(50, 60, 25), look.accent, { line: 2, edge: 2.4 }) +
  (look.emblem ? pen.at(30, 40, fit(pen, look.emblem(pen)), 0, 0.4) : look.sign ? cast(pen, look.sign, 50, 60, 33, lit(look.metal, 0.5), dim(look.accent, 0.7)) : pen.solid(star(50, 60, 17, 0.5, 5), lit(look.metal, 0.3), { line: 1.8, edge: 1.2 }));

/**
 * The bag hides the strap's ends at 34, since it begins at 30. The flap's curve reaches about 63
 * in the middle, so the buckle, from 52 to 72, lies across its rim.
 */
export const saddlebag: Form = (pen, look) =>
  pen.tube('M30 34Q30 10 50 10Q70 10 70 34', LEATHER, 6) +
  pen.solid(box(14, 30, 72, 58, 14), mix(LEATHER, look.tone, 0.45), { edge: 5 }) +
  pen.solid(
    'M14 42Q14 28 28 28H72Q86 28 86 42V52Q50 74 14 52Z', mix(LEATHER, look.tone, 0.65), { line: 2.6, edge: 3 },
  ) +
  pen.solid(box(41, 52, 18, 20, 5), look.metal, { edge: 2 });
