/*
 * Paints three interiors as strings of markup: a scene function takes a pen, the picture's width
 * and height and the name of an air, and joins what the pen returns into one string. Later pieces
 * cover earlier ones, so the sums run from the back wall over floor and furniture to the darkened
 * corners. The air only tints a few base colours through AIRS. Random details draw on the shared
 * pen.dice, so a draw that is added or moved can change the details after it.
 */
import { type Colour, dim, GOLD, INK, lit, mix, WOOD } from '../colours';
import { box, oval, type Pen, polygon, range, star } from '../Pen';
import { AIRS } from './airs';
import { boards, glow, hangingLantern, motes } from './pieces';
import type { Place } from './Place';

/**
 * The middle stays clear and the dark tone rises to 0.68 at the outside. The scenes add it last,
 * since anything painted after it would stand out undimmed.
 */
const corners = (pen: Pen, w: number, h: number) => pen.flat(box(0, 0, w, h), pen.bloom(0.5, 0.45, 0.8, '#120a18/0', '#120a18/0.12', '#120a18/0.68'));

/**
 * Eleven joints fan out from the middle: they start 0.1 w apart at y and end 0.36 w apart at h, so
 * the one with i = 5 is upright and the first runs from x = 0 to -1.3 w. The cross joints lie 26,
 * 55, 118 and 215 below y, and so on; their gaps of 29, 63 and 97 grow by 34 each time, which
 * makes the floor recede.
 */
const tiles = (pen: Pen, w: number, y: number, h: number, colour: Colour) =>
  pen.flat(box(0, y, w, h - y), pen.blend(90, lit(colour, 0.2), colour, dim(colour, 0.5))) +
  range(11).map((i) => pen.stroke(`M${w / 2 + (i - 5) * w * 0.1} ${y}L${w / 2 + (i - 5) * w * 0.36} ${h}`, dim(colour, 0.55), 3, 0.6)).join('') +
  range(7).map((i) => pen.stroke(`M0 ${y + 26 + i * i * 17 + i * 12}H${w}`, dim(colour, 0.55), 2.4 + i * 0.4, 0.6)).join('');

/** Walls of books up to the ceiling. */
export const library: Place = (pen, w, h, name) => {
  const carpet = mix('#8a3040', AIRS[name].sky[1] ?? '#8a3040', 0.6);
  const y = h * 0.56;
  const wood = '#8a5636';
  const covers = ['#b8433a', '#3f6fa8', '#4a8a62', '#c8903a', '#7a4a9a', '#d8c39a', '#3a8a94', '#a85a3a'];
  const shelf = (x: number, width: number, rows: number, top: number) => {
    // The frame ends at y + 30 whatever the top is, and the rows share the space down to that
    // line. With y = 560, top = 330 and 4 rows, a row is 65 high. The floor is painted later from
    // y + 24 and hides the lowest strip.
    const high = (y + 30 - top) / rows;
    return pen.solid(box(x - 10, top - 16, width + 20, y + 46 - top, 5), wood, { edge: 4 }) + range(rows).map((row) => {
      const foot = top + (row + 1) * high - 8;
      let at = x + 3;
      let books = '';
      // Within this limit the thinnest book of 10 still fits before x + width - 2; a thicker one
      // ends the row through the break. Otherwise `at` moves on by at least 11.5, so the loop
      // ends.
      while (at < x + width - 12) {
        const thick = pen.dice.between(10, 22);
        // At most 0.84 of the row, which stays within the back panel's height of high - 10 as long
        // as a row is 62.5 or more.
        const tall = high * pen.dice.between(0.6, 0.84);
        const colour = pen.dice.pick(covers);
        if (at + thick > x + width - 2) break;
        // About one slot in twelve holds a ball. It reaches to at + 27, but `at` moves on by 23.5
        // at most, so the next book overlaps its right edge.
        books += pen.dice.chance(0.08)
          ? pen.ball(at + 14, foot - 14, 13, lit(colour, 0.2), 2)
          : pen.flat(box(at, foot - tall, thick, tall, 2), pen.blend(0, lit(colour, 0.3), colour, dim(colour, 0.4))) +
            pen.flat(box(at, foot - tall * 0.78, thick, 4), GOLD, 0.8) + pen.stroke(`M${at} ${foot - tall}v${tall}`, INK, 1.4, 0.6);
        at += thick + 1.5;
      }
      return pen.flat(box(x, foot - high + 10, width, high - 10), '#2c1620') + books +
        pen.solid(box(x - 4, foot, width + 8, 10, 2), lit(wood, 0.15), { line: 2, edge: 2 });
    }).join('');
  };
  const x = w / 2;
  // Steps of 0.785 are about an eighth of a turn. The bars are 112 long, slightly more than the
  // glass radius of 110, and so end on the frame without a gap.
  const glass = range(8).map((i) => pen.stroke(`M${x} ${h * 0.2}L${x + Math.cos(i * 0.785) * 112} ${h * 0.2 + Math.sin(i * 0.785) * 112}`,
    '#6a4030', 6)).join('');
  return (
    pen.flat(box(0, 0, w, y), pen.blend(90, '#3a2030', '#6a3e38', '#9a6248')) + pen.halo(x, h * 0.2, w * 0.7, '#ffe0a0', 0.8) +
    pen.solid(oval(x, h * 0.2, 124), '#7a4a34', { edge: 4 }) +
      pen.flat(oval(x, h * 0.2, 110), pen.bloom(0.5, 0.5, 0.6, '#fffbe0', '#a8dcf0', '#5a8ad0')) + glass +
      pen.stroke(oval(x, h * 0.2, 54), '#6a4030', 6) + pen.solid(star(x, h * 0.2, 24, 0.5, 8), GOLD, { line: 2.4, edge: 2 }) +
    shelf(x - 128, 256, 4, h * 0.33) + shelf(14, w * 0.27, 8, 60) + shelf(w * 0.73 - 14, w * 0.27, 8, 60) +
    boards(pen, w, y + 24, h, '#9a6240') +
    pen.solid(oval(x, h * 0.76, w * 0.46, h * 0.085), carpet,
      { line: 4, edge: 5, inside: pen.stroke(oval(x, h * 0.76, w * 0.4, h * 0.07), GOLD, 6) +
        pen.stroke(oval(x, h * 0.76, w * 0.24, h * 0.042), '#e0a06a', 5) +
        pen.at(x, h * 0.76, pen.flat(star(0, 0, 90, 0.5, 8), lit(carpet, 0.2)), 0, [1, 0.36]) }) +
    pen.at(w * 0.235, y + 70, pen.tube('M-30 0L30 -420M24 12L84 -408', '#c88a4c', 11) +
      range(8).map((i) => pen.tube(`M${-22 + i * 7.4} ${-46 - i * 50}l54 12`, '#c88a4c', 8, 2.4)).join('')) +
    pen.at(w * 0.86, y + 150, pen.solid('M-110 0L-86 -66H86L110 0Z', '#a86a3e', { edge: 4 }) +
      pen.solid(box(-104, 0, 208, 22, 4), '#7a4a2c', { edge: 3 }) + pen.tube('M-84 22V96M84 22V96', '#7a4a2c', 14) +
      pen.solid('M-50 -18L-46 -52Q-22 -62 0 -50Q22 -62 46 -52L50 -18Q24 -28 0 -16Q-24 -28 -50 -18Z', '#fff4d8',
        { edge: 3, inside: pen.stroke('M0 -50V-16M-38 -44H-12M-38 -36H-12M12 -44H38M12 -36H38', '#a88a6a', 2.6) }) +
      pen.halo(80, -84, 90, '#ffc45a', 0.9) + pen.solid(box(72, -68, 14, 40, 3), '#fff8e4', { line: 2.4, edge: 1.6 }) +
        pen.flat('M79 -92Q90 -76 79 -68Q68 -76 79 -92Z', '#ff9a2c')) +
    range(4).map((i) => pen.at(w * [0.36, 0.62, 0.42, 0.66][i]!, h * (0.42 + i * 0.035),
      pen.solid('M-20 -12L16 -18L22 12L-14 18Z', '#fff2cc', { line: 2.4, edge: 1.6 }), i * 27)).join('') +
      motes(pen, w, h * 0.7, 40, ['#ffe9a8'], 7) + corners(pen, w, h)
  );
};

/** The treasury: a round door, and more gold than one can count. */
export const vault: Place = (pen, w, h, name) => {
  const y = h * 0.52;
  const x = w / 2;
  const wall = mix('#4a4272', AIRS[name].sky[1] ?? '#4a4272', 0.4);
  // The door is built around its own centre: a part is drawn pointing upwards and then turned. The
  // bolts stand at 22.5, 67.5 and so on, the red-tipped spokes at 45, 135 and so on, so a spoke
  // falls midway between two bolts. The hub comes after the spokes and hides where they meet.
  const door = pen.at(
    x, y - 190,
    pen.halo(0, 0, 330, '#ffd24a', 0.6) + pen.solid(oval(0, 0, 186), '#6a6f9a', { edge: 6 }) +
      range(16).map((i) => pen.at(0, 0, pen.ball(0, -170, 8, '#c8d0e4', 2), i * 22.5)).join('') +
      pen.solid(oval(0, 0, 152), '#c8963c', { edge: 6, paint: pen.bloom(0.4, 0.3, 0.9, '#ffe9a0', '#d8a040', '#8a5424') }) +
        pen.stroke(oval(0, 0, 122), '#8a5424', 5) +
      range(8).map((i) => pen.at(0, 0, pen.solid(box(-10, -128, 20, 44, 6), '#aab4cc', { line: 2.6, edge: 2.4 }), i * 45 + 22.5)).join('') +
      range(4).map((i) => pen.at(0, 0, pen.tube('M0 0V-84', '#dce4f0', 13) + pen.ball(0, -84, 14, '#e8483c'), i * 90 + 45)).join('') +
        pen.solid(oval(0, 0, 40), '#eef2fa', { edge: 4 }) + pen.solid(star(0, 0, 26, 0.5, 5), GOLD, { line: 2.4, edge: 2 }),
  );
  const heap = (at: number, foot: number, size: number) => {
    // Sorted with the topmost coins first, since y grows downwards; lower coins then lie in front
    // of those behind them.
    const coins = range(70).map(() => {
      const k = pen.dice.between(-1, 1);
      // The limit on the height falls to 0 at both ends of the heap. At k = 0.5 it is 1 - 0.38 =
      // 0.62, or 93 of the 150; at k = 1 or -1 the coin lies on the ground.
      const up = (1 - Math.abs(k) ** 1.4) * pen.dice.next();
      return [k * 170, -up * 150] as const;
    }).sort((a, b) => a[1] - b[1]);
    const jewel = (jx: number, jy: number, colour: Colour) => pen.gem(jx, jy, 20, colour, { sides: 6, line: 2.6 });
    return pen.at(
      at, foot,
      pen.halo(0, -60, 230, '#ffcf4a', 0.5) + pen.solid('M-190 10Q-120 -30 -80 -100Q-20 -180 40 -130Q110 -60 190 10Z', '#d8962c', { edge: 5 }) +
        coins.map(([cx, cy]) => pen.at(cx, cy, pen.flat(oval(0, 3, 17, 9), '#7a4a18') +
          pen.flat(oval(0, 0, 16, 8), pen.blend(30, '#fff0a8', '#f2b63c', '#c07a24')))).join('') +
        jewel(-60, -50, '#e2485a') + jewel(50, -84, '#4aa8f0') + jewel(10, -26, '#5ac87a') + jewel(110, -26, '#b06be0'),
      0, size,
    );
  };
  const pillar = (at: number) =>
    pen.flat(box(at - 34, 0, 68, y + 30), pen.blend(0, lit(wall, 0.35), lit(wall, 0.1), dim(wall, 0.45))) +
      [70, y - 50].map((top) => pen.solid(box(at - 42, top, 84, 26, 5), GOLD, { line: 2.6, edge: 3 })).join('') +
      pen.solid(box(at - 46, y + 4, 92, 40, 8), '#6a6498', { edge: 4 });
  // The wall stones have a fixed size: 6 columns of 140, with odd rows moved left by half a stone,
  // reach at least to 770, and 8 rows of 110 reach 880, so a larger wall needs higher counts. The
  // floor covers the pillars' bases below y + 20. The heaps are ordered by their foot, from y +
  // 110 to y + 390, so that nearer ones lie in front.
  return (
    pen.flat(box(0, 0, w, y + 30), pen.blend(90, dim(wall, 0.6), wall, lit(wall, 0.2))) +
    range(8).flatMap((row) => range(6).map((i) => pen.stroke(box(i * 140 - (row % 2) * 70, row * 110, 140, 110, 4), dim(wall, 0.5), 4,
      0.5))).join('') +
      door + pillar(w * 0.07) + pillar(w * 0.93) +
    tiles(pen, w, y + 20, h, lit(wall, 0.1)) + glow(pen, x, y + 130, w * 0.42, '#ffd24a') + heap(w * 0.13, y + 110, 1) +
      heap(w * 0.9, y + 120, 1.1) + heap(w * 0.02, y + 350, 1.15) + heap(w * 1, y + 390, 1.1) +
    hangingLantern(pen, w * 0.22, h * 0.12, 30, '#f0b03a') + hangingLantern(pen, w * 0.78, h * 0.12, 30, '#f0b03a') +
      range(24).map(() => pen.spark(pen.dice.between(0, w), pen.dice.between(h * 0.2, h * 0.8), pen.dice.between(5, 15), '#fff6c8', 0.9)).join('') +
      corners(pen, w, h)
  );
};

/** A smithy around its fire. */
export const forge: Place = (pen, w, h, name) => {
  const y = h * 0.53;
  const x = w / 2;
  const brick = mix('#6c4048', AIRS[name].rock, 0.4);
  const iron = '#66708c';
  // Bricks of 86 by 52 on a grid of 92 by 58 leave joints of 6. About three in ten are left out
  // and show the plain wall; the second draw, for light or dark, happens only when a brick is
  // there.
  const bricks = range(15).flatMap((row) => range(9).map((i) => pen.dice.chance(0.7) ? pen.flat(box(i * 92 - (row % 2) * 46 + 3, row * 58 +
    3, 86, 52, 5),
    pen.dice.chance(0.5) ? lit(brick, 0.1) : dim(brick, 0.15), 0.6) : '')).join('');
  // The origin is the foot of the hearth. The big flame is listed last so that it stands in front;
  // at 1.3 its 150 become 195, and from its foot at 6 it reaches -189, still below the crown of
  // the mouth at -256. The iron ledge comes afterwards and covers the foot of flames and masonry.
  const fire = pen.at(
    x, y + 20,
    pen.halo(0, -150, 420, '#ff8a2c', 0.75) + pen.solid('M-210 20V-210Q-200 -330 -110 -350L-80 -860H80L110 -350Q200 -330 210 -210V20Z', '#7c6a74', {
      edge: 7, inside: range(9).map((i) => pen.stroke(`M-230 ${-40 - i * 62}H230`, '#4c3c48', 4, 0.6)).join('') +
        range(9).map((i) => pen.stroke(`M${-150 + (i % 2) * 60} ${-40 - i * 62}v62M${20 + (i % 2) * 60} ${-40 - i * 62}v62`, '#4c3c48', 4,
          0.6)).join(''),
    }) + pen.solid('M-140 10V-150Q-130 -250 0 -256Q130 -250 140 -150V10Z', '#3a1a1c',
      { line: 8, ink: iron, edge: 0, paint: pen.bloom(0.5, 0.8, 0.8, '#fff2a0', '#ff8a24', '#8a1c14') }) +
      [[-70, 0.9], [60, 0.85],
        [0, 1.3]].map(([fx, k]) => pen.at(fx!, 6,
          pen.flat('M0 -150Q26 -100 50 -76Q74 -30 44 0H-44Q-74 -30 -48 -74Q-34 -58 -22 -64Q-30 -108 0 -150Z', '#ff6a1c') +
          pen.flat('M0 -90Q28 -52 24 -20Q14 0 -14 0Q-34 -24 0 -90Z', '#ffe27a'), 0, k!)).join('') +
      pen.solid(box(-230, 4, 460, 34, 6), iron, { edge: 4 }) +
        pen.solid(box(-150, -322, 300, 40, 6), iron,
          { edge: 4, inside: range(7).map((i) => pen.ball(-130 + i * 43, -302, 6, lit(iron, 0.4), 1.6)).join('') }),
  );
  const rack = (at: number) =>
    pen.tube(`M${at - 84} ${y - 250}H${at + 84}M${at - 84} ${y - 90}H${at + 84}`, WOOD, 12) +
      [-56, 0, 56].map((dx, i) => pen.at(at +
        dx, y - 170, pen.solid(i === 1 ? 'M-8 80V-60L0 -118L8 -60V80Z' : 'M-9 70V-70L0 -96L9 -70V70Z', '#c6d2e4',
          { edge: 2.6, inside: pen.flat('M0 -130H20V90H0Z', '#7c8aa6', 0.7) }) +
        pen.solid(box(-24, 66, 48, 11, 4), GOLD, { line: 2.6, edge: 2 }) +
        pen.solid(box(-5, 76, 10, 34, 3), '#a8443a', { line: 2.4, edge: 1.6 }))).join('');
  // The length is rounded to whole links of 22: 160 gives 7. A link is 26 high, so neighbours
  // overlap by 4. Steel of width 4 over ink of width 8 leaves an outline of 2 on both sides.
  const chain = (at: number, long: number) => range(Math.round(long / 22)).map((i) => pen.stroke(oval(at, i * 22, i % 2 ? 4 : 8, 13), INK, 8) +
    pen.stroke(oval(at, i * 22, i % 2 ? 4 : 8, 13), '#8a94ac', 4)).join('');
  // The sparks are scattered without dice: (i * 37) % 44 gives 0, 37, 30, 23 and so on, an uneven
  // row that does not change between calls.
  const anvil = pen.at(
    w * 0.2, y + 230,
    pen.solid(box(-54, 6, 108, 62, 8), '#8a5a3a', { edge: 4, inside: pen.stroke('M-60 24H60M-60 46H60', iron, 8) }) +
      pen.solid('M-100 -70H66Q92 -70 104 -90V-52Q76 -40 44 -42L52 -8H64V8H-54V-8H-38L-32 -42Q-80 -40 -100 -70Z', '#7f8aa6', { edge: 5 }) +
        pen.at(6, -76, pen.solid('M-54 -6H40L60 0L40 6H-54Z', '#ff9a3a', { line: 2.6, edge: 0, paint: pen.blend(0, '#ff5a1c', '#ffe27a') })) +
        range(9).map((i) => pen.stroke(`M${24 + i * 4} -88L${34 + i * 10} ${-104 - ((i * 37) % 44)}`, '#ffd65a', 3.4)).join(''),
    0, 1.05,
  );
  const tub = pen.at(w * 0.85, y +
    220, pen.solid('M-72 -70H72L60 30H-60Z', '#9a6238',
      { edge: 4, inside: pen.flat(box(-80, -50, 160, 12), iron) + pen.flat(box(-80, -2, 160, 12), iron) }) +
    pen.solid(oval(0, -70, 72, 20), '#4a9ac8', { edge: 3 }) + pen.stroke('M-20 -92Q-34 -120 -16 -144M14 -92Q0 -124 18 -156', '#ffffff', 8, 0.4));
  return (
    pen.flat(box(0, 0, w, y + 50), pen.blend(90, dim(brick, 0.65), brick)) + bricks + fire + rack(w * 0.12) + rack(w * 0.88) +
      chain(w * 0.26, h * 0.16) + chain(w * 0.74, h * 0.12) +
    pen.solid(polygon([[w * 0.26 - 26, h * 0.17], [w * 0.26 + 26, h * 0.17], [w * 0.26 + 18, h * 0.2], [w * 0.26 - 18, h * 0.2]]), iron,
      { edge: 3 }) +
    tiles(pen, w, y + 40, h, mix('#5c4450', brick, 0.4)) + glow(pen, x, y + 130, w * 0.55, '#ff8a2c') + anvil + tub +
      motes(pen, w, h * 0.85, 70, ['#ffb45c', '#ffe27a', '#ff7a3a'], 5) + corners(pen, w, h)
  );
};
