/*
 * Draws worn things, from armour to a saddle, as strings of shapes. Each form takes a pen and a
 * look and joins what the pen returns into one string; what is joined later lies over what came
 * before, so the order of the terms is the order of the layers. Shapes are mostly written around
 * 0,0 and then moved by `pen.at`, whose last two values turn and scale them. `pen.dice` picks the
 * variants, while the colours come from the look's tone, accent and metal and from a few fixed
 * ones.
 */
import { BRASS, dim, GOLD, INK, lit, mix, STEEL } from '../colours';
import { carved } from '../letters';
import { box, oval, polygon, range, star } from '../Pen';
import type { Form } from './Look';

export const armour: Form = (pen, look) => {
  // Rank 0 swaps the two colours and blends at another weight, so plain armour differs in its
  // plate even with the same tone.
  const plate = look.rank > 0 ? mix(STEEL, look.tone, 0.62) : mix(look.tone, STEEL, 0.25);
  // One throw settles two things that have to agree: heavy armour gets muscles on the chest and
  // three shoulder plates, light armour gets scales and a pad under one plate.
  const heavy = pen.dice.chance(0.65);
  // Six rows of eight arcs, each 8 wide and sagging downwards. Odd rows move by 4, half an arc, so
  // they fall between their neighbours: row 1 begins at -28,-15. The rows run from -32 to 36, past
  // the chest's 25 to either side, so they count on `inside` to keep them within the outline.
  const scales = range(6)
    .flatMap(
      (row) =>
        range(8).map(
          (i) =>
            pen.stroke(`M${-32 + i * 8 + (row % 2) * 4} ${-22 + row * 7}a4 5 0 0 0 8 0`, dim(plate, 0.5), 1.5, 0.7),
        ),
    )
    .join('');
  const muscles = pen.stroke('M0 -20V14M-20 -8Q-10 2 0 -6Q10 2 20 -8M-14 6H14', dim(plate, 0.5), 2.2, 0.75);
  // One plate of the left shoulder; a higher `i` lies further down.
  const lame = (i: number) => {
    // The inner end drops 7 for each step and the outer corner 9, so the plates fan out: the
    // corner is at -45,-14 for 0 and at -43,4 for 2.
    const shape = `M-17 ${-33 + i * 7}Q${-38 - i} ${-38 + i * 8} ${-45 + i} ${-14 + i * 9}Q-33 ${-6 + i * 8} -21 ${-13 + i * 7}Z`;
    return pen.solid(shape, i % 2 ? plate : look.metal, { line: 2.6, edge: 2.2 });
  };
  // Plates are joined from the lowest up, so each one overlaps the plate below it. Only the left
  // side is built here; the right one is its mirror image.
  const shoulder = heavy
    ? lame(2) + lame(1) + lame(0)
    : pen.solid('M-18 -34Q-34 -32 -40 -2Q-32 4 -25 0Q-24 -20 -18 -34Z', look.accent, { edge: 2.4 }) + lame(0);
  // The outer leaves come first and the middle one last, so that it lies on top of its neighbours.
  const skirt = [-2, 2, -1, 1, 0].map((i) => {
    // Leaves are 14 wide at the top but only 10 apart, so they overlap by 4. Below they stand 12.5
    // apart and lose 3 in length per step: leaf 2 runs from 13..27 at the waist to 18..32 at 34,
    // leaf 0 ends at 40.
    const leaf = `M${i * 10 - 7} 14H${i * 10 + 7}L${i * 12.5 + 7} ${40 - Math.abs(i) * 3}Q${i * 12.5} ${45 - Math.abs(i) * 3} ${i * 12.5 - 7} ${40 - Math.abs(i) * 3}Z`;
    // `-1 % 2` is -1, which counts as true, so both leaves next to the middle get the accent.
    return pen.solid(leaf, i % 2 ? look.accent : plate, { line: 2.4, edge: 2 });
  });
  // The number of points is thrown only above rank 1, so lower ranks take one throw less from the
  // dice.
  const sign = look.rank > 1
    ? pen.solid(star(0, -7, 12, 0.6, pen.dice.pick([6, 8])), look.metal, { line: 2, edge: 1.4 }) +
      pen.gem(0, -7, 6, look.accent, { line: 1.2 })
    : pen.solid(oval(0, -8, 6.5), look.metal, { line: 2, edge: 1.6 });
  const chest = 'M-21 -33Q-10 -24 0 -24Q10 -24 21 -33Q29 -8 21 16Q0 24 -21 16Q-29 -8 -21 -33Z';
  // The chest hides the upper edge of the skirt, and the belt covers the seam between them. The
  // shoulders come last, over collar and chest; a scale of -1 across turns the same string into
  // the right side.
  return pen.at(
    50,
    50,
    skirt.join('') +
      pen.solid(chest, plate, { edge: 3.4, inside: heavy ? muscles : scales }) +
      pen.solid(
        'M-22 -36Q-10 -22 0 -20Q10 -22 22 -36L15 -40Q8 -30 0 -30Q-8 -30 -15 -40Z', look.metal,
        { line: 2.5, edge: 1.6 },
      ) +
      sign +
      pen.solid(box(-24, 11, 48, 8, 3), look.tone, { line: 2.5, edge: 1.6 }) +
      pen.solid(oval(0, 15, 6), look.metal, { line: 2, edge: 1.4 }) +
      shoulder +
      pen.at(0, 0, shoulder, 0, [-1, 1]),
  );
};

/**
 * Sleeves go first so that the body covers their inner ends; the right lapel crosses over the
 * left, and the sash hides where both end. The form makes no throw of its own and ignores the
 * rank.
 */
export const robe: Form = (pen, look) =>
  pen.at(
    50,
    50,
    pen.solid(
      'M-14 -36Q-34 -30 -44 6L-28 14L-20 -6Z', look.tone,
      { inside: pen.flat('M-50 -4L-20 10L-28 20L-54 10Z', look.accent) },
    ) +
      pen.solid(
        'M14 -36Q34 -30 44 6L28 14L20 -6Z', look.tone, { inside: pen.flat('M50 -4L20 10L28 20L54 10Z', look.accent) },
      ) +
      pen.solid('M-16 -38L16 -38Q24 -14 20 4L30 42Q0 48 -30 42L-20 4Q-24 -14 -16 -38Z', look.tone, {
        edge: 3.2,
        inside:
          pen.flat('M-40 34Q0 42 40 34V60H-40Z', look.accent) +
          pen.stroke('M-10 12Q-14 26 -18 44M0 12V44M10 12Q14 26 18 44', dim(look.tone, 0.5), 1.8, 0.6) +
          range(3).map((i) => pen.spark(-14 + i * 14, 27 - (i % 2) * 6, 4, lit(look.accent, 0.5))).join(''),
      }) +
      pen.solid('M-16 -39L-8 -40L2 0L-6 4Z', look.accent, { line: 2, edge: 1.4 }) +
      pen.solid('M16 -39L8 -40L-8 4L0 6Z', lit(look.accent, 0.2), { line: 2, edge: 1.4 }) +
      pen.solid(box(-22, 0, 44, 11, 3), look.metal, { line: 2.5, edge: 1.8 }) +
      pen.gem(0, 5.5, 6, look.accent, { sides: 6, line: 1.4 }),
  );

export const helmet: Form = (pen, look) => {
  const plate = mix(STEEL, look.tone, 0.55);
  // The dice pick a function, and the call at the end of the list runs it, so only the chosen
  // crest uses the pen.
  const crest = pen.dice.pick([
    () =>
      pen.solid(
        'M-4 -30Q-10 -52 16 -50Q34 -46 38 -20Q26 -34 6 -28Z', look.accent,
        { edge: 3, inside: pen.stroke('M4 -32Q14 -42 30 -34M0 -36Q10 -48 26 -42', dim(look.accent, 0.5), 1.6, 0.7) },
      ),
    () =>
      pen.solid('M-26 -22Q-46 -34 -40 -54Q-30 -36 -16 -32Z', look.metal) +
        pen.solid('M26 -22Q46 -34 40 -54Q30 -36 16 -32Z', look.metal),
    () =>
      pen.solid('M-5 -30L-2 -54L2 -54L5 -30Z', look.metal) +
        pen.solid('M0 -62Q10 -54 5 -46Q0 -42 -5 -46Q-10 -54 0 -62Z', look.accent, { edge: 2 }),
    () => pen.solid('M-24 -26L-30 -50L-12 -38L0 -56L12 -38L30 -50L24 -26Z', look.metal, { edge: 2.4 }),
  ])();
  // The crest is joined before the bowl, which hides its foot. Crests rise well above the bowl's
  // top at -36, and the origin at 58 instead of 50 leaves them room.
  return pen.at(
    50,
    58,
    pen.solid('M-22 12Q-36 20 -32 38Q-20 36 -12 28Z', dim(look.tone, 0.15)) +
      pen.solid('M22 12Q36 20 32 38Q20 36 12 28Z', dim(look.tone, 0.15)) +
      crest +
      pen.solid('M-32 10Q-36 -34 0 -36Q36 -34 32 10Q24 30 14 34L12 10Q0 4 -12 10L-14 34Q-24 30 -32 10Z', plate, {
        edge: 4,
        inside: pen.flat(box(-4, -50, 8, 60), look.metal, 0.95),
      }) +
      pen.solid('M-35 2Q0 -12 35 2L33 12Q0 -2 -33 12Z', look.metal, { line: 2.5, edge: 1.8 }) +
      pen.gem(0, -4, 7, look.accent, { sides: 6, tall: 1.2, line: 1.8 }),
  );
};

export const crown: Form = (pen, look) => {
  // The count has to be odd, or no index equals `(points - 1) / 2` and no point stands higher; it
  // also has to be above 1, since the spacing divides by `points - 1`.
  const points = pen.dice.pick([3, 5]);
  // Evenly spread from -30 to 30: three points give -30, 0 and 30.
  const tops = range(points).map((i) => -30 + (60 / (points - 1)) * i);
  // Before each point but the first, the line dips to 2, halfway from the one before. Tips lean
  // outwards by 1.15 and the middle one is 12 higher: with three points, the second adds a dip at
  // -15,2 and a tip at 0,-36.
  const line = tops.map(
    (x, i) => `${i ? `L${x - 30 / (points - 1)} 2` : ''}L${x * 1.15} ${-24 - (i === (points - 1) / 2 ? 12 : 0)}`,
  ).join('');
  // The cloth cap appears from rank 2 on and lies behind the metal. The balls repeat the 1.15 and
  // the 12 of the outline, 1 above each tip; change both places together, or the balls leave their
  // points.
  return pen.at(
    50,
    54,
    (look.rank < 2 ? '' : pen.solid('M-27 22Q-30 -20 0 -24Q30 -20 27 22Z', look.accent, { line: 2.4, edge: 2.4 })) + pen.solid(
      `M-30 26${line}L30 26Q0 36 -30 26Z`, look.metal, { edge: 3, inside: pen.flat(oval(0, 34, 34, 12), look.tone) },
    ) +
      pen.solid('M-32 18Q0 30 32 18L31 29Q0 41 -31 29Z', lit(look.metal, 0.15), { line: 2.5, edge: 1.8 }) +
      tops.map((x, i) => pen.ball(x * 1.15, -25 - (i === (points - 1) / 2 ? 12 : 0), 4.6, look.accent, 2.4)).join('') +
      pen.gem(0, 8, 8, look.tone, { sides: 6, tall: 1.3, line: 2 }) +
      pen.gem(0, 29, 4, look.accent, { sides: 6, line: 1.2 }) +
      pen.gem(-18, 26, 3.4, look.tone, { sides: 6, line: 1.2 }) +
      pen.gem(18, 26, 3.4, look.tone, { sides: 6, line: 1.2 }),
  );
};

export const boots: Form = (pen, look) => {
  const leather = look.tone;
  const shaft = pen.dice.pick([
    'M-14 -36L12 -38Q10 -14 12 2Q30 6 34 22L-12 24Q-18 6 -14 -36Z',
    'M-15 -34L13 -36Q8 -14 12 0Q28 0 36 10Q40 18 34 22L-12 24Q-18 6 -15 -34Z',
  ]);
  const cuff = pen.dice.chance(0.5)
    ? pen.solid('M-18 -42Q-2 -36 16 -44L15 -28Q-2 -22 -17 -27Z', look.accent, { edge: 2 })
    : pen.solid('M-19 -40Q-2 -48 17 -42L20 -30Q-2 -20 -21 -28Z', look.metal, { edge: 2 });
  // Draws one boot in the given colour. Shaft and cuff are chosen before, outside this function,
  // so both boots of a pair have the same cut.
  const one = (colour: string) =>
    pen.solid(shaft, colour, { edge: 3.4, inside: pen.stroke('M-18 -4Q-2 2 14 -4', dim(colour, 0.55), 2.2, 0.8) }) +
    pen.solid('M-13 20L35 18Q38 24 35 29L-12 30Z', dim(look.metal, 0.15), { line: 2.5, edge: 1.6 }) +
    pen.solid(box(-15, -12, 28, 7, 2), look.metal, { line: 2, edge: 1.4 }) +
    pen.ball(2, -8.5, 3.4, look.accent, 1.6) +
    cuff;
  // Above rank 2 a cream wing is added, in a fixed colour that no look changes.
  const wing = look.rank > 2
    ? pen.solid(
      'M-14 -8Q-38 -12 -42 -34Q-28 -26 -14 -24ZM-14 -2Q-30 0 -38 -12Q-24 -12 -14 -14Z', '#fff3dc',
      { line: 2.5, edge: 2 },
    )
    : '';
  // The far boot is darker, smaller and joined first, so the near one stands before it. Only the
  // near boot has the wing, which lies behind its shaft.
  return pen.at(68, 40, one(dim(leather, 0.3)), 0, 0.92) + pen.at(34, 58, wing + one(leather));
};

/**
 * The cuff covers the open lower end of the hand, and the whole glove is turned by 12.
 */
export const gloves: Form = (pen, look) =>
  pen.at(
    50,
    52,
    pen.solid('M-18 40L-22 4Q-38 -2 -34 -16Q-24 -20 -18 -8L-20 -34Q-14 -42 -8 -34L-6 -40Q1 -46 5 -38L7 -38Q14 -42 16 -32Q24 -34 24 -24L20 4L20 40Z', look.tone, {
      edge: 3.4,
      inside: pen.stroke('M-8 -32V-10M5 -34V-10M16 -28V-10', dim(look.tone, 0.6), 2, 0.7),
    }) +
      pen.solid('M-26 16Q0 24 26 16L30 42Q0 52 -30 42Z', look.metal, { edge: 2.6 }) +
      pen.gem(0, 31, 8, look.accent, { line: 1.8 }) +
      pen.solid(box(-16, -8, 34, 9, 4), look.metal, { line: 2, edge: 1.6 }),
    12,
  );

/**
 * The darker tube is the far side of the belt, so it comes first. The studs follow the sag of the
 * front, at heights 7, 10, 12, 10 and 7; the middle one ends up under the buckle.
 */
export const belt: Form = (pen, look) =>
  pen.at(
    50,
    50,
    pen.tube('M-38 -8Q-34 -28 0 -28Q34 -28 38 -8', dim(look.tone, 0.3), 12) +
      pen.solid(
        'M-46 -10Q0 18 46 -10L46 10Q0 38 -46 10Z', look.tone,
        {
          edge: 3,
          inside: range(5).map(
            (i) => pen.ball(-38 + i * 19, i === 2 ? 12 : 7 + (i % 2) * 3, 2.4, look.metal, 1),
          ).join(''),
        },
      ) +
      pen.solid(box(-17, -6, 34, 30, 8), look.metal, { edge: 3 }) +
      pen.gem(0, 9, 10, look.accent, { sides: pen.dice.pick([4, 6, 8]), line: 1.8 }),
  );

export const ring: Form = (pen, look) => {
  // The arc stops 0.1 short of its start, because SVG leaves out an arc whose two ends are the
  // same point.
  const band = 'M0 -20A25 25 0 1 1 -0.1 -20';
  // The choice is kept as a function and run only when its layer is reached, after the mount.
  const setting = pen.dice.pick([
    () => pen.gem(0, -24, 14, look.tone, { sides: 8 }),
    () => pen.gem(0, -26, 12, look.tone, { sides: 6, tall: 1.35 }),
    () => pen.solid(star(0, -24, 18, 0.6, 5), look.metal, { edge: 2 }) + pen.ball(0, -24, 8, look.tone, 1.8),
    () =>
      pen.gem(-12, -18, 7, look.accent) + pen.gem(12, -18, 7, look.accent) +
        pen.gem(0, -25, 10, look.tone, { sides: 6 }),
    () => pen.gem(0, -24, 13, look.tone, { sides: 4, tall: 1.2 }),
  ]);
  // Four strokes of one path build the round metal: ink 15 wide leaves a rim of 3 on either side
  // of the dark 9, then two lighter, thinner ones move up and to the left, like light from there.
  return pen.at(
    50,
    54,
    pen.stroke(band, INK, 15) +
      pen.stroke(band, dim(look.metal, 0.35), 9) +
      pen.at(-0.7, -0.7, pen.stroke(band, look.metal, 6.5)) +
      pen.at(-1.6, -1.6, pen.stroke(band, lit(look.metal, 0.75), 2)) +
      pen.solid('M-12 -16Q0 -8 12 -16L9 -24L-9 -24Z', look.metal, { edge: 1.6 }) +
      setting() +
      pen.spark(18, -36, 7),
    14,
  );
};

export const necklace: Form = (pen, look) => {
  const beads = pen.dice.chance(0.5);
  // Nineteen places along a hanging curve. The half step keeps the angle between 0 and π, off both
  // ends, and puts place 9 exactly at the bottom, at 0,14. The power of 0.8 makes the sides fuller
  // than a half ellipse.
  const string = range(19).map((i) => {
    const a = (Math.PI * (i + 0.5)) / 19;
    return [-Math.cos(a) * 38, Math.sin(a) ** 0.8 * 50 - 36] as const;
  });
  // Every third bead is metal, which is the same from both ends because 18 divides by 3. The
  // larger middle bead, number 9, is one of them.
  const chain = beads
    ? string.map(([x, y], i) => pen.ball(x, y, i === 9 ? 5.5 : 4.6, i % 3 ? look.accent : look.metal, 2)).join('')
    : pen.tube(`M${string.map((p) => p.map((n) => n.toFixed(1)).join(' ')).join('L')}`, look.metal, 4.5);
  const drop = pen.dice.pick([
    () => pen.gem(0, 32, 15, look.tone, { sides: 6, tall: 1.2 }),
    () =>
      pen.solid('M0 14Q20 30 12 44Q0 54 -12 44Q-20 30 0 14Z', look.tone, { edge: 3.4 }) + pen.shine(-6, 34, 3, 6, 20),
    () => pen.solid(oval(0, 32, 16), look.metal) + pen.gem(0, 32, 9.5, look.tone, { line: 1.6 }),
    () =>
      pen.solid('M-16 22A17 17 0 1 0 16 22A13 13 0 1 1 -16 22Z', look.metal, { edge: 2 }) +
        pen.ball(0, 26, 7, look.tone),
  ]);
  return pen.at(50, 44, chain + drop());
};

/** A bangle, seen a little from above. */
export const bracelet: Form = (pen, look) => {
  // Two half arcs, since one arc cannot return to its own start.
  const band = 'M-36 0A36 26 0 1 0 36 0A36 26 0 1 0 -36 0Z';
  // Studs sit at 25, 57.5, 90, 122.5 and 155 degrees on the near side. The one at 90 stays empty
  // because the star and its gem are placed there.
  const studs = range(5).map((i) => {
    const a = ((25 + i * 32.5) * Math.PI) / 180;
    return i === 2
      ? ''
      : pen.gem(-Math.cos(a) * 36, Math.sin(a) * 27 + 1, 5, i % 2 ? look.accent : look.tone, { sides: 6, line: 1.8 });
  });
  return pen.at(
    50, 48,
    pen.tube(band, look.metal, 13) + pen.stroke(band, dim(look.metal, 0.5), 1.6, 0.6) + studs.join('') +
      pen.solid(star(0, 27, 15, 0.72, 8), look.metal, { edge: 2 }) + pen.gem(0, 27, 9, look.tone, { line: 1.6 }),
    -10, 1.05,
  );
};

/** A disc of jade with its sign. */
const jade: Form = (pen, look) =>
  pen.tube('M50 20Q38 8 50 2Q62 8 50 20', look.accent, 3.4) + pen.stroke('M42 84Q42 92 38 99M50 84V100M58 84Q58 92 62 99', INK, 7) +
  pen.stroke('M42 84Q42 92 38 99M50 84V100M58 84Q58 92 62 99', look.accent, 3.6) +
  pen.solid(pen.dice.pick([oval(50, 50, 35), box(18, 16, 64, 68, 22), star(50, 50, 37, 0.9, 8), 'M50 12Q66 20 84 20Q90 66 50 88Q10 66 16 20Q34 20 50 12Z']), look.tone, {
    edge: 5, paint: pen.bloom(0.36, 0.3, 0.9, lit(look.tone, 0.7), lit(look.tone, 0.15), dim(look.tone, 0.3)),
  }) + carved(pen, look.sign ?? '', 50, 50, 41, look.tone) + pen.shine(30, 28, 7, 3) + pen.solid(oval(50, 16, 6), look.metal, { line: 2, edge: 1.4 });

/**
 * A look with a sign gets the jade disc, which is already drawn around 50,50 and so is not moved.
 * Without one, the cords are stroked twice, ink 6 wide under an accent of 3, which leaves an
 * outline of 1.5.
 */
export const pendant: Form = (pen, look) =>
  look.sign ? jade(pen, look) : pen.at(
    50,
    48,
    pen.tube('M0 -24Q-14 -36 0 -44Q14 -36 0 -24', look.accent, 3.4) +
      pen.stroke('M-6 24Q-8 36 -10 46M0 24V50M6 24Q8 36 10 46', INK, 6) +
      pen.stroke('M-6 24Q-8 36 -10 46M0 24V50M6 24Q8 36 10 46', look.accent, 3) +
      pen.solid(pen.dice.pick([oval(0, 0, 25), box(-21, -26, 42, 50, 16), star(0, 0, 28, 0.86, 8)]), look.tone, {
        edge: 4,
        inside: pen.stroke('M-16 4Q-12 -14 2 -12Q14 -8 8 2Q0 10 -4 2', dim(look.tone, 0.5), 3.4, 0.75) +
          pen.stroke('M-10 14Q4 20 16 8', dim(look.tone, 0.5), 3, 0.6),
      }) +
      pen.solid(oval(0, -25, 6), look.metal, { line: 2, edge: 1.4 }) +
      pen.solid(oval(0, 25, 5), look.metal, { line: 2, edge: 1.4 }),
  );

export const shield: Form = (pen, look) => {
  const shape = pen.dice.pick([
    'M0 -42Q18 -32 34 -34Q38 18 0 42Q-38 18 -34 -34Q-18 -32 0 -42Z',
    oval(0, 0, 39),
    'M-32 -38L32 -38Q36 10 0 44Q-36 10 -32 -38Z',
  ]);
  // The same outline is used twice, in metal at full size and in the tone at 0.78, so that the
  // metal shows as an even rim. The shade on the right half is larger than the shield and counts
  // on `inside` to be cut.
  return pen.at(
    50,
    50,
    pen.solid(shape, look.metal, { edge: 3 }) +
      pen.at(
        0, 0,
        pen.solid(
          shape, look.tone,
          {
            line: 2, edge: 3.4,
            inside: pen.flat(polygon([[0, -60], [60, -60], [60, 60], [0, 60]]), dim(look.tone, 0.4), 0.5) +
              pen.flat(box(-4, -50, 8, 100), look.accent, 0.75),
          },
        ),
        0, 0.78,
      ) +
      pen.solid(star(0, -2, 15, 0.55, pen.dice.pick([4, 6, 8])), look.metal, { line: 2.2, edge: 1.8 }) +
      pen.gem(0, -2, 7, look.accent, { line: 1.4 }),
  );
};

export const wings: Form = (pen, look) => {
  // A feather hangs from its root at 0,0, so turn and size act around the place where it is
  // attached.
  const feather = (x: number, y: number, turn: number, size: number, colour: string) =>
    pen.at(x, y, pen.solid('M-4 0Q-14 22 0 42Q14 22 6 0Z', colour, { line: 2.4, edge: 2.2 }), turn, size);
  // Five long feathers, then four short, paler ones over their roots, then the arm of the wing
  // over all. Going inwards they turn less and shrink: the first long one sits at 38,-20 turned by
  // -38 at 1.02, the last at 10,-4 turned by -6 at 0.7.
  const side =
    range(5).map(
      (i) => feather(38 - i * 7, -20 + i * 4, -38 + i * 8, 1.02 - i * 0.08, lit(look.tone, i % 2 ? 0.1 : 0.3)),
    ).join('') +
    range(4).map((i) => feather(32 - i * 7, -22 + i * 4, -34 + i * 8, 0.62, lit(look.tone, 0.55))).join('') +
    pen.tube('M4 6Q10 -22 40 -24', look.tone, 9);
  return pen.at(
    50, 48,
    side + pen.at(0, 0, side, 0, [-1, 1]) + pen.solid('M0 -16L10 4L0 28L-10 4Z', look.metal, { edge: 2 }) +
      pen.gem(0, 4, 6, look.accent, { sides: 6, line: 1.4 }),
  );
};

/**
 * The accent border repeats the ragged hem 14 higher, point by point, so a change to one needs the
 * other. The collar keeps its cream colour whatever the look.
 */
export const cloak: Form = (pen, look) =>
  pen.at(
    50,
    50,
    pen.solid('M-18 -36Q0 -26 18 -36Q34 4 40 40L26 34L14 44L0 36L-14 44L-26 34L-40 40Q-34 4 -18 -36Z', look.tone, {
      edge: 3.6,
      inside: pen.stroke('M-8 -24Q-14 6 -18 44M8 -24Q14 6 18 44M0 -24V40', dim(look.tone, 0.6), 3, 0.55) +
        pen.flat('M-40 26L-26 20L-14 30L0 22L14 30L26 20L40 26V60H-40Z', look.accent, 0.9),
    }) +
      pen.solid('M-22 -42Q0 -30 22 -42L20 -26Q0 -14 -20 -26Z', '#fff0d6', { edge: 2.4 }) +
      pen.gem(0, -22, 7, look.accent, { line: 2 }),
  );

/**
 * The eyes have neither line nor edge, so they read as holes and not as pieces laid on.
 */
export const mask: Form = (pen, look) =>
  pen.at(
    50,
    50,
    pen.solid('M-26 -20L-36 -46L-12 -32L12 -32L36 -46L26 -20Q32 20 0 42Q-32 20 -26 -20Z', look.tone, {
      edge: 3.4,
      inside: pen.flat('M-10 -40Q0 -10 10 -40Z', look.accent) +
        pen.stroke('M-26 12L-12 14M26 12L12 14M-24 20L-12 20M24 20L12 20', look.accent, 3),
    }) +
      pen.solid('M-22 -8Q-12 -14 -5 0Q-16 4 -22 -8Z', '#2a1a30', { line: 0, edge: 0 }) +
      pen.solid('M22 -8Q12 -14 5 0Q16 4 22 -8Z', '#2a1a30', { line: 0, edge: 0 }) +
      pen.solid('M0 8L6 16L0 20L-6 16Z', look.metal, { line: 1.6, edge: 1 }) +
      pen.stroke('M-8 27Q0 32 8 27', INK, 2.5),
  );

/**
 * Straps and stirrups come first so that the seat covers the upper ends of the straps. They use
 * fixed brass and gold; the look's metal plays no part.
 */
export const saddle: Form = (pen, look) =>
  pen.at(
    50,
    50,
    pen.tube('M-16 10V34M16 10V34', BRASS, 4) +
      pen.solid(box(-23, 32, 14, 12, 4), GOLD, { edge: 1.6 }) + pen.solid(box(9, 32, 14, 12, 4), GOLD, { edge: 1.6 }) +
      pen.solid(
        'M-42 -14Q-30 -40 -22 -24Q0 -8 22 -24Q30 -40 42 -14Q40 22 26 24Q0 10 -26 24Q-40 22 -42 -14Z', look.tone,
        { edge: 3.6, inside: pen.flat('M-50 8Q0 -6 50 8V40H-50Z', look.accent, 0.85) },
      ) +
      pen.gem(0, 2, 7, look.accent, { line: 1.6 }),
  );
