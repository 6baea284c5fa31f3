/*
 * Builds pictures of valuables, vessels and instruments as SVG markup, each form turning a pen and
 * a look into one string. Pieces are joined from back to front, and many joints depend on a later
 * piece covering the end of an earlier one. Some forms also ask pen.dice for a shape, a size or an
 * angle, so the same look can give different pictures. Pieces passed as inside often run past
 * their outline and count on being cut to it. Where a sign is read, it replaces a default mark or
 * is added on top.
 */
import { dim, GOLD, INK, lit, mix, STEEL, WOOD } from '../colours';
import { fit } from '../fit';
import { cast, stamped } from '../letters';
import { box, oval, range, star } from '../Pen';
import type { Form } from './Look';

/**
 * Gathers five shards around one middle and hides their feet behind a mound of rock. The dice
 * touch just the tall middle shard, so the group keeps its balance.
 */
export const crystal: Form = (pen, look) => {
  // Draws one shard standing on y 84, with h as its height and w as half its width; up is
  // negative. For w 10 and h 50 the left shoulder is at -37, the tip at -50 and the right shoulder
  // at -34. Height must stay well above 1.9 times w, or the shoulders and the dark facet sink into
  // the foot.
  const shard = (x: number, h: number, w: number, turn: number, c: string) =>
    pen.at(
      x,
      84,
      pen.solid(`M${-w} 0L${-w} ${-h + w * 1.3}L${-w * 0.1} ${-h}L${w} ${-h + w * 1.6}L${w} 0Z`, c, {
        edge: 1.6,
        paint: pen.blend(90, lit(c, 0.55), c, dim(c, 0.25)),
        inside: pen.flat(
          `M${w * 0.25} 4L${w * 0.25} ${-h + w * 1.9}L${-w * 0.1} ${-h}L${w * 2} ${-h}L${w * 2} 4Z`, dim(c, 0.4),
          0.65,
        ) +
          pen.flat(`M${-w} 4V${-h}H${-w * 0.45}V4Z`, '#ffffff', 0.4),
      }),
      turn,
    );
  const c = look.tone;
  // Order gives depth: the darkened outer shards first, the tall one over them, then the two
  // small, lightened ones in front. The mound must follow all five, since it covers their flat
  // feet at y 84.
  return (
    pen.halo(50, 54, 48, c, 0.5) +
    shard(34, 46, 9, -26, dim(c, 0.12)) +
    shard(68, 50, 9, 24, dim(c, 0.15)) +
    shard(50, pen.dice.between(66, 76), 13, pen.dice.between(-6, 6), c) +
    shard(37, 26, 7, -12, lit(c, 0.15)) +
    shard(63, 30, 7, 10, lit(c, 0.1)) +
    pen.solid('M18 84Q24 72 38 78Q50 70 62 78Q78 72 84 84Q66 94 50 92Q32 94 18 84Z', '#7a6f86', { edge: 2.4 }) +
    pen.spark(58, 26, 7)
  );
};

/**
 * Puts a glowing ball with a pattern inside on an optional stand. Two dice decisions, pattern and
 * stand, are made before any piece is joined.
 */
export const orb: Form = (pen, look) => {
  const c = look.tone;
  // The list is built in full before one entry is picked. The inner pick for the star's points
  // therefore runs even when another pattern wins; wrapping the entries in functions would change
  // how many draws are made.
  const swirl = pen.dice.pick([
    pen.stroke('M30 60Q36 30 60 40Q74 52 56 62Q44 64 46 54', lit(c, 0.75), 5, 0.85),
    pen.solid(star(50, 48, 18, 0.42, pen.dice.pick([4, 5, 6])), lit(c, 0.75), { line: 0, edge: 0, paint: lit(c, 0.8) }),
    pen.flat('M50 26Q66 42 58 58Q52 70 40 64Q30 54 42 44Q42 54 50 52Q54 40 50 26Z', lit(c, 0.8), 0.95),
    pen.stroke('M24 56Q40 44 52 54Q66 64 78 50M26 66Q42 56 54 66Q64 72 74 64', lit(c, 0.75), 4, 0.8),
  ]);
  // The empty string stands for no stand and joins without trace.
  const stand = pen.dice.chance(0.4)
    ? pen.solid('M26 76Q50 92 74 76L80 92Q50 100 20 92Z', look.metal, { edge: 2.4 })
    : '';
  // The stand precedes the ball, which reaches down to y 82 and hides the stand's upper edge at
  // 76. The pattern is clipped to radius 33, one less than the ball, so it stays off the rim.
  return pen.halo(50, 50, 48, c, 0.6) + stand + pen.ball(50, 48, 34, c) + pen.clip(oval(50, 48, 33), swirl) +
    pen.shine(36, 32, 11, 6) + pen.shine(70, 66, 3, 7, 40, 0.4);
};

export const ore: Form = (pen, look) => {
  // The stone keeps this colour whatever the look says; the tone shows in the gems.
  const rock = '#85705f';
  // Multiplying and taking remainders scatters the gems without dice: the five land at (28, 40),
  // (65, 63), (56, 56), (47, 49) and (38, 42). Only their sizes are drawn by chance. Other factors
  // could push a gem off the stone or onto its neighbour.
  const bits = range(5).map(
    (i) =>
      pen.gem(
        28 + ((i * 37) % 46), 40 + ((i * 23) % 30), pen.dice.between(5.5, 9), look.tone,
        { sides: 6, turn: i * 20, line: 1.8 },
      ),
  );
  // The gems were built earlier but are joined after the stone, otherwise it would cover them.
  return pen.solid(
    'M10 74L18 46L36 40L44 20L66 24L74 44L90 56L92 78Q50 94 10 74Z', rock,
    { edge: 4.5, inside: pen.stroke('M36 40L46 56L74 44M46 56L40 86', dim(rock, 0.5), 2.4, 0.7) },
  ) +
    bits.join('') + pen.spark(62, 30, 8);
};

export const bar: Form = (pen, look) => {
  // Equal parts of metal and tone, so the ingot takes on the look's colour and still resembles its
  // metal.
  const c = mix(look.metal, look.tone, 0.5);
  // One ingot around its own origin, reused three times. The first piece gives the whole
  // silhouette; the flat pieces then split it along the line at y 8 into a light top and a front
  // that darkens.
  const one = pen.solid('M-34 8L-24 -12L28 -12L38 8L30 24L-28 24Z', c, { edge: 0 }) +
    pen.flat('M-34 8L-24 -12L28 -12L38 8Z', lit(c, 0.5)) +
    pen.flat('M-34 8L38 8L30 24L-28 24Z', pen.blend(90, c, dim(c, 0.4))) + pen.flat('M-20 -7H22L27 3H-25Z', c, 0.7) +
    pen.shine(-16, -7, 7, 1.6, 0);
  // The two smaller ingots lie behind. The large one comes last and its top edge, near y 55,
  // overlaps the lower edges of both, which makes the pile.
  return pen.at(38, 40, one, 0, 0.78) + pen.at(64, 46, one, 0, 0.78) + pen.at(50, 66, one, 0, 0.92);
};

/**
 * Chooses the wood first and then whether the lid is open, in that order of dice calls. Everything
 * behind the body, treasure included, is gathered in lid.
 */
export const chest: Form = (pen, look) => {
  // A share of 0.15 leaves the wood nearly plain, 0.7 lets the tone take over; there is nothing in
  // between.
  const wood = mix(WOOD, look.tone, pen.dice.pick([0.15, 0.7]));
  const open = pen.dice.chance(0.45);
  // The same two strips serve lid and body, so the metal bands line up. They span the full height
  // of 100 and must be used as inside pieces, or they would stick out above and below.
  const bands = pen.flat(box(24, 0, 9, 100), look.metal) + pen.flat(box(67, 0, 9, 100), look.metal);
  const planks = pen.stroke('M10 64H90M10 76H90', dim(wood, 0.5), 1.8, 0.6);
  // An open chest shows seven balls from x 24 to 75.6. The remainder by three lifts them in steps
  // to y 46, 42 and 38, and those at 42 take the tone while the rest are gold.
  const lid = open
    ? pen.solid('M16 40Q18 10 50 10Q82 10 84 40L78 46H22Z', dim(wood, 0.25), { edge: 3, inside: bands }) +
      pen.halo(50, 44, 36, '#fff2a8', 0.95) +
      range(7).map((i) => pen.ball(24 + i * 8.6, 46 - (i % 3) * 4, 6, i % 3 === 1 ? look.tone : GOLD, 2)).join('') +
      pen.spark(36, 22, 7) +
      pen.spark(62, 28, 9)
    : pen.solid(
      'M12 48Q12 20 50 20Q88 20 88 48Z', wood,
      { edge: 4, inside: bands + pen.stroke('M14 36H86', dim(wood, 0.5), 1.8, 0.6) },
    );
  // The body follows the lid and hides the lower halves of the front coins. The metal rim then
  // covers the seam at y 48. The sign takes the place of the gem on the lock, so the two never
  // collide.
  return (
    lid +
    pen.solid(box(12, 48, 76, 38, 6), wood, { edge: 4, inside: planks + bands }) +
    pen.solid(box(9, 45, 82, 9, 3), look.metal, { edge: 2 }) +
    pen.solid('M41 44H59V62Q50 70 41 62Z', lit(look.metal, 0.2), { edge: 2 }) +
    (look.sign ? stamped(pen, look.sign, 50, 65, 29, 0) : pen.gem(50, 55, 5, look.accent, { sides: 6, line: 1.4 }))
  );
};

/**
 * Stacks box, lid, bow and knot from back to front. The two loops are mirror images around x 50: a
 * change to one outline has to be repeated in the other with x replaced by 100 minus x.
 */
export const gift: Form = (pen, look) => {
  const ribbon = look.accent;
  // The ribbon is 16 wide on the box and 18 on the lid, both centred on 50, so it grows with the
  // lid that overhangs the box. The zero fallbacks satisfy the type checker; every pair in the
  // list holds two numbers. The knot comes after the loops and covers the point where they meet.
  return (
    pen.solid(
      box(16, 44, 68, 42, 5), look.tone,
      {
        edge: 4,
        inside: pen.flat(box(42, 30, 16, 70), ribbon) +
          [[24, 58], [34, 72], [24, 80], [66, 58], [76, 70], [66, 80]].map(
            ([x, y]) => pen.spark(x ?? 0, y ?? 0, 4.4, lit(look.tone, 0.6)),
          ).join(''),
      },
    ) +
    pen.solid(
      box(11, 32, 78, 16, 5), lit(look.tone, 0.12), { edge: 3, inside: pen.flat(box(41, 20, 18, 40), ribbon) },
    ) +
    pen.solid('M50 32Q20 34 20 18Q24 4 40 14Q48 22 50 32Z', ribbon, { edge: 3 }) +
    pen.solid('M50 32Q80 34 80 18Q76 4 60 14Q52 22 50 32Z', ribbon, { edge: 3 }) +
    pen.solid(box(43, 22, 14, 13, 5), lit(ribbon, 0.25), { edge: 2 }) + (look.sign ? stamped(pen, look.sign, 50, 65, 33, 0) : '')
  );
};

/**
 * The cord is painted after the bag and its ruffled neck because it runs along the line where they
 * meet. All three clasp shapes share the centre (50, 66), so the dice can swap them without moving
 * anything else.
 */
export const pouch: Form = (pen, look) =>
  pen.solid(
    'M34 30Q10 50 14 74Q20 92 50 92Q80 92 86 74Q90 50 66 30Z', look.tone,
    { edge: 5, inside: pen.stroke('M42 34Q34 44 32 56M58 34Q66 44 68 56M50 34V48', dim(look.tone, 0.55), 2.4, 0.6) },
  ) +
  pen.solid('M32 28Q24 12 36 10L44 16L50 8L56 16L64 10Q76 12 68 28Z', lit(look.tone, 0.12), { edge: 2.6 }) +
  pen.tube('M32 30Q50 38 68 30', look.accent, 6) +
  pen.stroke('M58 34Q68 42 64 52', look.accent, 3) +
  pen.solid(
    pen.dice.pick([oval(50, 66, 14), star(50, 66, 16, 0.55, 5), box(38, 54, 24, 24, 5)]), look.metal, { edge: 2.4 },
  );

/**
 * Builds the key upright around its own origin, picks one of three heads and tilts the whole. The
 * metal colours the body and the tone the stone.
 */
export const key: Form = (pen, look) => {
  // These are functions, so only the chosen head is drawn, at the call bow() below. Each is
  // centred near (0, -22) to meet the shaft. The ring is stroked twice, 13 wide in ink and 7 wide
  // in metal, which leaves a dark edge of 3 on both sides.
  const bow = pen.dice.pick([
    () =>
      pen.stroke('M0 -22m-15 0a15 15 0 1 0 30 0a15 15 0 1 0 -30 0', INK, 13) +
        pen.stroke('M0 -22m-15 0a15 15 0 1 0 30 0a15 15 0 1 0 -30 0', look.metal, 7) +
        pen.gem(0, -22, 8, look.tone, { sides: 6, line: 1.5 }),
    () =>
      pen.solid('M0 -6Q-24 -12 -20 -30Q-12 -42 0 -32Q12 -42 20 -30Q24 -12 0 -6Z', look.metal, { edge: 2.6 }) +
        pen.gem(0, -22, 8.5, look.tone, { line: 1.5 }),
    () => pen.solid(star(0, -22, 22, 0.66, 6), look.metal, { edge: 2.6 }) + pen.ball(0, -22, 8, look.tone, 2),
  ]);
  // The head comes last and covers the upper end of shaft and collar. The sign is added outside
  // pen.at, so it stays upright while the key leans by 36 degrees.
  return pen.at(
    50,
    48,
    pen.solid('M4 24H17V30H12V34H17V41H4Z', look.metal, { edge: 1.6 }) + pen.tube('M0 -4V42', look.metal, 7) +
      pen.solid(box(-7, -6, 14, 7, 3), lit(look.metal, 0.2), { line: 2.4, edge: 1.4 }) + bow(),
    36,
    1.02,
  ) + (look.sign ? stamped(pen, look.sign, 78, 78, 31) : '');
};

/**
 * The clapper is painted first: its ball spans y 76 to 92, and the bell hides the upper part so
 * that it seems to hang inside. The two grooves run past the outline and depend on being cut to
 * it.
 */
export const bell: Form = (pen, look) =>
  pen.ball(50, 84, 8, look.accent) +
  pen.solid(
    'M50 16Q74 18 74 46Q76 62 88 74Q50 86 12 74Q24 62 26 46Q26 18 50 16Z', look.metal,
    {
      edge: 4.5,
      inside: pen.stroke('M10 66Q50 78 90 66', dim(look.metal, 0.5), 2.6, 0.8) +
        pen.stroke('M24 40Q50 48 76 40', dim(look.metal, 0.5), 2, 0.6),
    },
  ) +
  pen.solid(box(43, 7, 14, 12, 5), look.tone, { edge: 2 }) +
  pen.stroke('M56 10Q72 8 74 22', look.accent, 3.4) +
  pen.gem(50, 56, 7, look.tone, { sides: 6, line: 1.6 });

/**
 * The handle begins at y 66, behind the frame. All three frames share the centre (50, 40), and
 * even the box reaches 30 units to each side, so the glass of radius 23 fits whichever one the
 * dice choose.
 */
export const mirror: Form = (pen, look) =>
  pen.tube('M50 66V92', look.accent, 9) +
  pen.solid(
    pen.dice.pick([star(50, 40, 36, 0.88, 8), oval(50, 40, 33), box(20, 10, 60, 60, 22)]), look.metal, { edge: 3.4 },
  ) +
  pen.solid(
    oval(50, 40, 23), '#a9def0',
    {
      line: 2, edge: 2, paint: pen.blend(50, '#ffffff', '#a8dcf2', mix('#5a8fd0', look.tone, 0.4)),
      inside: pen.flat('M26 44L48 14L58 14L32 56Z', '#ffffff', 0.7),
    },
  ) +
  pen.ball(50, 70, 5, look.tone, 2);

/**
 * The sand is an inside piece, so the glass bounds it. The stream runs from y 48 to 66 and joins
 * the upper sand, ending at 50, to the heap that starts at 62. The metal plates come later and
 * cover both ends of the glass.
 */
export const hourglass: Form = (pen, look) =>
  pen.solid(
    'M28 20H72Q72 40 54 50Q72 60 72 80H28Q28 60 46 50Q28 40 28 20Z', '#cfeaf5',
    {
      edge: 3, paint: pen.blend(20, '#ffffff/0.95', '#bfe2f2/0.9', '#8ab4d6/0.95'),
      inside: pen.flat('M30 30Q50 36 70 30Q68 42 50 50Q32 42 30 30Z', look.tone) +
        pen.flat('M30 84Q30 66 50 62Q70 66 70 84Z', look.tone) + pen.stroke('M50 48V66', look.tone, 2.6),
    },
  ) +
  pen.solid(box(20, 10, 60, 12, 5), look.metal, { edge: 2.4 }) +
  pen.solid(box(20, 78, 60, 12, 5), look.metal, { edge: 2.4 }) +
  pen.shine(37, 32, 2.5, 8, 0, 0.8);

/**
 * Cord and tassels come before the body, and the two metal caps come last, over the places where
 * these and the paper ends meet. The ribs are drawn longer than the paper, from y 14 to 84, and
 * are cut to it.
 */
export const lantern: Form = (pen, look) =>
  pen.halo(50, 50, 48, '#ffd27a', 0.65) +
  pen.stroke('M50 4V18', INK, 4) +
  pen.stroke('M42 82V96M50 82V98M58 82V96', look.accent, 3.4) +
  pen.solid(
    'M50 18Q88 22 88 50Q88 76 50 80Q12 76 12 50Q12 22 50 18Z', look.tone,
    {
      edge: 4, paint: pen.bloom(0.5, 0.5, 0.6, '#fff0b0', lit(look.tone, 0.2), dim(look.tone, 0.2)),
      inside: pen.stroke('M50 16Q30 50 50 82M50 16Q70 50 50 82M50 14V84', dim(look.tone, 0.45), 2, 0.6),
    },
  ) +
  pen.solid(box(34, 13, 32, 9, 4), look.metal, { edge: 2 }) +
  pen.solid(box(34, 75, 32, 9, 4), look.metal, { edge: 2 });

/**
 * The rim is an ellipse 80 wide that hides the pot's straight upper edge at y 40. The brew is
 * smaller, 66 wide, so a ring of metal stays visible. Handles must come before the rim, which
 * covers their feet. The bubbles shrink from 5 to 3 as they rise.
 */
export const cauldron: Form = (pen, look) =>
  pen.halo(50, 30, 34, look.tone, 0.7) +
  pen.tube('M26 76V92M74 76V92', look.metal, 8) +
  pen.solid(
    'M12 40H88Q90 82 50 84Q10 82 12 40Z', mix(look.metal, '#6f5a58', 0.45),
    { edge: 5, inside: pen.stroke('M8 58H92', lit(look.metal, 0.2), 4) },
  ) +
  pen.solid('M14 20Q6 24 10 40H22V28ZM86 20Q94 24 90 40H78V28Z', look.metal, { edge: 2 }) +
  pen.solid(oval(50, 40, 40, 9), look.metal, { edge: 2 }) +
  pen.flat(oval(50, 41, 33, 6), look.tone) +
  pen.ball(40, 38, 5, lit(look.tone, 0.4), 1.5) + pen.ball(58, 34, 4, lit(look.tone, 0.4), 1.5) +
    pen.ball(50, 22, 3, lit(look.tone, 0.5), 1.5);

/**
 * Three flat faces meet at (50, 50) and cover the silhouette painted first; light top, middle left
 * and dark right give the depth. Spots are ellipses because the faces are seen at a slant. A sign
 * replaces the two spots on the left face, where both would need the same room.
 */
export const dice: Form = (pen, look) =>
  pen.solid('M50 8L88 28V70L50 92L12 70V28Z', look.tone, { edge: 0 }) +
  pen.flat('M50 8L88 28L50 50L12 28Z', lit(look.tone, 0.55)) +
  pen.flat('M12 28L50 50V92L12 70Z', lit(look.tone, 0.1)) +
  pen.flat('M88 28L50 50V92L88 70Z', dim(look.tone, 0.35)) +
  pen.flat(oval(50, 28, 8, 5), '#fff8e8') +
    (look.sign ? cast(pen, look.sign, 31, 60, 31, '#fff8e8', dim(look.tone, 0.6)) : [[24, 48], [38, 70]].map(([x, y]) => pen.flat(oval(x ?? 0, y ?? 0, 4.6, 6), '#fff8e8')).join('')) +
  [[62, 56], [76, 48], [62, 76], [76, 66]].map(
    ([x, y]) => pen.flat(oval(x ?? 0, y ?? 0, 4.2, 5.6), '#fff8e8'),
  ).join('');

/**
 * The handles end inside the cup's outline, so they must be painted before it to look attached.
 * The foot then covers the lower end of the stem.
 */
export const trophy: Form = (pen, look) =>
  pen.tube('M28 26Q8 26 14 42Q20 54 34 54M72 26Q92 26 86 42Q80 54 66 54', look.metal, 6) +
  pen.solid('M24 14H76Q78 58 56 64V76H44V64Q22 58 24 14Z', look.metal, { edge: 4.4 }) +
  pen.solid(box(28, 74, 44, 16, 4), look.tone, { edge: 2.6 }) +
  pen.solid(star(50, 36, 15, 0.5, 5), lit(look.accent, 0.25), { line: 2, edge: 1.4 });

/**
 * The dice choose 8, 10 or 12 points while the hub stays the same. The four rivets sit 17.5 from
 * the centre, halfway between the hole at 11 and the hub's edge at 24; a change to either radius
 * should move them too.
 */
export const cog: Form = (pen, look) =>
  pen.solid(star(50, 50, 42, 0.78, pen.dice.pick([8, 10, 12])), mix(STEEL, look.tone, 0.5), { edge: 4 }) +
  pen.solid(oval(50, 50, 24), look.metal, { edge: 3 }) +
  pen.solid(oval(50, 50, 11), dim(look.metal, 0.7), { line: 2, edge: 0 }) +
  range(4).map((i) => pen.at(50, 50, pen.ball(0, -17.5, 3, look.accent, 1.4), i * 90 + 45)).join('');

/**
 * The pole starts at y -30, behind the canopy, and so has to come first. The ribs end at x 16 and
 * 31 on either side, the same points where the scalloped edge has its corners, so both paths must
 * change together.
 */
export const umbrella: Form = (pen, look) =>
  pen.at(
    50,
    50,
    pen.tube('M0 -30V38Q0 46 8 46', WOOD, 5) +
      pen.solid(
        'M0 -42Q40 -34 46 2L31 -4L16 4L0 -4L-16 4L-31 -4L-46 2Q-40 -34 0 -42Z', look.tone,
        {
          edge: 3.6,
          inside: pen.flat('M0 -50L16 10H-16Z', lit(look.tone, 0.4), 0.8) +
            pen.stroke(
              'M0 -42L16 4M0 -42L-16 4M0 -42Q26 -30 31 -4M0 -42Q-26 -30 -31 -4', dim(look.tone, 0.5), 2, 0.7,
            ) +
            pen.stroke('M-48 -12Q0 -30 48 -12', look.accent, 4, 0.9),
        },
      ) +
      pen.ball(0, -45, 4.6, look.metal),
    14,
  );

/**
 * Two ellipses make the thickness: the darker one lies 12 units lower and shows beneath the upper
 * one as the side of the piece.
 */
export const chessman: Form = (pen, look) => {
  // A small share of tone tints the ivory, and the side is darkened from this mixed colour so that
  // the two match.
  const ivory = mix('#fff4de', look.tone, 0.12);
  // The character is fixed and look.sign is not read. The pair as scale stretches it by a tenth in
  // width and leaves its height alone.
  return pen.solid(oval(52, 60, 38, 30), dim(ivory, 0.35), { edge: 3 }) +
    pen.solid(oval(50, 48, 38, 32), ivory, { edge: 4 }) + pen.stroke(oval(50, 48, 28, 23), look.tone, 2.6, 0.85) +
    pen.at(50, 48, pen.words('帅', 0, 11, 29, { colour: dim(look.tone, 0.2), line: 0 }), 0, [1.1, 1]);
};

/** A seal with a beast's knob, its sign below. */
export const seal: Form = (pen, look) =>
  pen.solid('M36 40Q24 34 28 20Q34 6 50 14Q66 6 72 20Q76 34 64 40Z', lit(look.tone, 0.15), { edge: 4 }) +
  pen.flat(oval(42, 24, 3), INK) + pen.flat(oval(58, 24, 3), INK) + pen.stroke('M44 32Q50 36 56 32', INK, 2.4) +
  pen.solid(box(18, 38, 64, 40, 7), look.tone, { edge: 5 }) +
  pen.solid(box(14, 74, 72, 15, 4), look.metal, { edge: 2.6 }) +
  (look.sign ? cast(pen, look.sign, 50, 57, 31, lit(look.metal, 0.5), dim(look.tone, 0.7)) : pen.solid(star(50, 57, 13, 0.45, 4), lit(look.accent, 0.35), { line: 2, edge: 1 }));

/** A disc of stars that tells fate. */
export const astrolabe: Form = (pen, look) =>
  pen.halo(50, 50, 50, look.tone, 0.5) +
  pen.solid(
    oval(50, 50, 41), look.metal,
    {
      edge: 3.4,
      inside: range(24).map(
        (i) => pen.at(50, 50, pen.stroke('M0 -41V-35', dim(look.metal, 0.6), 1.6), i * 15),
      ).join(''),
    },
  ) +
  pen.solid(
    oval(50, 50, 31), mix('#232a5c', look.tone, 0.35),
    {
      line: 2, edge: 3,
      inside: range(9).map(
        (i) => pen.spark(28 + ((i * 37) % 46), 28 + ((i * 23) % 46), 2 + (i % 3), '#fff4cf'),
      ).join(''),
    },
  ) +
  pen.stroke(
    `M${range(5).map(() => `${Math.round(pen.dice.between(32, 68))} ${Math.round(pen.dice.between(32, 68))}`).join('L')}`,
    lit(look.tone, 0.6), 1.8, 0.9,
  ) +
  pen.at(50, 50, pen.solid('M0 -30L5 0L0 30L-5 0Z', look.accent, { line: 2, edge: 1.4 }), pen.dice.between(0, 180)) +
    pen.ball(50, 50, 5, look.metal, 2) + (look.sign ? stamped(pen, look.sign, 80, 80, 31) : '');

/** Two coloured arrows up: experience. */
export const rise: Form = (pen, look) =>
  pen.halo(50, 50, 50, look.tone, 0.6) +
  pen.solid(
    oval(50, 50, 40), look.tone,
    { edge: 5, paint: pen.bloom(0.4, 0.3, 0.8, lit(look.tone, 0.6), look.tone, dim(look.tone, 0.45)) },
  ) +
  pen.solid('M50 18L78 46H62V56H38V46H22Z', '#fff3c8', { line: 2.6, edge: 2 }) +
  pen.solid('M38 62H62V74H38Z', '#fff3c8', { line: 2.6, edge: 1.6 }) + (look.emblem ? pen.at(54, 54, fit(pen, look.emblem(pen)), 0, 0.46) : '');
