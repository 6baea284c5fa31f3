/*
 * Builds pictures of weapons and two instruments as SVG markup. Each is drawn straight around its
 * own origin, mostly with its point upwards, and then moved and tilted by pen.at, so coordinates
 * inside are relative to the weapon. Sword, sabre and dagger share the helpers grip and guard,
 * which meet at that origin and must be joined after the blade. pen.dice varies the shapes of many
 * forms, while look.rank adds richer details by thresholds. Pieces are stacked in the order they
 * are joined.
 */
import { dim, GOLD, INK, lit, mix, STEEL, WOOD } from '../colours';
import { box, oval, range, star } from '../Pen';
import type { Form } from './Look';

/** The guard of a blade: what lies between steel and hand. */
const guard: Form = (pen, { metal, accent, rank }) => {
  // All five outlines lie around (0, 0), where the stone is set. A new one has to cover that point
  // and stay wider than the handle, which is 8 across.
  const shapes = [
    'M-17 -3Q-19 -8 -13 -7Q0 -3 13 -7Q19 -8 17 -3Q15 4 0 5Q-15 4 -17 -3Z',
    'M-14 -4L14 -4L18 -10L19 1Q10 6 0 5Q-10 6 -19 1L-18 -10Z',
    'M-20 2Q-16 -8 -7 -5L0 -9L7 -5Q16 -8 20 2Q12 0 7 4L0 7L-7 4Q-12 0 -20 2Z',
    box(-13, -4, 26, 8, 4),
    'M-18 -9Q-8 -9 0 -3Q8 -9 18 -9Q17 3 0 6Q-17 3 -18 -9Z',
  ];
  const shape = pen.dice.pick(shapes);
  // Rank 0 gets a plain metal ball, any higher rank a larger gem in the accent colour.
  const stone = rank > 0 ? pen.gem(0, 0, 4.6, accent, { sides: 6, line: 1.5 }) : pen.ball(0, 0, 2.5, lit(metal), 1);
  return pen.solid(shape, metal, { edge: 2 }) + stone;
};

/**
 * Draws the handle downwards from y 2, with wrapping, an end piece and sometimes a tassel. It
 * makes two dice calls, end piece first, and every blade that uses it inherits both.
 */
const grip: Form = (pen, { tone, metal, accent }) => {
  // Four slanted strokes, each 4.4 below the last: the first starts at y 7, the fourth at 20.2.
  // All stay on the handle, which ends at 26.
  const wraps = range(4).map((i) => pen.stroke(`M-4 ${7 + i * 4.4}L4 ${4.5 + i * 4.4}`, lit(tone, 0.35), 1.3, 0.8));
  const end = pen.dice.chance(0.5)
    ? pen.ball(0, 26, 4.6, metal)
    : pen.solid(star(0, 26, 6.5, 0.7, 4), metal, { edge: 1.5 });
  // The cord is stroked in ink 4 wide and then in accent 2 wide, which leaves a dark edge of 1 on
  // each side.
  const tassel = pen.dice.chance(0.45)
    ? pen.stroke('M0 30Q8 32 7 38', INK, 4) + pen.stroke('M0 30Q8 32 7 38', accent, 2) +
      pen.solid('M4 37L10 37L13 48Q7 45 2 48Z', accent, { line: 2, edge: 1 })
    : '';
  // The tassel goes first so that the end piece covers the start of its cord at y 30.
  return tassel + pen.solid(box(-4, 2, 8, 24, 2), dim(tone, 0.35), { edge: 1.5, inside: wraps.join('') }) + end;
};

/**
 * Combines chance and rank: the dice settle width and outline, while rank adds tinted steel above
 * 1, sparks above 2 and a halo above 3. Each step keeps the ones before it.
 */
export const sword: Form = (pen, look) => {
  const steel = look.rank > 1 ? mix(STEEL, look.tone, 0.45) : STEEL;
  // Half the width of the blade. All outlines are multiples of it, so one draw makes the whole
  // blade slim or broad.
  const w = pen.dice.between(5.5, 9.5);
  const kind = pen.dice.upTo(5);
  // Each outline starts and ends at y -3, under the guard, and has its tip at -62 or -63. With w 8
  // the first is 16 wide, while the barbs of the fourth reach 13.6 to either side.
  const blades = [
    `M${-w} -3L${-w} -48L0 -62L${w} -48L${w} -3Z`,
    `M${-w * 0.8} -3Q${-w * 1.5} -30 ${-w} -46L0 -62L${w} -46Q${w * 1.5} -30 ${w * 0.8} -3Z`,
    `M${-w} -3L${-w * 0.7} -28L${-w * 1.15} -44L0 -63L${w * 1.15} -44L${w * 0.7} -28L${w} -3Z`,
    `M${-w} -3L${-w} -14L${-w * 1.7} -18L${-w} -24L${-w} -46L0 -62L${w} -46L${w} -24L${w * 1.7} -18L${w} -14L${w} -3Z`,
    `M${-w} -3Q${-w * 0.4} -12 ${-w} -20Q${-w * 1.5} -28 ${-w * 0.8} -36Q${-w * 0.4} -48 0 -63Q${w * 0.6} -48 ${w} -36Q${w * 1.4} -28 ${w} -20Q${w * 0.5} -12 ${w} -3Z`,
  ];
  // The fallback satisfies the type checker for an index outside the list; it would give a sword
  // without a blade outline.
  const blade = blades[kind] ?? '';
  // Darkens the right half to suggest a ridge. The shape is larger than any blade and depends on
  // being cut to the outline.
  const half = pen.flat('M0 -70L30 -70L30 0L0 0Z', dim(steel, 0.35), 0.75);
  // Three sparks at y -18, -28 and -38 take the place of the central groove, so the two are never
  // drawn together.
  const runes = look.rank > 2
    ? range(3).map((i) => pen.spark(0, -18 - i * 10, 3.4, lit(look.tone, 0.7))).join('')
    : pen.stroke('M0 -8L0 -46', dim(steel, 0.45), 1.6, 0.7);
  const glow = look.rank > 3 ? pen.halo(0, -32, 34, look.tone, 0.55) : '';
  // The halo must come first to stay behind the steel. The guard follows the grip because it hides
  // the joint between handle and blade.
  return pen.at(
    37,
    63,
    glow +
      pen.solid(
        blade, steel, { paint: pen.blend(0, lit(steel, 0.75), steel), inside: half + runes, edge: 2, relief: 0.8 },
      ) +
      grip(pen, look) +
      guard(pen, look) +
      pen.shine(-w * 0.45, -40, 1.3, 8, 0),
    43,
    0.98,
  );
};

export const sabre: Form = (pen, look) => {
  const steel = look.rank > 1 ? mix(STEEL, look.tone, 0.35) : STEEL;
  // The outlines bend to one side, but all have their feet near x -6 and 6 at y -3, so the shared
  // guard fits over each.
  const blade = pen.dice.pick([
    'M-6 -3Q-6 -30 -13 -50Q2 -60 15 -58Q12 -30 6 -3Z',
    'M-5 -3Q-2 -30 -12 -60Q14 -46 10 -22Q9 -12 6 -3Z',
    'M-5 -3L-8 -40L-14 -48L-2 -60Q17 -52 14 -34Q12 -14 6 -3Z',
  ]);
  // The rings step down the back of the blade and outwards with it: (-7.5, -18), (-8.5, -29),
  // (-9.5, -40). The same places serve all three outlines.
  const rings = pen.dice.chance(0.5)
    ? range(3).map((i) => pen.solid(oval(-7.5 - i, -18 - i * 11, 3.2), GOLD, { line: 1.8, edge: 1 })).join('')
    : '';
  // The strip along the back takes the tone at every rank, whereas the steel itself is tinted only
  // above rank 1.
  return pen.at(
    38,
    64,
    pen.solid(blade, steel, {
      paint: pen.blend(10, lit(steel, 0.3), lit(steel, 0.6), dim(steel, 0.15)),
      inside: pen.stroke('M-1 -3Q0 -30 -4 -56', dim(steel, 0.5), 2, 0.6) +
        pen.flat('M-30 -70L-3 -70Q2 -30 -1 0L-30 0Z', dim(look.tone, 0.2), 0.5),
      edge: 2.4,
    }) + rings + grip(pen, look) + guard(pen, look),
    40,
  );
};

/**
 * Places the shaft first, then tuft, head and collar, so that each covers the end of the one
 * before.
 */
export const spear: Form = (pen, look) => {
  const steel = look.rank > 1 ? mix(STEEL, look.tone, 0.4) : STEEL;
  // Every head closes with a foot from x -4 to 4 at y -8. The collar, 11 wide and starting at -9,
  // is cut for that foot, so a new head should keep it.
  const head = pen.dice.pick([
    'M0 -40L8 -22L4 -8L-4 -8L-8 -22Z',
    'M0 -42L6 -26L16 -30L9 -14L4 -8L-4 -8L-9 -14L-16 -30L-6 -26Z',
    'M0 -42Q14 -26 4 -8L-4 -8Q-14 -26 0 -42Z',
    'M0 -42L7 -24Q20 -26 17 -10Q10 -16 4 -8L-4 -8L-7 -24Z',
  ]);
  return pen.at(
    56,
    44,
    pen.tube('M0 -6L0 50', WOOD, 5.5) +
      pen.solid('M-5 -8Q-13 2 -8 10Q-4 5 0 12Q4 5 8 10Q13 2 5 -8Z', look.accent, { edge: 2 }) +
      pen.solid(head, steel, { inside: pen.flat('M0 -50H30V0H0Z', dim(steel, 0.35), 0.7), edge: 2, relief: 0.8 }) +
      pen.solid(box(-5.5, -9, 11, 5, 2), look.metal, { edge: 1.2 }) +
      pen.solid(box(-4.5, 24, 9, 4, 2), look.metal, { line: 2, edge: 1 }) +
      pen.ball(0, 50, 3.5, look.metal),
    42,
    0.98,
  );
};

/**
 * Draws the bow upright with its arrow lying along the x axis to the right; the final turn of -42
 * degrees makes the arrow point up and to the right.
 */
export const bow: Form = (pen, look) => {
  // All three arcs end near x -6 and y 41 above and below, where the metal tips are set. They
  // differ mainly in how far they swing out.
  const arc = pen.dice.pick([
    'M-6 -42Q34 -24 20 0Q34 24 -6 42',
    'M-10 -40Q8 -44 16 -24Q22 -8 14 0Q22 8 16 24Q8 44 -10 40',
    'M-4 -44Q30 -34 26 0Q30 34 -4 44',
  ]);
  const tip = (y: number) => pen.ball(-6, y, 3.8, look.metal, 2.5);
  // The string is doubled, dark below and light above, and comes before the arc and the tips that
  // hide its ends. Rank above 1 sets a gem on the handgrip, and above 2 the arrowhead takes the
  // accent colour.
  return pen.at(
    44,
    54,
    pen.stroke('M-7 -40L-7 40', INK, 3.4) +
      pen.stroke('M-7 -40L-7 40', '#fff3d2', 1.5) +
      pen.tube(arc, look.tone, 7) +
      pen.tube('M-28 0L30 0', WOOD, 3, 2.4) +
      pen.solid('M38 0L26 -7L29 0L26 7Z', look.rank > 2 ? lit(look.accent) : STEEL, { line: 2.5, edge: 1.2 }) +
      pen.solid('M-30 0L-36 -7L-26 -6L-22 0L-26 6L-36 7Z', look.accent, { line: 2.5, edge: 1.2 }) +
      tip(-41) +
      tip(41) +
      pen.solid(box(14, -7, 11, 14, 3), look.metal, { edge: 1.8 }) +
      (look.rank > 1 ? pen.gem(19.5, 0, 4, look.accent, { sides: 6, line: 1 }) : ''),
    -42,
    0.95,
  );
};

/**
 * Rolls a number for the crown and calls the matching function at the very end, so the crown lies
 * over the top of the shaft.
 */
export const staff: Form = (pen, look) => {
  const crown = pen.dice.upTo(4);
  // Functions keep the unchosen crowns from being built. Each sits above y -16, close to the
  // collar, and around the halo's centre at -33. The number given to upTo must follow the length
  // of this list.
  const tops = [
    () =>
      pen.stroke('M-12 -38A14 14 0 1 0 12 -38', INK, 10) +
        pen.stroke('M-12 -38A14 14 0 1 0 12 -38', look.metal, 4.5) + pen.ball(0, -32, 8, look.tone),
    () =>
      pen.solid('M-5 -18Q-24 -28 -14 -46Q-12 -32 0 -28Q12 -32 14 -46Q24 -28 5 -18Z', look.metal, { edge: 2 }) +
        pen.gem(0, -39, 9, look.tone, { sides: 6, tall: 1.35 }),
    () => pen.solid(star(0, -32, 16, 0.55, 8), look.metal, { edge: 2 }) + pen.ball(0, -32, 7, look.tone, 2),
    () =>
      pen.solid('M0 -50Q20 -42 12 -24Q6 -16 0 -18Q-6 -16 -12 -24Q-20 -42 0 -50Z', look.tone, { edge: 3 }) +
        pen.spark(0, -34, 8, lit(look.tone, 0.8)),
  ];
  return pen.at(
    52,
    50,
    pen.halo(0, -33, 26, look.tone, 0.65) +
      pen.tube('M0 -18L0 48', look.rank > 2 ? mix(WOOD, look.tone, 0.4) : WOOD, 6) +
      pen.solid(box(-6, -20, 12, 6, 3), look.metal, { edge: 1.5 }) +
      pen.solid(box(-5, 14, 10, 5, 2), look.metal, { line: 2, edge: 1.2 }) +
      (tops[crown]?.() ?? ''),
    38,
    0.98,
  );
};

/**
 * Lays seven leaves around one pivot, placed at (50, 80) so that they can spread upwards.
 */
export const fan: Form = (pen, look) => {
  const ribs = range(7);
  // Runs from -66 to 66 degrees with the fourth leaf upright at 0. The leaves multiply it by 0.9,
  // so the real spread is 59.4 to each side, 19.8 apart.
  const angle = (i: number) => -66 + i * 22;
  const feathered = pen.dice.chance(0.5);
  // One throw decides for the whole fan, so feathers and paper never mix. Both variants start at
  // the pivot and alternate light and full tone, which keeps overlapping neighbours apart.
  const leaf = feathered
    ? (i: number) =>
      pen.at(
        0, 0,
        pen.solid(
          'M0 4Q-15 -30 0 -62Q15 -30 0 4Z', i % 2 ? look.tone : lit(look.tone, 0.3),
          { edge: 2, inside: pen.flat('M-10 -50Q0 -70 10 -50L0 -40Z', look.accent, 0.9) },
        ) +
          pen.stroke('M0 0L0 -54', dim(look.tone, 0.5), 1.2, 0.6),
        angle(i) * 0.9,
      )
    : (i: number) =>
      pen.at(
        0, 0,
        pen.solid(
          'M0 4L-12 -58Q0 -64 12 -58Z', i % 2 ? look.tone : lit(look.tone, 0.35),
          { edge: 1.5, inside: pen.flat(box(-20, -54, 40, 7), look.accent, 0.8) },
        ),
        angle(i) * 0.9,
      );
  // Each leaf overlaps the one to its left. The metal ball follows them all, covering the pivot
  // where they crowd together.
  return pen.at(
    50, 80, ribs.map(leaf).join('') + pen.ball(0, 0, 8, look.metal) + pen.stroke('M0 8Q-3 14 3 17', look.accent, 3),
    0, 0.98,
  );
};

export const axe: Form = (pen, look) => {
  const steel = look.rank > 1 ? mix(STEEL, look.tone, 0.4) : STEEL;
  const double = pen.dice.chance(0.4);
  const head = 'M3 -38Q18 -34 26 -44Q36 -26 26 -4Q16 -16 3 -12Z';
  // The right-hand head, kept as a string because a double axe uses it twice.
  const side = pen.solid(
    head, steel, { edge: 2.4, relief: 0.8, inside: pen.stroke('M24 -40Q33 -26 24 -8', lit(steel, 0.9), 5) },
  );
  // A scale of -1 in x mirrors the finished head, so both edges match exactly. A single axe gets a
  // short spike there instead.
  const back = double ? pen.at(0, 0, side, 0, [-1, 1]) : pen.solid('M-3 -32L-16 -25L-3 -18Z', steel, { edge: 2 });
  // The metal band comes after both heads and hides where they join the haft; the gem at y -25 is
  // its middle.
  return pen.at(
    46,
    54,
    pen.tube('M0 -44L0 44', WOOD, 6.5) + back + side + pen.solid(box(-6, -36, 12, 22, 3), look.metal, { edge: 2 }) +
      pen.gem(0, -25, 5, look.accent, { sides: 6, line: 1.2 }) +
        pen.solid(box(-5, 24, 10, 14, 3), look.tone, { edge: 1.5 }),
    36,
    0.98,
  );
};

/**
 * The two metal bands run from y -50 to 0 and rely on being cut to the head, which spans -42 to
 * -16. The gem sits at its middle, -29.
 */
export const hammer: Form = (pen, look) =>
  pen.at(
    46,
    56,
    pen.tube('M0 -20L0 40', WOOD, 7) +
      pen.solid(
        box(-26, -42, 52, 26, 5), mix(STEEL, look.tone, 0.3),
        { edge: 3.4, inside: pen.flat(box(-17, -50, 6, 50), look.metal) + pen.flat(box(11, -50, 6, 50), look.metal) },
      ) +
      pen.gem(0, -29, 8, look.accent, { sides: 8, line: 1.6 }) +
      pen.ball(0, 42, 4, look.metal),
    34,
  );

/**
 * Uses the sword's grip enlarged by a tenth, with the guard at normal size painted over it. The
 * steel takes a little tone even at low rank: 0.1, then 0.45 above rank 1.
 */
export const dagger: Form = (pen, look) =>
  pen.at(
    42,
    58,
    pen.solid(
      'M-7 -3L-9 -22Q-4 -42 2 -50Q10 -34 9 -18L7 -3Z', mix(STEEL, look.tone, look.rank > 1 ? 0.45 : 0.1),
      { edge: 2.4, inside: pen.flat('M1 -60H30V0H1Z', '#3a3560', 0.35) },
    ) +
      pen.at(0, 0, grip(pen, look), 0, 1.1) + guard(pen, look),
    42,
    1.12,
  );

/**
 * Drawn lying flat and then turned. The six holes run from x -14 to 26 in steps of 8, between the
 * metal rings that begin at -24 and 36.
 */
export const flute: Form = (pen, look) =>
  pen.at(
    50,
    50,
    pen.tube('M-44 0L44 0', look.tone, 11) +
      range(6).map((i) => pen.flat(oval(-14 + i * 8, -0.5, 2.2, 2.8), INK)).join('') +
      [-40, -24, 36].map((x) => pen.solid(box(x, -7.5, 6, 15, 2), look.metal, { line: 2, edge: 1.2 })).join('') +
      pen.stroke('M40 6Q46 18 36 22', look.accent, 3) +
        pen.solid('M32 21L40 22L39 36Q34 32 28 34Z', look.accent, { line: 2, edge: 1 }),
    -38,
  );

/**
 * The four strings spread from 2 units apart at the neck to 3 at the bridge near y 21. They must
 * follow the body to cross its sound hole, and precede the metal head, which covers their upper
 * ends at -46.
 */
export const lute: Form = (pen, look) =>
  pen.at(
    44,
    60,
    pen.tube('M0 -10L0 -46', WOOD, 8) +
      pen.solid(
        'M0 -18Q12 -16 18 0Q28 30 0 32Q-28 30 -18 0Q-12 -16 0 -18Z', look.tone,
        {
          edge: 4,
          inside: pen.flat(oval(0, 8, 8), dim(look.tone, 0.7)) + pen.stroke('M-13 22L13 22', dim(look.tone, 0.7), 4),
        },
      ) +
      range(4).map((i) => pen.stroke(`M${-3 + i * 2} -46L${-4.5 + i * 3} 21`, '#fff6dc', 0.9)).join('') +
      pen.solid('M-6 -44L6 -44L8 -56L-4 -58Z', look.metal, { edge: 1.5 }) +
      [-50, -45].map((y) => pen.ball(-10, y, 2.4, look.accent, 1.6) + pen.ball(11, y, 2.4, look.accent, 1.6)).join(''),
    34,
  );
