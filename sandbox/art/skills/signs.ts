/*
 * Holds a table from the name of a sign to the function that draws it, and `drawSign` as the way
 * in. Each function returns SVG text, and pieces joined later lie over earlier ones, so the order
 * of the pluses is the order of the layers. Parts that repeat are drawn around 0, 0 and then
 * moved, turned and sized by `pen.at`. Shades come mostly from the colour passed in, and a few
 * signs let the pen's dice choose between layouts or numbers of points.
 */
import { type Colour, dim, GOLD, lit, mix, STEEL } from '../colours';
import { box, oval, type Pen, polygon, range, star } from '../Pen';
import { states } from './states';

/**
 * The colour is the ground that the sign will stand on, so a sign needs lighter, darker or
 * outlined parts to be seen. A function may leave it unused, as `chains` does.
 */
type Sign = (pen: Pen, colour: Colour) => string;

const BRIGHT = '#fff8dc';
/**
 * Sets copies evenly around the middle of the field. `make` has to draw around 0, 0, not 50, 50;
 * six copies stand at 0, 60, 120 degrees and so on. The index lets copies differ.
 */
const turned = (pen: Pen, count: number, make: (i: number) => string) =>
  range(count).map((i) => pen.at(50, 50, make(i), (i * 360) / count)).join('');
/**
 * Goes beneath a sharp shape with the same path. Half of the stroke's 7 units falls outside the
 * outline, which gives a soft rim of 3.5.
 */
const glowing = (pen: Pen, d: string, colour: Colour) =>
  pen.flat(d, colour, 0.4) + pen.stroke(d, lit(colour, 0.3), 7, 0.35);

/** What a power does, as a sign in a field of 100 by 100. */
const signs = {
  slash: (pen, c) => {
    // The sweep is centred on 0, 0, so turning it keeps it in the middle and several sweeps cross
    // there.
    const arc = (turn: number, size: number) =>
      pen.at(
        50, 50,
        glowing(pen, 'M-46 22Q-8 -8 42 -36Q14 4 -46 22Z', c) +
          pen.solid(
            'M-46 22Q-8 -8 42 -36Q14 4 -46 22Z', BRIGHT,
            { line: 2, ink: dim(c, 0.6), edge: 2, paint: pen.blend(0, lit(c, 0.4), '#ffffff') },
          ),
        turn, size,
      );
    // The list holds functions rather than finished drawings, so `arc` runs only for the layout
    // that is picked: one sweep, two that cross, or a fan of three.
    return pen.dice.pick(
      [() => arc(0, 1.05), () => arc(-14, 0.95) + arc(70, 0.85), () => arc(-30, 0.8) + arc(0, 0.95) + arc(30, 0.8)],
    )();
  },
  swords: (pen, c) => {
    // Stands upright from -38 at the point to 38 at the end of the grip, so that it turns about
    // its middle. The darker layer begins at x 0 and shades the right half, which makes the ridge.
    const blade = pen.solid(
      'M-5 22L-5 -26L0 -38L5 -26L5 22Z', STEEL,
      { line: 2.4, edge: 1.6, inside: pen.flat('M0 -50H20V40H0Z', dim(STEEL, 0.35), 0.7) },
    ) +
      pen.solid(box(-13, 18, 26, 7, 3), GOLD, { line: 2.4, edge: 1.4 }) +
      pen.solid(box(-3.5, 24, 7, 14, 3), c, { line: 2.4, edge: 1 });
    // Either two blades crossed at 42 degrees to each side, or three turned by 180 with the points
    // down. In the row the middle one sits at 52 and its neighbours at 46.
    return pen.dice.pick(
      [
        () =>
          pen.at(50, 50, blade, 42, 1.05) + pen.at(50, 50, blade, -42, 1.05), () =>
            [-28, 0, 28].map((x, i) => pen.at(50 + x, i === 1 ? 52 : 46, blade, 180, 0.85)).join(''),
      ],
    )();
  },
  // Three flames from the outside in. Only the outer one takes the colour; the inner two are
  // fixed, so the heart looks hot on any ground.
  fire: (pen, c) =>
    pen.solid(
      'M50 8Q60 28 74 40Q90 60 76 80Q64 94 50 94Q34 94 24 80Q12 60 32 40Q34 50 42 50Q38 26 50 8Z',
      mix('#ff7a2c', c, 0.3), { line: 2.6, edge: 2 },
    ) +
      pen.flat('M50 42Q58 54 64 62Q70 74 62 84Q50 94 38 84Q30 74 40 62Q44 66 47 64Q46 52 50 42Z', '#ffd35a') +
      pen.flat('M50 64Q58 72 56 82Q50 90 44 82Q42 72 50 64Z', '#fffbe0'),
  // The same branch is stroked 10 wide in dark and 5 wide in light, leaving an outline of 2.5 on
  // each side. All dark arms come first; arm by arm, a dark one would cut across its light
  // neighbour near the middle.
  ice: (pen, c) =>
    turned(
      pen, 6, () => pen.stroke('M0 0V-40M0 -18L-11 -29M0 -18L11 -29M0 -28L-7 -36M0 -28L7 -36', dim(c, 0.65), 10),
    ) +
      turned(
        pen, 6, () =>
          pen.stroke('M0 0V-40M0 -18L-11 -29M0 -18L11 -29M0 -28L-7 -36M0 -28L7 -36', lit('#a8e4ff', 0.3), 5),
      ) +
      pen.gem(50, 50, 11, '#a8e4ff', { sides: 6, line: 2 }),
  bolt: (pen, c) =>
    pen.halo(50, 50, 44, '#fff2a0', 0.7) +
      pen.solid('M60 4L20 54H44L34 96L82 40H56Z', mix('#ffe04a', c, 0.15), { line: 3, edge: 3 }),
  poison: (pen, c) =>
    pen.solid(
      'M50 10Q78 40 76 62Q72 88 50 88Q28 88 24 62Q22 40 50 10Z', mix('#7ac83a', c, 0.25), { line: 3, edge: 4 },
    ) +
      pen.flat(oval(40, 58, 7, 8), '#1e3a14') + pen.flat(oval(60, 58, 7, 8), '#1e3a14') +
      pen.stroke('M38 74H62M44 70V78M50 70V78M56 70V78', '#1e3a14', 2.6) + pen.ball(82, 26, 6, '#9ae05a', 2) +
      pen.ball(18, 34, 4.5, '#9ae05a', 2),
  heal: (pen, c) =>
    pen.halo(50, 50, 46, '#b8ffb0', 0.6) +
      pen.solid('M38 14H62V38H86V62H62V86H38V62H14V38H38Z', mix('#5fd36a', c, 0.2), { line: 3, edge: 4 }) +
      pen.spark(80, 20, 9) + pen.spark(20, 78, 7),
  // A gold plate lies under a smaller coloured one, so its edge is left as the rim. The dark layer
  // starts at x 50 and shades the right half.
  shield: (pen, c) =>
    pen.solid('M50 8Q68 20 86 18Q90 66 50 92Q10 66 14 18Q32 20 50 8Z', GOLD, { line: 3, edge: 3 }) +
      pen.solid(
        'M50 20Q64 28 76 28Q78 62 50 80Q22 62 24 28Q36 28 50 20Z', lit(c, 0.1),
        { line: 1.8, edge: 3, inside: pen.flat('M50 0H100V100H50Z', dim(c, 0.4), 0.5) },
      ) +
      pen.solid(star(50, 48, 15, 0.5, pen.dice.pick([4, 5, 6])), BRIGHT, { line: 2, edge: 1.4 }),
  arrow: (pen, c) => {
    // Lies along the x axis with its tip at the right, so a turn of -45 points it up to the right
    // and 90 points it down.
    const one = pen.tube('M-34 0H22', '#a8683a', 5, 2.4) +
      pen.solid('M40 0L16 -12L22 0L16 12Z', STEEL, { line: 2.4, edge: 1.6 }) +
      pen.solid('M-42 -10L-26 -10L-18 0L-26 10L-42 10L-34 0Z', c, { line: 2.4, edge: 1.4 });
    // One arrow, a slanting volley or three falling. The volley is stepped by 15 on both axes (20
    // times 0.75), which runs across the line of flight, so the arrows lie side by side and not
    // end to end.
    return pen.dice.pick(
      [
        () =>
          pen.at(50, 50, one, -45, 1.1), () =>
            [-20, 0, 20].map((d) => pen.at(50 + d * 0.75, 50 + d * 0.75, one, -45, 0.78)).join(''), () =>
              [-26, 0, 26].map((d) => pen.at(50 + d, 48, one, 90, 0.76)).join(''),
      ],
    )();
  },
  // Each gust gets its dark stroke and then its light one before the next begins, so a later gust
  // lies whole over an earlier one.
  wind: (pen, c) =>
    [
      'M12 36H60Q78 36 76 22Q72 10 60 14Q54 18 58 24', 'M8 54H78Q94 56 90 70Q84 80 74 74Q70 68 76 64',
      'M20 70H50Q64 72 60 84Q52 92 44 84',
    ].map((d) => pen.stroke(d, dim(c, 0.6), 12) + pen.stroke(d, lit(c, 0.65), 6.5)).join(''),
  // A light facet and a dark one give the boulder its edges, and three pebbles cover its foot. The
  // `?? 0` is for the type checker, which sees number arrays of any length; each triple here is
  // full.
  rock: (pen, c) =>
    pen.solid(
      'M20 36L40 14L72 18L88 44L76 74L44 80L16 62Z', mix('#a07a5c', c, 0.2),
      {
        line: 3, edge: 4,
        inside: pen.flat('M40 14L50 44L88 44V0Z', '#ffffff', 0.2) +
          pen.flat('M50 44L44 84L90 80L88 44Z', '#2a1430', 0.35),
      },
    ) +
      [[18, 84, 7], [50, 92, 6], [84, 86, 8]].map(
        ([x, y, r]) => pen.gem(x ?? 0, y ?? 0, r ?? 0, '#a07a5c', { sides: 5, line: 2 }),
      ).join(''),
  // One tear is drawn three times, at x 26, 50 and 74, with its glow beneath it.
  claw: (pen, c) =>
    [-24, 0, 24].map(
      (x) =>
        pen.at(
          50 + x, 50,
          glowing(pen, 'M10 -42Q8 0 -12 42Q-12 0 10 -42Z', c) +
            pen.solid(
              'M10 -42Q8 0 -12 42Q-12 0 10 -42Z', BRIGHT,
              { line: 2, ink: dim(c, 0.65), edge: 2, paint: pen.blend(90, '#ffffff', lit(c, 0.2)) },
            ),
        ),
    ).join(''),
  skull: (pen, c) =>
    pen.solid(
      'M50 12Q84 14 84 46Q84 60 72 68V84H28V68Q16 60 16 46Q16 14 50 12Z', lit(c, 0.75), { line: 3, edge: 4 },
    ) +
      pen.flat(oval(36, 48, 9, 11), dim(c, 0.8)) + pen.flat(oval(64, 48, 9, 11), dim(c, 0.8)) +
      pen.flat('M50 58L56 68H44Z', dim(c, 0.8)) + pen.stroke('M41 74V84M50 74V84M59 74V84', dim(c, 0.8), 3),
  star: (pen, c) =>
    pen.halo(50, 50, 48, lit(c, 0.5), 0.7) +
      pen.solid(star(50, 52, 42, 0.48, pen.dice.pick([4, 5, 6])), '#ffe27a', { line: 3, edge: 3.4 }) +
      pen.spark(82, 22, 9),
  // Even rays reach 46 and odd ones 40. The count must stay even, or two long rays would meet
  // where the circle closes. They start at 26, which leaves a gap of 3 around the disc of 23.
  sun: (pen, c) =>
    turned(
      pen, 12, (i) =>
        pen.solid(i % 2 ? 'M-4 -26L0 -40L4 -26Z' : 'M-6 -26L0 -46L6 -26Z', '#ffc648', { line: 2, edge: 1 }),
    ) +
      pen.ball(50, 50, 23, mix('#ffb83a', c, 0.2)),
  moon: (pen, c) =>
    pen.solid(
      'M62 10Q34 20 36 52Q40 82 74 82Q52 98 30 80Q8 60 18 34Q32 10 62 10Z', lit(mix('#c8b8ff', c, 0.2), 0.3),
      { line: 3, edge: 4 },
    ) +
      pen.spark(74, 36, 12, '#fff6c0') + pen.spark(60, 58, 6),
  wave: (pen, c) =>
    pen.solid(
      'M8 76Q10 28 52 18Q86 16 88 44Q72 30 62 42Q54 56 70 66Q82 70 94 64Q92 90 50 90Q16 90 8 76Z',
      mix('#4aa8e8', c, 0.25),
      { line: 3, edge: 4, inside: pen.stroke('M20 76Q24 42 54 32M34 82Q38 56 54 50', '#ffffff', 4, 0.7) },
    ) +
      [[84, 30, 4], [94, 44, 3], [78, 12, 3.4]].map(
        ([x, y, r]) => pen.ball(x ?? 0, y ?? 0, r ?? 0, '#d8f4ff', 1.4),
      ).join(''),
  song: (pen, c) =>
    pen.solid(
      'M36 20L78 10V64Q78 78 64 78Q50 76 54 64Q60 56 68 58V32L46 38V76Q46 90 32 90Q18 88 22 76Q28 66 36 70Z',
      lit(c, 0.3), { line: 3, edge: 3 },
    ) +
      pen.stroke('M86 30Q94 40 86 52M14 30Q6 42 14 54', BRIGHT, 4, 0.85),
  // Five links run down the diagonal from 18 to 82. Every second one is turned by 90 degrees so
  // that they seem to interlock, and the lock lies over the third, at 50.
  chains: (pen) =>
    range(5).map(
      (i) =>
        pen.at(
          18 + i * 16, 18 + i * 16,
          pen.stroke(oval(0, 0, i % 2 ? 13 : 12, 7), '#33191c', 9.5) +
            pen.stroke(oval(0, 0, i % 2 ? 13 : 12, 7), '#b9c4d6', 4.6),
          i % 2 ? 90 : 0,
        ),
    ).join('') +
      pen.solid(oval(50, 50, 13), GOLD, { edge: 2.4 }) + pen.flat('M47 46H53L55 57H45Z', '#33191c'),
  // Each triple is x, size and strength of the lightening. The middle arrow comes last, so it lies
  // in front; at 0.3 against 0.225 it is also the lighter one.
  rise: (pen, c) =>
    [[26, 0.8, 0.75], [74, 0.8, 0.75], [50, 1.15, 1]].map(
      ([x, s, o]) =>
        pen.at(
          x ?? 0, 54, pen.solid('M0 -34L24 -6H11V30H-11V-6H-24Z', lit(c, (o ?? 1) * 0.3), { line: 3, edge: 3 }), 0,
          s ?? 1,
        ),
    ).join(''),
  eye: (pen, c) =>
    pen.solid('M6 50Q50 4 94 50Q50 96 6 50Z', '#fff4dc', { line: 3, edge: 3 }) + pen.ball(50, 50, 20, c, 2.4) +
      pen.flat(oval(50, 50, 6, 14), '#1a1026') + pen.shine(42, 40, 5, 3.4) +
      pen.stroke('M22 22L14 12M50 14V3M78 22L86 12', GOLD, 5),
  // The rays go first so that the fist hides their inner ends, and the cuff goes last to cover the
  // wrist.
  fist: (pen, c) =>
    turned(pen, 10, () => pen.flat('M-4 -30L0 -48L4 -30Z', '#fff0a8', 0.9)) +
      pen.solid(
        'M26 44Q24 30 36 30Q40 22 48 28Q56 20 62 28Q74 26 74 40L76 60Q70 78 50 78Q30 78 26 62Z', '#f2bd92',
        {
          line: 3, edge: 3.4,
          inside: pen.stroke('M38 32V50M50 30V50M62 30V50M26 56Q44 48 54 58', dim('#f2bd92', 0.5), 2.8),
        },
      ) +
      pen.solid(box(34, 74, 34, 14, 4), c, { line: 2.6, edge: 2 }),
  // All petals turn about one foot at 50, 78. They are listed from the outermost inwards, so the
  // upright one lies in front, and they grow lighter from 0.2 to 0.35, then 0.5 for the last.
  // Changing the order changes both depth and shade.
  lotus: (pen, c) =>
    [-60, 60, -34, 34, 0].map(
      (turn, i) =>
        pen.at(
          50, 78,
          pen.solid(
            'M0 6Q-20 -22 0 -58Q20 -22 0 6Z', i === 4 ? lit(c, 0.5) : lit(c, 0.2 + i * 0.05),
            { line: 2.6, edge: 2.6 },
          ),
          turn, i < 2 ? 0.85 : 1,
        ),
    ).join('') +
      pen.halo(50, 46, 26, '#fff6c8', 0.6),
  dragon: (pen, c) =>
    pen.solid(
      'M16 60Q10 30 36 18L30 6L48 16Q74 12 84 36L96 44Q94 58 78 58L60 56Q72 68 60 82Q40 96 22 80Q34 80 36 70Q24 72 16 60Z',
      mix('#46b08a', c, 0.5), { line: 3, edge: 4, inside: pen.stroke('M22 58Q20 36 42 28', lit(c, 0.6), 5, 0.6) },
    ) +
      pen.flat(oval(62, 36, 5.4), '#fff2b0') + pen.flat(oval(63.4, 36, 2.4, 4.4), '#2a1020') +
      pen.stroke('M84 46H92', '#33191c', 3) +
      pen.solid('M36 18Q26 4 12 8Q22 14 26 26Z', GOLD, { line: 2.4, edge: 1.6 }),
  // One wing is built and then mirrored by a side of -1. Its four feathers turn by 40, 18, -4 and
  // -26 degrees, each set 5 higher than the one before. The gem comes last, over the place where
  // the wings meet.
  wings: (pen, c) =>
    [1, -1].map(
      (side) =>
        pen.at(
          50, 54,
          range(4).map(
            (i) =>
              pen.at(
                4, -i * 5,
                pen.solid('M0 0Q12 -22 42 -20Q30 2 0 8Z', i % 2 ? BRIGHT : lit(c, 0.5), { line: 2.4, edge: 2 }),
                40 - i * 22,
              ),
          ).join(''),
          0, [side, 1],
        ),
    ).join('') +
      pen.gem(50, 50, 10, c, { sides: 6, tall: 1.4, line: 2.4 }),
  burst: (pen, c) =>
    pen.solid(star(50, 50, 46, 0.56, pen.dice.pick([9, 10, 12])), mix('#ff8a2c', c, 0.25), { line: 3, edge: 2 }) +
      pen.flat(star(50, 50, 32, 0.56, 9, 14), '#ffd65a') + pen.flat(star(50, 50, 18, 0.56, 8, 6), '#fffbe0'),
  hour: (pen, c) =>
    pen.solid(oval(50, 50, 40), GOLD, { line: 3, edge: 3 }) +
      pen.solid(oval(50, 50, 30), BRIGHT, { line: 2, edge: 2 }) + pen.stroke('M50 50V28M50 50L66 58', '#4a2a3a', 5) +
      pen.ball(50, 50, 4, c, 0) + turned(pen, 4, () => pen.stroke('M0 -28V-24', '#4a2a3a', 3.4)),
  // The corners of the rings have to lie on the spokes, so both use eight steps of 45 degrees.
  // Sine for x and minus cosine for y start at the top like the first spoke: for a radius of 14
  // the first corner is 50, 36.
  web: (pen, c) =>
    turned(pen, 8, () => pen.stroke('M0 0V-44', BRIGHT, 2.6)) +
      [14, 26, 38].map(
        (r) =>
          pen.stroke(
            polygon(
              range(8).map(
                (i) => [50 + Math.sin((i * Math.PI) / 4) * r, 50 - Math.cos((i * Math.PI) / 4) * r] as const,
              ),
            ),
            BRIGHT, 2.6,
          ),
      ).join('') +
      pen.ball(50, 50, 10, dim(c, 0.3), 2.4) + pen.flat(oval(47, 48, 1.8), '#ff6a5c') +
      pen.flat(oval(53, 48, 1.8), '#ff6a5c'),
  ...states,
} satisfies Record<string, Sign>;

/**
 * `satisfies` checks the table but keeps its keys, so this is a union of the exact names; a plain
 * `Record<string, Sign>` annotation would widen it to any string. The names from `states` belong
 * to it too, and as they are spread last they would replace a sign of the same name.
 */
export type SignName = keyof typeof signs;

export const drawSign = (pen: Pen, sign: SignName, colour: Colour) => signs[sign](pen, colour);
