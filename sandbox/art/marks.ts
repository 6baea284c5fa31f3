/*
 * Draws the signs that mark ranks, camps, careers, guilds and players, as well as stars and gilded
 * words, by joining strings back to front. Camps, careers and chip places are mere tables of a
 * sign and a colour, and share one function that draws the seal. The round signs and shields fill
 * a field of 100 and are shrunk or turned about its centre, 50, 50. The emblem, the badge and the
 * head frame also throw the pen's dice, so their looks depend on more than the arguments.
 */
import { type Colour, dim, GOLD, INK, lit, mix, RANKS } from './colours';
import { oval, type Pen, range, star } from './Pen';
import { drawSign, type SignName } from './skills/signs';

/** Rank 1 green, 2 blue, 3 purple, 4 orange, 5 red, and on. */
export const rankColour = (rank: number): Colour => RANKS[Math.max(0, Math.min(RANKS.length, rank) - 1)] ?? RANKS[0];

/**
 * The index is the number of the camp. Entry 0 also serves every number that the list does not
 * have, so it must stay in front.
 */
const CAMPS: readonly (readonly [SignName, Colour])[] = [
  ['star', '#e0a83a'], ['wave', '#3f86d8'], ['fire', '#d8483a'], ['wind', '#3aa880'], ['rock', '#a8703c'],
  ['sun', '#e8a82c'], ['moon', '#7a4ac0'], ['burst', '#c04a8a'], ['eye', '#4a4a78'], ['chains', '#5a9ab0'],
];

/** Guard, warrior, mage, helper. */
const CAREERS: typeof CAMPS = [
  ['star', '#e0a83a'], ['shield', '#7a8496'], ['swords', '#7a8496'], ['burst', '#7a8496'], ['heal', '#7a8496'],
];

/** The sign of a career on a round ground. */
export const drawCareer = (pen: Pen, career: number) => drawSeal(pen, CAREERS[career] ?? CAREERS[0]!);

/** Where a chip goes, by its place from 1 on. */
const PLACES: typeof CAMPS = [
  ['star', '#5f7488'], ['swords', '#c8503c'], ['shield', '#3f7fc0'], ['heal', '#4a9a58'], ['bolt', '#d89a2c'], ['eye', '#7d55b8'], ['wings', '#3a9aa0'],
];

/**
 * Places count from 1; a 0 or an unknown place gets the star at index 0.
 */
export const drawChipPlace = (pen: Pen, place: number) => drawSeal(pen, PLACES[place] ?? PLACES[0]!);

/** The sign of a camp on a round ground of its colour. */
export const drawCamp = (pen: Pen, camp: number, white = false) => drawSeal(pen, CAMPS[camp] ?? CAMPS[0]!, white);

function drawSeal(pen: Pen, [sign, colour]: (typeof CAMPS)[number], white = false) {
  // The inner shift puts the middle of the sign on the zero point, so that the scale works about
  // the middle: a field of 100 becomes 62 wide, from 19 to 81.
  const picture = pen.at(50, 50, pen.at(-50, -50, drawSign(pen, sign, colour)), 0, 0.62);
  if (white) return pen.flat(oval(50, 50, 46), '#fff6e4', 0.92) + pen.flat(oval(50, 50, 42), colour, 0.9) + picture;
  // Each disc leaves only a rim of the one before: 48 - 45 = 3 of ink, 6 of gold and 2 of the dark
  // colour. Changing one radius changes two rims.
  return pen.flat(oval(50, 50, 48), INK) + pen.flat(oval(50, 50, 45), pen.blend(60, '#fff0bd', GOLD, '#a36c2e')) +
    pen.flat(oval(50, 50, 39), dim(colour, 0.6)) +
    pen.flat(oval(50, 50, 37), pen.bloom(0.4, 0.3, 0.8, lit(colour, 0.5), colour, dim(colour, 0.5))) + picture;
}

/** A wheel of pearls that seems to turn while one waits. */
export const drawReel = (pen: Pen): string =>
  range(8)
    .map((i) => {
      // Sine for x and minus cosine for y start at the top and go clockwise in steps of 45
      // degrees: i = 2 lies at 86, 50.
      const [x, y] = [50 + 36 * Math.sin((i * Math.PI) / 4), 50 - 36 * Math.cos((i * Math.PI) / 4)];
      // Opacity grows from 2/9 to 9/9 and the radius from 4 to 9.6, so the last pearl leads and
      // the others fade behind it.
      return `<g opacity="${(i + 2) / 9}">${pen.ball(x, y, 4 + i * 0.8, GOLD, 2)}</g>`;
    })
    .join('');

/**
 * Each path is closed and lies around 50, 50, because drawEmblem shrinks it about that point to
 * get its border.
 */
const SHIELDS = [
  'M50 6Q68 18 88 16Q92 66 50 96Q8 66 12 16Q32 18 50 6Z',
  'M12 10H88V62Q82 84 50 96Q18 84 12 62Z',
  'M50 4L90 26V66L50 96L10 66V26Z',
  'M50 6Q96 6 94 50Q92 92 50 96Q8 92 6 50Q4 6 50 6Z',
  'M8 14Q28 22 50 8Q72 22 92 14Q84 40 90 62Q78 88 50 96Q22 88 10 62Q16 40 8 14Z',
];

/** The arms of a guild: a shield, a division, a beast or tool. */
export function drawEmblem(pen: Pen, seed = 0) {
  // The order of the throws is part of the result: one more or one less shifts those after it. A
  // seed other than 0 already saves the throw for the shield.
  const { dice } = pen;
  const [a, b] = [
    dice.pick(['#c8433a', '#3f6fb8', '#3a8a62', '#7a4ab0', '#d88a2c', '#3a3a58', '#2f8a98']),
    dice.pick(['#f0d9a8', '#e8b04a', '#d8e0ec', '#e88a9a', '#8fd0c0']),
  ];
  // A seed of 0 means that the dice choose. Others wrap round, so 7 takes 7 % 5 = 2, the third
  // shield.
  const shape = SHIELDS[(seed || dice.upTo(5)) % SHIELDS.length] ?? '';
  const half = dice.pick(
    [
      'M50 0H100V100H50Z', 'M0 40H100V66H0Z', 'M0 0L100 100H0Z', 'M36 0H64V100H36Z',
      'M0 0H50V50H0ZM50 50H100V100H50Z', 'M0 100L50 40L100 100Z',
    ],
  );
  const sign = dice.pick(
    ['dragon', 'swords', 'sun', 'moon', 'wings', 'lotus', 'star', 'fire', 'wave', 'skull', 'eye', 'bolt'] as const,
  );
  // The gold shape stays visible around the same shape at 0.86: an edge at x 12 moves to 50 - 38 *
  // 0.86 = 17.3.
  return pen.solid(shape, GOLD, { edge: 3 }) +
    pen.at(
      50, 50, pen.at(-50, -50, pen.solid(shape, a, { line: 1.6, edge: 4, inside: pen.flat(half, b, 0.85) })), 0, 0.86,
    ) +
    pen.at(50, 50, pen.at(-50, -50, drawSign(pen, sign, a)), 0, 0.56);
}

/** A badge of honour; a higher rank wears more. */
export function drawBadge(pen: Pen, rank: number) {
  // Colours repeat after 8 ranks, so 9 looks like 1 here, while the wings and the crown below go
  // by the full rank.
  const colour = rankColour(((rank - 1) % 8) + 1);
  // It reaches to the left of its zero point, from where a scale of -1 mirrors it for the right
  // side.
  const wing = pen.solid(
    'M0 0Q-20 -16 -40 -14Q-34 4 -18 8Q-30 10 -34 18Q-16 24 0 14Z', lit(colour, 0.55), { line: 2.4, edge: 2 },
  );
  // The remainder by 3 sets both size and cut: rank 4 gives 1, so a radius of 16 and 8 sides.
  const gem = pen.gem(50, 48, 14 + (rank % 3) * 2, colour, { sides: [6, 8, 4][rank % 3] ?? 6, line: 2.4 });
  // Wings come first to lie behind the star, the crown last to lie on top. Gold starts at rank 2,
  // wings at 3, the crown at 5.
  return (
    (rank > 2 ? pen.at(30, 52, wing) + pen.at(70, 52, wing, 0, [-1, 1]) : '') +
      pen.solid('M34 62L28 94L42 86L50 96L58 86L72 94L66 62Z', dim(colour, 0.1), { edge: 2.4 }) +
    pen.solid(
      star(50, 48, 34, pen.dice.between(0.72, 0.86), 6 + (rank % 5) * 2), rank > 1 ? GOLD : '#c9d3e2', { edge: 3 },
    ) +
      pen.solid(oval(50, 48, 23), mix(colour, INK, 0.25), { line: 2, edge: 2.6 }) + gem +
    (rank > 4 ? pen.solid('M32 20L28 2L41 11L50 -2L59 11L72 2L68 20Z', GOLD, { line: 2.4, edge: 2 }) : '')
  );
}

/** The sign of a man, or of a woman. */
export function drawSex(pen: Pen, isMan: boolean) {
  const [d, colour] = isMan ? [`${oval(40, 60, 24)}M58 42L86 14M62 12H88V38`, '#5ab0f4'] : [`${oval(50, 36, 25)}M50 62V94M32 78H68`, '#f47aa8'];
  // The same path twice, 20 wide and then 11, leaves an outline of 4.5 on either side.
  return pen.stroke(d, INK, 20) + pen.stroke(d, colour, 11);
}

/** The frame around a player's head: a ring with something of its own. */
export function drawHeadFrame(pen: Pen) {
  const { dice } = pen;
  const colour = dice.pick(['#d8483c', '#4a86c8', '#58a858', '#8a5fd6', '#e8a33a', '#d8608a', '#3a9fa0', '#8a96b0']);
  const metal = dice.pick([GOLD, '#cbd6e6', '#d8a070']);
  const ring = `${oval(50, 50, 47)}${oval(50, 50, 37)}`;
  // With evenodd the inner of two ovals in one path becomes a hole, so the head behind the frame
  // stays visible.
  const hoop = (d: string, fill: string) => `<path d="${d}" fill="${fill}" fill-rule="evenodd"/>`;
  // The dice pick a function and only that one is called, at the end of the list, so the other
  // ornaments are never built.
  const studs = dice.pick([
    () =>
      range(8).map(
        (i) => pen.at(50, 50, pen.gem(0, -42, 5, i % 2 ? colour : lit(colour, 0.3), { sides: 6, line: 1.8 }), i * 45),
      ).join(''),
    () =>
      pen.at(
        50, 94,
        [-1, 1].map(
          (s) =>
            pen.at(
              0, 0,
              range(5).map(
                (i) =>
                  pen.at(
                    -8 - i * 9, -i * i * 1.6,
                    pen.solid('M0 0Q-10 -6 -16 2Q-8 8 0 0Z', mix('#6aa84a', colour, 0.3), { line: 1.6, edge: 1.2 }),
                    i * 17 - 8,
                  ),
              ).join(''),
              0, [s, 1],
            ),
        ).join(''),
      ) +
        pen.gem(50, 92, 8, colour, { line: 2 }),
    () =>
      pen.solid('M34 12L28 -6L41 3L50 -10L59 3L72 -6L66 12Q50 4 34 12Z', GOLD, { line: 2.4, edge: 2 }) +
        pen.ball(50, 4, 3.4, colour, 1.4),
    () =>
      [1, -1].map(
        (s) =>
          pen.at(
            50, 56,
            range(3).map(
              (i) =>
                pen.at(
                  37 + i * 2, 12 - i * 12,
                  pen.solid('M-2 4Q-4 -14 14 -24Q18 -8 6 8Z', lit(colour, 0.3 + i * 0.15), { line: 2, edge: 1.6 }),
                  8 - i * 12,
                ),
            ).join(''),
            0, [s, 1],
          ),
      ).join('') +
        pen.gem(50, 8, 7, colour, { sides: 6, line: 2 }),
    () =>
      range(3).map(
        (i) => pen.at(50, 50, pen.solid(star(0, -42, 9, 0.5, 5), '#ffd34a', { line: 2, edge: 1.4 }), i * 32 - 32),
      ).join(''),
    () =>
      range(6).map(
        (i) =>
          pen.at(
            50, 50,
            pen.at(
              0, -43,
              range(5).map(
                (k) => pen.flat(oval(Math.cos(k * 1.257) * 4.6, Math.sin(k * 1.257) * 4.6, 4), lit(colour, 0.45)),
              ).join('') +
                pen.flat(oval(0, 0, 2.6), '#ffe27a'),
            ),
            i * 60 + 30,
          ),
      ).join(''),
  ])();
  // From the outside in, ink reaches from 49.5 to 34.5, metal from 47 to 37 and colour from 44 to
  // 40. The two blends run 180 degrees apart, so light falls on the coloured groove from the other
  // side.
  return hoop(`${oval(50, 50, 49.5)}${oval(50, 50, 34.5)}`, INK) +
    hoop(ring, pen.blend(55, lit(metal, 0.6), metal, dim(metal, 0.35))) +
    hoop(`${oval(50, 50, 44)}${oval(50, 50, 40)}`, pen.blend(235, lit(colour, 0.4), colour, dim(colour, 0.4))) +
    studs;
}

/** The stars of a star rank, 1 to 21, in a field of 150 by 34. */
export function drawStars(pen: Pen, rare: number) {
  // Each step starts after its first number, and the list must rise, because the last step that
  // fits is taken. The middle number is not read.
  const steps = [
    [0, 5, '#ffc53c'], [5, 3, '#ff7a4a'], [8, 3, '#c07af6'], [11, 3, '#ff5a5a'], [14, 5, '#4cc8f0'],
    [19, 1, '#ffe27a'], [20, 9, '#ff8ad0'],
  ] as const;
  // A rank of 8 is not above 8, so it still belongs to the step from 5 and has 3 stars; 9 starts
  // the next colour with one. A rank of 0 or less falls back to the first step.
  const [from, , colour] = steps.findLast(([start]) => rare > start) ?? steps[0];
  const count = Math.max(1, Math.min(5, rare - from));
  const big = from >= 19;
  const size = big ? 17 : 14;
  return range(count).map((i) => {
    // Centres the row on 75 whatever its count: three stars stand at 47, 75 and 103.
    const x = 75 + (i - (count - 1) / 2) * 28;
    return (big ? pen.halo(x, 17, 26, colour, 0.8) : '') +
      pen.solid(star(x, 18, size, 0.52, big ? 8 : 5), colour, { line: 2, edge: 2, relief: 0.8 }) +
      pen.shine(x - 4, 13, 3, 1.4);
  }).join('');
}

/** Words in gold as titles have them. */
export function drawWords(
  pen: Pen, text: string, size: number,
  colours: readonly [light: Colour, low: Colour, ink: Colour] = ['#fff6cf', '#f8b83c', '#5a2414'],
) {
  const width = textWidth(text, size) + size * 0.8;
  const height = Math.round(size * 1.6);
  const [x, y] = [width / 2, height * 0.71];
  const gold = pen.blend(90, `${colours[0]}/1/0.15`, `${colours[1]}/1/0.85`);
  // A dark copy lies 0.07 of the size lower and comes first, so that it shows as a shadow under
  // the gold.
  const drawing =
    pen.at(
      0, size * 0.07,
      pen.words(text, x, y, size, { colour: colours[2], ink: colours[2], line: size * 0.11, spaced: size * 0.06 }),
    ) +
    pen.words(text, x, y, size, { colour: gold, ink: colours[2], line: size * 0.09, spaced: size * 0.06 });
  return { width: Math.round(width), height, drawing };
}

/**
 * An estimate, not a measurement: a letter beyond code 255 counts 1.06 of the size, others 0.66.
 * One of each at size 50 gives 1.72 * 50 = 86.
 */
export const textWidth = (text: string, size: number) =>
  [...text].reduce((sum, letter) => sum + (letter.charCodeAt(0) > 255 ? 1.06 : 0.66), 0) * size;
