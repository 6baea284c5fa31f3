/*
 * Draws things from nature and what is made of them: potions, plants, bones, weather, lights and
 * spirits. A form takes a pen and a look and returns one string of shapes, in which later shapes
 * cover earlier ones, so the order of the sums is the order of depth. Parts that are repeated or
 * turned are drawn round 0, 0 by a small inner function and placed with pen.at. Where a form has
 * variants, pen.dice chooses among them.
 */
import { dim, GOLD, INK, lit, mix, WOOD } from '../colours';
import { carved, cast } from '../letters';
import { box, oval, range, star } from '../Pen';
import type { Form } from './Look';

/**
 * Leaves keep this green whatever the tone of the look; herb alone mixes the two.
 */
const LEAF = '#6faa4a';

export const potion: Form = (pen, look) => {
  // Pairs a flask with the height of its liquid, counted from the flask's own middle, with larger
  // numbers lower down. All five necks begin at y -30 and are 16 or 18 wide, so a single collar
  // and cork fit them; a new flask has to keep to that.
  const [flask, level] = pen.dice.pick([
    ['M-9 -30H9V-12Q30 -4 30 18Q30 40 0 40Q-30 40 -30 18Q-30 -4 -9 -12Z', 6],
    ['M-9 -30H9V-14L28 30Q28 40 18 40H-18Q-28 40 -28 30L-9 -14Z', 8],
    ['M-9 -30H9V-16Q24 -14 24 -2V30Q24 40 14 40H-14Q-24 40 -24 30V-2Q-24 -14 -9 -16Z', 0],
    ['M-8 -30H8V-18Q20 -10 14 2Q30 10 26 26Q20 40 0 40Q-20 40 -26 26Q-30 10 -14 2Q-20 -10 -8 -18Z', 8],
    ['M-8 -30H8V-14Q32 2 24 18Q16 32 0 42Q-16 32 -24 18Q-32 2 -8 -14Z', 4],
  ] as const);
  const c = look.tone;
  // The liquid is a block from -40 to 40, wider than the flasks, and gets its shape from being
  // passed as inside. The remainders scatter the bubbles without a throw: for i = 3 the x is -14 +
  // 33 % 30 = -11 and the y is level + 8 + 27 % 20 = level + 15.
  const liquid =
    pen.flat(
      `M-40 ${level}Q-20 ${level - 5} 0 ${level}T40 ${level}V50H-40Z`, pen.blend(90, lit(c, 0.25), c, dim(c, 0.35)),
    ) +
    pen.stroke(`M-40 ${level}Q-20 ${level - 5} 0 ${level}T40 ${level}`, lit(c, 0.75), 2.4) +
    range(5).map(
      (i) => pen.flat(oval(-14 + ((i * 11) % 30), level + 8 + ((i * 9) % 20), 1.5 + (i % 3)), '#ffffff', 0.55),
    ).join('');
  // A sign takes the label's place. Without one, a star appears in four cases of ten, and its
  // number of points is thrown only then.
  const label = look.sign
    ? cast(pen, look.sign, 0, 20, 27, '#fff6da', dim(c, 0.7))
    : pen.dice.chance(0.4)
    ? pen.solid(star(0, 20, 9, 0.5, pen.dice.pick([4, 5])), lit(look.accent, 0.5), { line: 1.4, edge: 0 })
    : '';
  // The collar spans -34 to -26 and so hides the open top of the neck at -30, while the cork
  // stands on the collar's upper edge. The tilt turns flask, label and cork together.
  return pen.at(
    50,
    54,
    pen.solid(
      flask, '#d5ecf4',
      { edge: 2.6, relief: 0.9, paint: pen.blend(40, '#ffffff/0.92', '#d2e9f4/0.85', '#8fb0cc/0.9'), inside: liquid },
    ) +
      label +
      pen.shine(-15, 8, 3, 9, 12, 0.8) +
      pen.solid(box(-12, -34, 24, 8, 3), look.metal, { line: 2.6, edge: 1.8 }) +
      pen.solid('M-8 -34L-9 -46Q0 -50 9 -46L8 -34Z', WOOD, { edge: 2 }),
    pen.dice.between(-8, 12),
  );
};

export const pill: Form = (pen, look) => {
  const c = look.tone;
  // The streak runs from edge to edge of the ball, so it is clipped to the same circle to keep its
  // thick ends from sticking out.
  const one = (x: number, y: number, size: number) =>
    pen.ball(x, y, size, c) +
      pen.clip(
        oval(x, y, size),
        pen.stroke(
          `M${x - size} ${y + size * 0.3}Q${x} ${y - size * 0.3} ${x + size} ${y + size * 0.4}`, lit(c, 0.7),
          size * 0.14, 0.7,
        ),
      );
  // Painted after the pills, so its rim at 66 covers the bottoms of the lower two, which reach 67.
  const dish = pen.solid('M12 66Q50 78 88 66Q84 90 50 92Q16 90 12 66Z', look.metal, { edge: 3 });
  // A signed pill is one large ball that leaves room for the character. It returns before the
  // throw below and makes no use of the dish.
  if (look.sign) return pen.halo(50, 50, 46, c, 0.5) + pen.ball(50, 50, 36, c) + carved(pen, look.sign, 50, 52, 40, c) + pen.spark(78, 20, 9);
  return pen.halo(50, 50, 46, c, 0.5) +
    (
      pen.dice.chance(0.5)
        ? one(36, 52, 15) + one(64, 52, 15) + one(50, 36, 16) + dish
        : one(50, 50, 30) + pen.spark(66, 28, 9) + pen.spark(34, 72, 5)
    );
};

export const feather: Form = (pen, look) => {
  const c = look.tone;
  // The shaft is stroked twice along one path, first in ink at 5 and then pale at 2.4, which
  // leaves a dark border of 1.3 on either side. The barbs climb by 9 a step, from y 34 to -38.
  const one = (tone: string) =>
    pen.solid('M0 46Q-22 22 -20 -8Q-16 -38 8 -48Q20 -24 18 0Q16 26 0 46Z', tone, {
      edge: 3,
      inside: pen.flat('M-30 -60H30V-26Q4 -14 -30 -20Z', look.accent, 0.8) +
        range(9).map(
          (i) =>
            pen.stroke(
              `M0 ${34 - i * 9}L-22 ${18 - i * 9}M0 ${34 - i * 9}L22 ${16 - i * 9}`, dim(tone, 0.5), 1.3, 0.45,
            ),
        ).join(''),
    }) + pen.stroke('M0 56Q-2 0 6 -40', INK, 5) + pen.stroke('M0 56Q-2 0 6 -40', '#fff3d4', 2.4);
  // In a pair, the rear feather is dimmer so that the two stay apart where they cross.
  return pen.dice.chance(0.4)
    ? pen.at(38, 48, one(dim(c, 0.1)), -8, 0.85) + pen.at(60, 50, one(c), 30, 0.85)
    : pen.at(48, 48, one(c), 32);
};

export const egg: Form = (pen, look) => {
  const c = look.tone;
  // The patterns are functions, and the closing call runs just the one that was picked; the others
  // are never drawn. They may spill past the egg, since they are passed as inside. A spot with i =
  // 2 lies at x 22 + 62 % 58 = 26 and y 24 + 38 = 62, with a radius of 8.8.
  const marks = pen.dice.pick([
    () =>
      range(8).map(
        (i) => pen.flat(oval(22 + ((i * 31) % 58), 24 + ((i * 19) % 58), 4 + (i % 3) * 2.4), look.accent, 0.9),
      ).join(''),
    () =>
      pen.stroke('M10 50L24 40L38 52L52 40L66 52L80 40L94 52', look.accent, 8) +
        pen.stroke('M10 70L24 60L38 72L52 60L66 72L80 60L94 72', lit(c, 0.6), 5),
    () => pen.flat('M0 30Q50 44 100 30V42Q50 56 0 42ZM0 64Q50 78 100 64V72Q50 86 0 72Z', look.accent, 0.9),
    () =>
      range(3).map(
        (i) =>
          pen.at(
            30 + i * 20, 44 + (i % 2) * 18, pen.solid(star(0, 0, 10, 0.5, 5), look.accent, { line: 0, edge: 0 }),
          ),
      ).join(''),
  ])();
  // The nest goes first, so the egg stands in front of it and hides its middle.
  return pen.solid(
    'M14 80Q18 72 30 76Q40 70 50 76Q62 70 70 76Q84 72 88 80Q84 94 50 94Q18 94 14 80Z', '#c79a56', { edge: 2.6 },
  ) +
    pen.solid(
      'M50 8Q78 28 78 58Q76 86 50 86Q24 86 22 58Q22 28 50 8Z', c,
      { edge: 5, inside: marks, paint: pen.bloom(0.36, 0.28, 0.85, lit(c, 0.7), c, dim(c, 0.45)) },
    ) +
    pen.shine(37, 32, 5, 10, 24);
};

/**
 * Handle and spout come before the pot, whose body covers the ends where they join. The lid and
 * its knob come after it.
 */
export const tea: Form = (pen, look) =>
  pen.stroke('M40 24Q34 14 42 6M54 24Q48 14 56 6', '#ffffff', 4, 0.75) +
  pen.tube('M80 44Q100 46 92 62Q86 70 76 66', look.tone, 6) +
  pen.solid('M22 50Q8 48 6 30L14 26Q18 38 26 38Z', look.tone, { edge: 2.2 }) +
  pen.solid(
    'M18 44Q22 30 50 30Q78 30 82 44Q86 82 50 84Q14 82 18 44Z', look.tone,
    { edge: 5, inside: pen.flat('M0 60Q50 70 100 60V70Q50 80 0 70Z', look.accent, 0.85) },
  ) +
  pen.solid('M30 32Q50 22 70 32Q50 40 30 32Z', lit(look.tone, 0.2), { line: 2.4, edge: 1.8 }) +
  pen.ball(50, 24, 5, look.metal);

/**
 * The character on the label is fixed, so the sign of the look has no effect here.
 */
export const wine: Form = (pen, look) =>
  pen.solid(
    'M50 12Q66 16 62 34Q56 42 62 48Q86 56 84 74Q78 94 50 94Q22 94 16 74Q14 56 38 48Q44 42 38 34Q34 16 50 12Z',
    look.tone, { edge: 5 },
  ) +
  pen.tube('M37 42Q50 48 63 42', look.accent, 5) +
  pen.solid(box(42, 4, 16, 12, 4), WOOD, { edge: 2 }) +
  pen.solid('M50 56L66 72L50 88L34 72Z', '#f0d89a', { line: 2.2, edge: 2 }) +
  pen.words('酒', 50, 77.5, 16, { colour: '#8c2f24', line: 0 }) +
  pen.shine(28, 66, 3, 8, 20);

/** Its outer petals come first. */
export const lotus: Form = (pen, { tone: c }) => {
  // Petals turn about their foot at 50, 74, so one outline gives the whole fan.
  const petal = (turn: number, size: number, colour: string) =>
    pen.at(
      50, 74,
      pen.solid('M0 6Q-20 -22 0 -56Q20 -22 0 6Z', colour, { edge: 2.4, paint: pen.blend(90, lit(c, 0.05), lit(colour, 0.6)) }),
      turn, size,
    );
  // Petals come in mirrored pairs that share size and colour; change both or the flower leans.
  // Towards the middle they grow from 0.82 to 1.1 and lighten from the bare tone by up to 0.25.
  return pen.solid('M10 80Q50 62 90 80Q50 98 10 80Z', LEAF, { edge: 3 }) + petal(-68, 0.82, c) + petal(68, 0.82, c) + petal(-42, 0.98, c) +
    petal(42, 0.98, c) + petal(-20, 1.08, lit(c, 0.15)) + petal(20, 1.08, lit(c, 0.15)) + petal(0, 1.1, lit(c, 0.25));
};

/** A rose on its stem. */
export const rose: Form = (pen, { tone: c }) =>
  pen.tube('M50 50Q54 74 46 96', '#4f8a3c', 5) + pen.solid('M52 76Q72 62 88 72Q76 90 52 80ZM48 84Q30 70 16 80Q28 96 48 88Z', LEAF, { edge: 2.4 }) +
  pen.solid('M50 8Q84 6 84 36Q82 62 50 64Q18 62 16 36Q16 6 50 8Z', c, {
    edge: 5, inside: pen.stroke('M20 26Q34 52 66 44Q84 36 76 20M34 14Q30 38 54 36Q70 32 62 18M44 14Q42 28 54 26', dim(c, 0.5), 3.6, 0.85) +
      pen.stroke('M18 44Q40 66 82 44', lit(c, 0.5), 3, 0.7),
  });

export const flower: Form = (pen, { tone: c }) => {
  // One throw settles both the count and the outline: five broad petals or eight narrow ones.
  // Thrown apart, eight broad petals could crowd each other.
  const few = pen.dice.chance(0.5);
  const petals = few ? 5 : 8;
  const petal = few ? 'M0 0Q-22 -14 -12 -36Q0 -42 12 -36Q22 -14 0 0Z' : 'M0 0Q-12 -22 0 -40Q12 -22 0 0Z';
  // Petals meet at 50, 46, and the yellow ball painted last hides the joint. They are 72 or 45
  // degrees apart and alternate in colour; with five, the first and the last are neighbours of the
  // same light shade.
  return pen.solid('M58 60Q84 58 92 80Q68 90 54 70ZM42 62Q16 62 8 82Q32 92 46 72Z', LEAF, { edge: 2.6 }) +
    range(petals).map((i) => pen.at(50, 46, pen.solid(petal, i % 2 ? c : lit(c, 0.18), { line: 2.6, edge: 2.4 }), (i * 360) / petals)).join('') +
    pen.ball(50, 46, 10, '#ffcf52', 2.4);
};

export const herb: Form = (pen, look) => {
  // A leaf's foot is at 0, 0, so turn swings it about the point where it joins the stem.
  const leaf = (x: number, y: number, turn: number, size: number, colour: string) =>
    pen.at(
      x, y,
      pen.solid(
        'M0 0Q-16 -20 0 -44Q16 -20 0 0Z', colour,
        {
          edge: 2.4,
          inside: pen.stroke(
            'M0 0V-40M0 -12L-10 -22M0 -12L10 -22M0 -22L-7 -30M0 -22L7 -30', dim(colour, 0.4), 1.5, 0.7,
          ),
        },
      ),
      turn, size,
    );
  // Half leaf green and half tone, so that a herb of any colour still looks like a plant.
  const c = mix(LEAF, look.tone, 0.5);
  const berries = pen.dice.chance(0.6)
    ? pen.ball(40, 40, 6, look.accent) + pen.ball(58, 34, 7, look.accent) + pen.ball(52, 50, 6, look.accent)
    : '';
  // The stem is lowest, and the leaves follow from the bottom pair to the top one, getting lighter
  // by 0.1 a level, so the upper leaves stand out against those they overlap.
  return pen.tube('M50 92Q46 66 50 36', mix(LEAF, '#6a4a2a', 0.3), 5) + leaf(49, 74, -66, 0.9, c) +
    leaf(49, 70, 66, 0.9, c) + leaf(49, 56, -44, 0.95, lit(c, 0.1)) + leaf(50, 52, 46, 0.95, lit(c, 0.1)) +
    leaf(50, 44, 0, 0.95, lit(c, 0.2)) + berries;
};

/**
 * Four leaves turn about 50, 36, just inside the top of the root. They are painted after it and so
 * spring from its front, with two greens taking turns.
 */
export const root: Form = (pen, look) =>
  pen.solid(
    'M50 34Q72 34 70 56Q66 70 74 92Q60 84 56 72L52 96L44 72Q36 86 24 90Q34 70 30 56Q28 34 50 34Z',
    mix('#e8c486', look.tone, 0.2),
    { edge: 4, inside: pen.stroke('M34 50H46M54 58H66M38 64H48', '#a8763c', 2.2, 0.7) },
  ) +
  [-46, -16, 16, 46].map(
    (turn, i) =>
      pen.at(
        50, 36, pen.solid('M0 0Q-10 -16 0 -32Q10 -16 0 0Z', i % 2 ? LEAF : lit(LEAF, 0.2), { line: 2.6, edge: 2 }),
        turn,
      ),
  ).join('') +
    pen.ball(50, 12, 5, look.accent);

/**
 * The stem reaches up to 50, under the cap, which is painted later and hides its top. The spots
 * are typed as plain number arrays, so x, y and s need a fallback to count as numbers.
 */
export const mushroom: Form = (pen, look) =>
  pen.solid('M38 50H62Q60 72 68 88Q50 96 32 88Q40 72 38 50Z', '#f8e7c6', { edge: 3.6 }) +
  pen.solid(
    'M8 54Q10 14 50 12Q90 14 92 54Q50 68 8 54Z', look.tone,
    {
      edge: 5,
      inside: [[30, 34, 8], [56, 26, 9], [74, 44, 7], [48, 48, 6], [18, 50, 5]].map(
        ([x, y, s]) => pen.flat(oval(x ?? 0, y ?? 0, s ?? 0, (s ?? 0) * 0.8), '#fff6e0'),
      ).join(''),
    },
  );

/**
 * The mix keeps two thirds brown, so the tone only tints the seed. The shoot is painted after it
 * and covers the top.
 */
export const seed: Form = (pen, look) =>
  pen.solid(
    'M50 94Q18 84 22 54Q28 34 50 28Q72 34 78 54Q82 84 50 94Z', mix('#b07a42', look.tone, 0.35),
    { edge: 5, inside: pen.stroke('M50 30Q40 60 50 96', '#5c3a1c', 2.4, 0.5) },
  ) +
  pen.tube('M50 32Q50 20 50 14', LEAF, 4) + pen.solid('M50 20Q30 22 24 4Q46 0 50 20Z', LEAF, { edge: 2.2 }) +
    pen.solid('M50 20Q70 22 76 4Q54 0 50 20Z', lit(LEAF, 0.2), { edge: 2.2 });

export const wood: Form = (pen, look) => {
  const c = mix(WOOD, look.tone, 0.3);
  // One log is drawn once and laid down three times at slightly different angles. The ring on its
  // cut end needs two half arcs, because SVG leaves out an arc that ends where it starts.
  const log = pen.solid(
    box(-36, -13, 66, 26, 10), c, { edge: 3.6, inside: pen.stroke('M-30 -4H10M-20 4H20', dim(c, 0.5), 2, 0.7) },
  ) +
    pen.solid(oval(28, 0, 9, 13), '#f0d09a', { line: 2.4, edge: 1.6 }) +
    pen.stroke('M28 0m-4 0a4 6 0 1 0 8 0a4 6 0 1 0 -8 0', '#a8763c', 1.8);
  return pen.at(50, 34, log, -6) + pen.at(42, 58, log, 4) + pen.at(58, 72, log, -4);
};

/**
 * The coloured top ends in a curve at about 24 to 30, and the metal band is laid over that border.
 */
export const fang: Form = (pen, look) =>
  pen.solid(
    'M24 10Q58 4 70 30Q78 62 48 94Q50 62 36 46Q20 32 24 10Z', '#fff2d6',
    { edge: 5, inside: pen.flat('M0 0H100V24Q50 34 0 26Z', look.tone, 0.9) },
  ) +
  pen.tube('M20 26Q46 36 72 26', look.metal, 5) + pen.shine(46, 46, 3, 10, -12);

/**
 * The middle claw sits highest: the centres are 26, 50 and 74, with heights of 48, 40 and 48.
 * Turns of 12, 0 and -12 degrees spread the tips, and the paw painted last covers the roots.
 */
export const claw: Form = (pen, look) =>
  [-24, 0, 24].map(
    (x, i) =>
      pen.at(
        50 + x, 40 + Math.abs(i - 1) * 8,
        pen.solid('M-9 4Q-10 -14 0 -18Q12 -14 10 8Q6 34 -10 46Q0 22 -9 4Z', '#fff0d0', { edge: 3 }), x * -0.5,
      ),
  ).join('') +
  pen.solid('M14 38Q16 12 50 10Q84 12 86 38Q68 26 50 32Q32 26 14 38Z', look.tone, { edge: 4 });

/**
 * The stripes are a dimmed form of the untinted horn colour, so they change less with the tone
 * than the body does.
 */
export const horn: Form = (pen, look) =>
  pen.solid(
    'M10 24Q26 8 44 24Q54 52 92 62Q74 92 44 80Q14 62 10 24Z', mix('#e8cf9c', look.tone, 0.35),
    { edge: 5, inside: pen.stroke('M20 56Q34 48 48 36M36 74Q48 62 58 50', dim('#e8cf9c', 0.5), 3, 0.7) },
  ) +
  pen.solid('M8 26Q24 34 46 20L44 10Q24 4 10 14Z', look.metal, { line: 2.6, edge: 2 }) +
    pen.tube('M82 62Q84 74 76 82', look.metal, 5);

/**
 * The ribs fan out from the hinge at the bottom, and the pearl is laid over the place where they
 * crowd together.
 */
export const shell: Form = (pen, look) =>
  pen.solid(
    'M50 92L36 86Q8 62 14 36Q30 10 50 12Q70 10 86 36Q92 62 64 86Z', look.tone,
    {
      edge: 5,
      inside: pen.stroke('M50 90V14M46 88L28 20M54 88L72 20M42 86L14 42M58 86L86 42', dim(look.tone, 0.45), 3, 0.6),
    },
  ) +
    pen.ball(50, 74, 9, '#fff7ea');

export const flame: Form = (pen, look) => {
  const c = look.tone;
  // Thrown once and kept, because the three layers below must have the same outline to nest.
  const shape = pen.dice.pick(
    [
      'M50 4Q58 26 76 40Q90 60 78 78Q68 94 50 94Q32 94 22 78Q12 58 30 38Q32 50 40 50Q38 26 50 4Z',
      'M42 6Q70 20 64 42Q74 40 74 28Q92 54 80 76Q70 94 50 94Q28 94 20 74Q14 52 34 38Q46 26 42 6Z',
    ],
  );
  // The two inner flames are the same shape shrunk towards 50, 92, near the base, so the tip at y
  // 4 of the first outline drops to 33.9 and then to 60.3. The inserted translate makes that point
  // the fixed centre of the scaling. It is placed by matching the exact scale text that pen.at
  // writes; if a size or that format changes, replace finds nothing and the layer is misplaced
  // without an error.
  return pen.halo(50, 58, 48, c, 0.6) +
    pen.solid(shape, c, { edge: 3, paint: pen.blend(90, lit(c, 0.2), c, dim(c, 0.15)) }) +
    pen.at(50, 92, pen.flat(shape, lit(c, 0.45)), 0, 0.66).replace(
      'scale(0.66 0.66)', 'scale(0.66 0.66) translate(-50 -92)',
    ) +
    pen.at(50, 92, pen.flat(shape, '#fffbe6'), 0, 0.36).replace(
      'scale(0.36 0.36)', 'scale(0.36 0.36) translate(-50 -92)',
    );
};

/** The higher its rank, the more it wears: a stone, a crown, wings, a shine. */
export const soul: Form = (pen, { tone: c, rank }) => {
  // Drawn for the left side with its root at 0, 0, so the right wing is the same string mirrored
  // by a scale of -1.
  const wing = pen.solid('M0 0Q-20 -18 -42 -16Q-36 0 -20 5Q-32 8 -36 17Q-18 22 0 13Z', lit(c, 0.7), { line: 2.4, edge: 2 });
  const crown = pen.solid('M30 20L25 0L40 10L50 -6L60 10L75 0L70 20Q50 12 30 20Z', GOLD, { line: 2.6, edge: 2 });
  const body = pen.solid(
    'M50 12Q80 14 80 46Q80 64 66 72Q72 88 88 90Q60 100 44 84Q20 76 20 46Q20 14 50 12Z', lit(c, 0.3),
    { ink: dim(c, 0.65), edge: 4, paint: pen.bloom(0.42, 0.32, 0.8, '#ffffff', lit(c, 0.45), c) },
  );
  const face = pen.flat(oval(40, 44, 5, 8), dim(c, 0.75)) + pen.flat(oval(62, 44, 5, 8), dim(c, 0.75)) +
    pen.flat(oval(42, 41, 1.8, 2.6), '#ffffff') + pen.flat(oval(64, 41, 1.8, 2.6), '#ffffff') + pen.stroke('M46 58Q51 62 56 58', dim(c, 0.75), 3);
  // Wings join before the body and so sit behind it. Ranks 2 and 3 wear a gold stone on the brow
  // at 25; from rank 4 the stone is red and moves up to 10, onto the crown. Rank 5 adds the wings.
  const drawing = (rank > 4 ? pen.at(26, 56, wing) + pen.at(76, 56, wing, 0, [-1, 1]) : '') + body + face +
    (rank > 3 ? crown : '') + (rank > 1 ? pen.gem(50, rank > 3 ? 10 : 25, 7, rank > 3 ? '#e8484a' : '#ffd34a', { line: 2 }) : '');
  // The inner shift by -50, -52 makes the middle of the figure the centre of the scaling. Rank 0
  // is small at 0.76, ranks 1 to 4 keep full size, and higher ones shrink to 0.84, which brings
  // the crown's tip from -6 down to about 3.3. Rank 6 also gets the golden circle, which is not
  // scaled.
  return pen.halo(50, 50, 50, c, 0.75) + (rank > 5 ? pen.stroke(oval(50, 50, 47), GOLD, 4) : '') +
    pen.at(50, 52, pen.at(-50, -52, drawing), 0, rank ? (rank > 4 ? 0.84 : 1) : 0.76) + pen.spark(84, 24, 7) + pen.spark(14, 70, 5);
};

export const drop: Form = (pen, look) =>
  pen.solid(
    'M50 6Q82 44 80 64Q76 92 50 94Q24 92 20 64Q18 44 50 6Z', look.tone,
    { edge: 5, paint: pen.bloom(0.38, 0.4, 0.75, lit(look.tone, 0.75), look.tone, dim(look.tone, 0.4)) },
  ) +
    pen.shine(36, 56, 5, 13, 14) + pen.shine(64, 78, 7, 3, -30, 0.5);

/**
 * The look's tone makes up 35 parts in 100 of the body, so clouds stay pale whatever the tone.
 */
export const cloud: Form = (pen, look) =>
  pen.solid(
    'M22 78Q4 76 8 58Q12 46 26 48Q26 22 50 22Q70 22 74 42Q94 42 92 62Q90 78 72 78Z', mix('#eef4ff', look.tone, 0.35),
    {
      edge: 5,
      inside: pen.stroke(
        'M30 62Q34 46 48 52Q58 60 48 66M60 64Q66 52 78 58', mix('#7f93c8', look.tone, 0.4), 3.4, 0.8,
      ),
    },
  );

/**
 * The number of rays is thrown, while the disc over them keeps its size.
 */
export const sun: Form = (pen, look) =>
  pen.halo(50, 50, 50, look.tone, 0.7) +
    pen.solid(star(50, 50, 44, 0.7, pen.dice.pick([8, 10, 12])), look.metal, { edge: 3 }) +
    pen.ball(50, 50, 24, lit(look.tone, 0.1)) + pen.spark(50, 50, 14, '#fffbe6');

export const moon: Form = (pen, look) =>
  pen.halo(46, 50, 50, look.tone, 0.6) +
    pen.solid(
      'M64 8Q30 18 32 52Q36 86 74 86Q52 100 30 84Q8 66 14 40Q24 10 64 8Z', lit(look.tone, 0.35), { edge: 5 },
    ) +
    pen.solid(star(68, 42, 13, 0.5, 5), look.metal, { line: 2.4, edge: 1.4 }) + pen.spark(80, 66, 6);

export const starItem: Form = (pen, look) => {
  // The line width is divided by size because pen.at scales it again: at 0.46 it is 6.5 before and
  // 3 after, so small stars have outlines as heavy as large ones.
  const five = (x: number, y: number, size: number, turn = 0) =>
    pen.at(x, y, pen.solid('M0 -46L12 -16L44 -14L19 6L28 38L0 20L-28 38L-19 6L-44 -14L-12 -16Z', look.tone, { line: 3 / size, edge: 5 }) +
      pen.shine(-12, -12, 8, 4) + pen.solid(oval(0, 0, 8), lit(look.accent, 0.3), { line: 2, edge: 1.6 }), turn, size);
  // Functions again, so that pen draws the chosen variant alone. In the falling star the tail
  // comes before the body, which covers where they meet.
  const forms = [
    () => five(50, 52, 1),
    // One that falls.
    () => pen.solid('M44 40Q72 22 96 4Q86 34 66 62ZM30 38Q48 20 62 6Q58 26 50 44ZM62 66Q78 54 94 40Q88 58 70 74Z', lit(look.accent, 0.3), { line: 2.4, edge: 2 }) + five(38, 62, 0.78, -14),
    () => five(34, 36, 0.62, -10) + five(70, 44, 0.46, 14) + five(48, 74, 0.54, 4),
    () => pen.solid(star(50, 50, 46, 0.42, 8), look.tone, { edge: 4 }) + pen.solid(star(50, 50, 24, 0.5, 4), lit(look.accent, 0.4), { line: 2, edge: 2 }),
  ];
  return pen.halo(50, 50, 50, look.tone, 0.7) + pen.dice.pick(forms)();
};

export const heart: Form = (pen, look) =>
  pen.solid('M50 90Q4 58 10 32Q18 8 40 16Q48 20 50 28Q52 20 60 16Q82 8 90 32Q96 58 50 90Z', look.tone, { edge: 5 }) +
    pen.shine(27, 32, 9, 5);

/**
 * The heap ends at 50, where the bowl painted after it begins. The grains are spread by
 * remainders: i = 3 gives x 24 + 111 % 54 = 27 and y 36 + 21 % 14 = 43.
 */
export const dust: Form = (pen, look) =>
  pen.halo(50, 50, 48, look.tone, 0.6) +
  pen.solid(
    'M20 50Q24 34 40 40Q48 26 60 36Q78 32 82 50Z', lit(look.tone, 0.25),
    {
      edge: 4,
      inside: range(14).map(
        (i) => pen.flat(oval(24 + ((i * 37) % 54), 36 + ((i * 7) % 14), 1.4 + (i % 3) * 0.8), '#ffffff', 0.85),
      ).join(''),
    },
  ) +
  pen.solid(
    'M10 50H90Q86 78 62 84H38Q14 78 10 50Z', look.metal,
    { edge: 4.4, inside: pen.stroke('M6 62Q50 74 94 62', look.accent, 4) },
  ) +
  pen.solid(box(34, 82, 32, 8, 3), look.metal, { edge: 2 }) +
  pen.spark(50, 18, 11) + pen.spark(28, 26, 6) + pen.spark(74, 22, 7, lit(look.tone, 0.6));

/**
 * Bone, band and gem are turned by 40 degrees as one. The halo comes last here and so lies over
 * them as a faint tint, unlike in the glowing forms, where it is the background.
 */
export const bone: Form = (pen, look) =>
  pen.at(
    50, 50,
    pen.solid(
      'M-9 -26Q-22 -28 -20 -40Q-10 -48 0 -38Q10 -48 20 -40Q22 -28 9 -26L9 26Q22 28 20 40Q10 48 0 38Q-10 48 -20 40Q-22 28 -9 26Z',
      mix('#fff0d2', look.tone, 0.18), { edge: 4 },
    ) +
      pen.solid(box(-13, -9, 26, 18, 4), look.metal, { edge: 2 }) +
      pen.gem(0, 0, 6, look.tone, { sides: 6, line: 1.4 }),
    40,
  ) +
    pen.halo(50, 50, 30, look.tone, 0.25);

/**
 * The jaw starts at 66, and the head painted over it reaches down to 74, which hides the joint.
 * The glowing pupils sit one unit right of and below the centres of their sockets, so the skull
 * seems to look aside.
 */
export const skull: Form = (pen, look) => {
  const c = mix('#fff0d2', look.tone, 0.15);
  return (
    pen.solid(
      'M30 66H70L66 92Q50 98 34 92Z', c,
      { edge: 3, inside: pen.stroke('M42 74V96M50 74V98M58 74V96', dim(c, 0.6), 2.2) },
    ) +
    pen.solid('M50 8Q88 10 88 44Q88 60 76 68L66 74H34L24 68Q12 60 12 44Q12 10 50 8Z', c, { edge: 5 }) +
    pen.flat(oval(34, 48, 11, 12), '#2e1a30') + pen.flat(oval(66, 48, 11, 12), '#2e1a30') +
      pen.ball(35, 49, 4.5, look.tone, 0) + pen.ball(67, 49, 4.5, look.tone, 0) +
    pen.flat('M50 58L56 68H44Z', '#2e1a30') +
      pen.solid('M36 14L50 4L64 14L50 28Z', look.metal, { line: 2.4, edge: 1.8 })
  );
};

/**
 * The halo has to come first, or its glow would cover the bolt.
 */
export const bolt: Form = (pen, look) =>
  pen.halo(50, 50, 50, look.tone, 0.65) + pen.solid('M58 4L18 56H44L36 96L82 38H54Z', look.tone, { edge: 5 }) +
    pen.shine(42, 34, 2.6, 9, 38);

/**
 * The dark mouth is painted over the lower whorl, and the metal tip goes on last at the narrow
 * end.
 */
export const conch: Form = (pen, look) =>
  pen.solid(
    'M14 22Q8 8 24 10Q60 12 84 40Q98 66 74 86Q56 94 44 80Q40 66 28 54Q14 40 14 22Z', mix('#ffdcb8', look.tone, 0.45),
    {
      edge: 5,
      inside: pen.stroke('M22 38Q38 34 42 14M30 54Q54 46 62 22M40 68Q72 58 82 38', dim(look.tone, 0.35), 3.4, 0.7),
    },
  ) +
  pen.solid('M50 74Q66 56 86 58Q90 78 70 84Q56 88 50 74Z', '#a24a4e', { line: 2.4, edge: 0 }) +
    pen.tube('M14 16L24 26', look.metal, 6);

/**
 * The rolls are stacked from the bottom up, 18 apart and 22 high, so an upper one covers 4 of the
 * one beneath. Each is 2 wider than the last and starts 1 further left, which keeps them centred
 * on 50, where the ribbon crosses them. The fallback colour is there for the index type, as i
 * stays within the three colours.
 */
export const cloth: Form = (pen, look) =>
  [66, 48, 30].map(
    (y, i) =>
      pen.solid(
        box(16 - i, y, 68 + i * 2, 22, 9), [look.accent, look.tone, lit(look.tone, 0.3)][i] ?? look.tone,
        { edge: 3.6, inside: pen.stroke(`M10 ${y + 14}H90`, dim(look.tone, 0.4), 1.8, 0.5) },
      ),
  ).join('') +
    pen.tube('M50 28V90', look.metal, 5);
