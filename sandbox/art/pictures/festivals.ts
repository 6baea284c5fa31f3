/*
 * Paints the pieces of several festivals: a fir with its lamps and top star, a wishing tree with
 * its cards, a garden bed with plants, and the backgrounds behind them. The rules at the end turn
 * the captured part of a picture's name into a colour, a state, a kind or a stage, and hand it to
 * a function that returns the painter. The fir takes its size and the course of its garlands from
 * the activity's own module, so a change there moves the ropes here too. Needles and petals are
 * strewn with the pen's dice.
 */
import { FIR, GARLANDS, onGarland } from '../../../src/activity/festival/lamps';
import { type Colour, dim, GOLD, lit } from '../colours';
import { box, oval, type Pen, range, star } from '../Pen';
import { drawPlace } from '../scenes/places';
import { type Rule, sketch } from '../sketch';

const NEEDLES = '#2f7a5c';
/**
 * Names count these from 1. A digit without a colour, such as 0 or 6, finds nothing and gives the
 * dark lamp.
 */
const LAMP_COLOURS = ['#e8483c', '#f6b43a', '#4aa8e8', '#b06be0', '#5ac46a'] as const;

/** Boughs from side to side, their tips low; snow lies on them. */
function tier(pen: Pen, x: number, top: number, foot: number, half: number): string {
  const tips = range(9).map((i) => (i - 4) / 4), step = half / 4, high = foot - top;
  const edge = tips.map((k, i) => {
    // The outer tips rise 34 above the foot and every second tip hangs 12 lower. Each later curve
    // ends 6 above its tip, so the last one stops at foot - 40, the same height at which the left
    // side comes down; that keeps both flanks alike.
    const px = x + k * half, py = foot - Math.abs(k) ** 1.6 * 34 + (i % 2 ? 12 : 0);
    return i ? `Q${px - step * 0.5} ${py + 20} ${px} ${py - 6}` : `L${px} ${py}`;
  });
  const shape = `M${x} ${top}Q${x - half * 0.36} ${top + high * 0.66} ${x - half} ${foot - 40}${edge.join('')}Q${x + half * 0.36} ${top + high * 0.66} ${x} ${top}Z`;
  const needles = range(30).map(() => {
    // The spread is multiplied by the depth, so needles keep to the widening shape: with a half
    // width of 262 they reach at most 79 from the middle near the top, and 207 near the foot.
    const k = pen.dice.between(-0.86, 0.86), part = pen.dice.between(0.35, 0.92), px = x + k * half * part;
    return pen.stroke(`M${px} ${top + high * part}l${k * 16} 18`, pen.dice.chance(0.5) ? lit(NEEDLES, 0.35) : dim(NEEDLES, 0.4), 3, 0.5);
  });
  // The snow is drawn for the right tip, running inwards and up; a negative width factor mirrors
  // it for the left. Wider tiers carry more: a half width of 262 gives a factor of about 1.12, one
  // of 102 about 0.74.
  const snow = [-1, 1].map((side) => pen.at(x + side * half * 0.99, foot - 42,
    pen.flat('M0 2Q-10 -12 -26 -16Q-50 -28 -74 -46Q-52 -22 -44 -14Q-40 -2 -30 -6Q-24 8 -14 0Q-6 10 0 2Z', pen.blend(90, '#ffffff', '#cfe2f6')), 0, [side * (0.5 + half / 420), 0.5 + half / 420]));
  // Darkens the upper 36 hundredths of the tier, where the tier above overhangs it.
  const shade = pen.flat(box(x - half, top, half * 2, high * 0.36), dim(NEEDLES, 0.6), 0.45);
  return pen.solid(shape, NEEDLES, { line: 3.4, ink: '#16382f', edge: 7, inside: shade + needles.join('') }) + snow.join('');
}

const fir = (pen: Pen): string => {
  const x = FIR.width / 2, { height } = FIR;
  // Top, foot and half width, the lowest tier first, so that each higher one overlaps the one
  // beneath. The ropes follow after all tiers, or the boughs would hide them.
  const tiers = [[430, 648, 262], [340, 560, 226], [252, 470, 186], [168, 382, 146], [84, 288, 102]] as const;
  // Seventeen samples, from 0 to 1 with both ends, joined by straight pieces. The rope runs 16
  // above the points that onGarland gives, so anything placed on those points hangs below it.
  const ropes = GARLANDS.map((garland) =>
    pen.stroke(`M${range(17).map((i) => onGarland(garland, i / 16)).map((at) => `${at.x} ${at.y - 16}`).join('L')}`, '#e8c05a', 3.4));
  return tiers.map(([top, foot, half]) => tier(pen, x, top, foot, half)).join('') + ropes.join('') +
    pen.flat(oval(x, height - 26, 246, 40), pen.bloom(0.5, 0.35, 0.62, '#ffffff', '#f2f7ff', '#dce8f8/0.9', '#dce8f8/0'));
};

/** A small glass lamp on its thread, 56 by 64; a dark one waits. */
const glassLamp = (colour: Colour | null) => (pen: Pen): string => {
  const tone = colour ?? '#56607c', bulb = oval(28, 36, 13, 16);
  const glass = colour ? { line: 2, edge: 2, paint: pen.bloom(0.45, 0.45, 0.7, '#fffbe0', lit(colour, 0.25), colour) } : { line: 2, edge: 2, relief: 0.3 };
  // The halo's radius of 28 around 28, 36 just reaches the sides and the bottom of the 56 by 64
  // picture; a larger one would be cut off.
  return (colour ? pen.halo(28, 36, 28, lit(colour, 0.3), 0.95) : '') + pen.solid(bulb, tone, glass) +
    pen.solid(box(21, 15, 14, 8, 3), colour ? GOLD : '#8a7a5a', { line: 1.8, edge: 1.4 }) + pen.shine(23, 30, 4, 2.4, -40, colour ? 0.9 : 0.35);
};

/** What stands on the top, 132 by 132. */
const topStar = (isLit: boolean) => (pen: Pen): string => {
  const tone = isLit ? '#ffd24a' : '#6a7090';
  return (isLit ? pen.halo(66, 66, 66, '#ffe27a', 1) : '') + pen.solid(star(66, 66, 38, 0.46), tone, { line: 3, edge: 4 }) +
    (isLit ? pen.spark(66, 60, 15, '#ffffff', 0.9) : '');
};

const BARK = '#8a5a48';

/** A cloud of petals. */
const crown = (pen: Pen, x: number, y: number, size: number, colour: Colour): string => {
  const puffs = [[-62, 16, 46], [64, 14, 48], [-26, -26, 52], [34, -30, 50], [2, 18, 56]] as const;
  const petals = range(22).map(() => pen.flat(oval(pen.dice.between(-96, 98), pen.dice.between(-66, 52), 5.4, 3.6), pen.dice.chance(0.6) ? '#ffffff' : lit(colour, 0.4), 0.8));
  // Two passes on purpose: first all puffs in a dark tone and 3.4 larger, then all in colour. The
  // dark then shows only around the whole cloud, not where puffs overlap.
  return pen.at(x, y, puffs.map(([px, py, r]) => pen.flat(oval(px, py, r + 3.4, r * 0.86 + 3.4), dim(colour, 0.62))).join('') +
    puffs.map(([px, py, r]) => pen.flat(oval(px, py, r, r * 0.86), pen.bloom(0.36, 0.26, 0.85, lit(colour, 0.62), colour, dim(colour, 0.24)))).join('') + petals.join(''), 0, size);
};

/** An old tree in blossom, 720 by 800: its boughs bear what is wished. */
const wishTree = (pen: Pen): string => {
  const boughs = ['M350 420Q250 330 110 330', 'M362 420Q470 320 614 340', 'M350 330Q280 220 190 170', 'M366 330Q440 220 540 170', 'M358 330Q350 230 364 130'];
  // The crown of size 1.7 reaches about 10 above the tree's own zero line. The rule therefore
  // shifts the tree down by 40, which also brings the foot of the trunk from 760 to 800, the
  // picture's height.
  const back = [[110, 214, 1.25], [612, 222, 1.3], [362, 120, 1.7], [220, 130, 1.3], [506, 126, 1.35]] as const;
  const front = [[60, 318, 0.72], [664, 326, 0.76], [250, 236, 0.86], [470, 240, 0.9], [364, 128, 0.8], [362, 262, 0.98]] as const;
  const trunk = 'M232 760Q312 712 318 590Q318 480 338 380Q348 340 340 290H386Q382 340 394 384Q420 480 412 590Q416 712 496 760Z';
  const grain = [[344, 700, 356, 420], [378, 728, 372, 460], [398, 690, 388, 440]] as const;
  // The trunk and boughs stand between two layers of blossom, which gives the tree its depth. The
  // first two boughs are the low ones and are thicker.
  return pen.flat(oval(364, 748, 250, 22), '#1b2047', 0.3) +
    back.map(([x, y, size]) => crown(pen, x, y, size, '#e8809c')).join('') + boughs.map((d, i) => pen.tube(d, BARK, i < 2 ? 26 : 20, 4)).join('') +
    pen.solid(trunk, BARK, { line: 4, ink: '#3a2024', edge: 8 }) +
    grain.map(([x, y, to, up]) => pen.stroke(`M${x} ${y}Q${x - 12} ${(y + up) / 2} ${to} ${up}`, '#5a342c', 4, 0.45)).join('') +
    pen.tube('M318 566Q366 590 414 564', '#d8483c', 12, 3) + pen.solid(star(366, 582, 17, 0.62, 6), GOLD, { line: 2.4, edge: 2 }) +
    front.map(([x, y, size]) => crown(pen, x, y, size, '#f49ab2')).join('');
};

/** A card on a ribbon, 132 by 190: bare wood, or red once the wish is made; a golden one has come true. */
const card = (kind: string) => (pen: Pen): string => {
  // Any kind other than made or granted gets the bare wood, but only bare itself gets the brown
  // band.
  const tone = { made: '#d8402e', granted: '#f2b63c' }[kind] ?? '#d8a468', band = kind === 'bare' ? '#8a5a30' : GOLD;
  const glow = kind === 'granted' ? pen.halo(66, 96, 66, '#ffe27a', 1) : '';
  return glow + pen.stroke('M66 0V26', kind === 'bare' ? '#a8763c' : '#ffd25a', 4) +
    pen.solid('M28 22H104L116 38V140Q66 152 16 140V38Z', tone, { line: 3, edge: 4, inside: range(4).map((i) => pen.stroke(`M${26 + i * 26} 20Q${32 + i * 24} 90 ${24 + i * 28} 150`, dim(tone, 0.3), 2, 0.35)).join('') }) +
    pen.stroke('M33 32H99L107 44V132Q66 141 25 132V44Z', band, 2.6, 0.9) + pen.ball(66, 26, 6, band, 2) +
    pen.stroke('M66 147V158', band, 3) + pen.solid(oval(66, 161, 7), band, { line: 2, edge: 1.6 }) +
    [-6, 0, 6].map((dx) => pen.stroke(`M${66 + dx * 0.5} 166L${66 + dx * 1.3} 186`, kind === 'bare' ? '#b88a58' : '#ff7a5a', 3.4)).join('');
};

/** A bed in the garden, 210 by 116. */
const bed = (pen: Pen): string => {
  const soil = 'M34 18H176L204 92Q105 108 6 92Z';
  // Each row starts 5 further out and lies 16 lower than the last, following the slanting sides of
  // the soil: from 28 to 182 at the back, from 13 to 197 at the front.
  const rows = range(4).map((i) => pen.stroke(`M${28 - i * 5} ${34 + i * 16}Q105 ${42 + i * 17} ${182 + i * 5} ${34 + i * 16}`, i % 2 ? '#5a3620' : '#a8744a', 5, 0.6));
  const stones = range(9).map((i) => pen.solid(oval(14 + i * 22.6, 96 + 6 * Math.sin((i / 8) * Math.PI), 13, 8), i % 2 ? '#c8b8a8' : '#a99b9c', { line: 2, edge: 2 }));
  return pen.flat(oval(105, 98, 104, 14), '#1b2047', 0.28) + pen.solid(soil, '#7e5030', { line: 3, edge: 4, inside: rows.join('') }) + stones.join('');
};

/**
 * The leaf grows to the right from its stalk at 0, 0, so a mirrored copy at the same point makes a
 * pair.
 */
const leaf = (pen: Pen, x: number, y: number, turn: number, size: number, colour: Colour) =>
  pen.at(x, y, pen.solid('M0 0Q10 -22 38 -18Q30 6 0 0Z', colour, { line: 2, ink: dim(colour, 0.7), edge: 2.4 }), turn, size);
const GREEN = '#5aa64e';
const flowers: readonly ((pen: Pen, x: number, y: number, size: number) => string)[] = [
  // A sunflower, a peony, a bellflower.
  (pen, x, y, size) => pen.at(x, y, pen.solid(star(0, 0, 30, 0.7, 13), '#f8b82e', { line: 2.4, edge: 2.6 }) + pen.ball(0, 0, 13, '#8a4a24', 2), 0, size),
  (pen, x, y, size) => pen.at(x, y, pen.solid(star(0, 0, 30, 0.8, 8), '#f07a9c', { line: 2.4, edge: 3 }) + pen.solid(star(0, 0, 19, 0.76, 7), '#f8a8c0', { line: 1.4, edge: 2 }) + pen.ball(0, 0, 6, '#ffd25a', 1), 0, size),
  (pen, x, y, size) => pen.at(x, y, pen.solid('M-20 18Q-26 -20 0 -26Q26 -20 20 18L10 10L0 20L-10 10Z', '#7a8ce8', { line: 2.4, edge: 3 }) + pen.flat(oval(0, 14, 5), '#ffe9a0'), 0, size),
];

/** A plant, 180 by 170 on its foot: a sprout, leaves, buds, or in full bloom. */
const plant = (kind: number, stage: number) => (pen: Pen): string => {
  // The kind counts from 0 and picks both the flower here and the colour of the bud below; a new
  // kind needs an entry in both lists.
  const flower = flowers[kind]!, stems = [[50, 0.84], [90, 1], [130, 0.88]] as const;
  return stems.map(([x, size], i) => {
    // The stage, 0 to 4, sets the height. In full bloom the middle stem has its foot at 164 and
    // its top at 68, while the left one, at 0.84, ends near 77.
    const foot = 158 + (i % 2) * 6, high = [0, 26, 58, 84, 96][stage]! * size, top = foot - high, lean = (i - 1) * 5;
    const stem = pen.tube(`M${x} ${foot}Q${x + lean} ${foot - high * 0.5} ${x + lean} ${top}`, '#4f9440', 5, 2);
    // A pair of leaves for each stage, up to three. The third pair sits 8 + 44 * size above the
    // foot, still below the top of a stem at stage 3.
    const leaves = range(Math.min(3, stage)).map((k) => leaf(pen, x + lean * 0.5, foot - 8 - k * 22 * size, k % 2 ? 0 : 0, 0.74, k % 2 ? GREEN : lit(GREEN, 0.15)) +
      pen.at(x + lean * 0.5, foot - 8 - k * 22 * size, leaf(pen, 0, 0, 0, 0.74, GREEN), 0, [-1, 1]));
    const bud = pen.solid(`M${x + lean - 9} ${top + 4}Q${x + lean} ${top - 26} ${x + lean + 9} ${top + 4}Z`, ['#f8b82e', '#f07a9c', '#7a8ce8'][kind]!, { line: 2, edge: 2 });
    return stem + leaves.join('') + (stage === 3 ? bud : '') + (stage === 4 ? flower(pen, x + lean, top - 8, 0.92 * size) : '');
  }).join('');
};

/** Where they stand: the scenery begins so far down in its place, which is so high. */
const grounds = { snow: ['snowPass', 'night', 1560, 0], meadow: ['field', 'dawn', 2400, 770], grove: ['field', 'violet', 1560, 0] } as const;

export default [
  [/bg\/festival_(snow|meadow|grove)\.jpg$/, (w) => {
    const [place, air, height, top] = grounds[w.caught[0] as keyof typeof grounds];
    // The place is painted at its full height and pushed up so that the wanted part fills the 1560
    // shown. For the meadow that is 770 to 2330 out of 2400.
    return sketch({ ...w, hints: {} }, 720, 1560, (pen) => pen.at(0, -top, drawPlace(pen, place, 720, height, air)), 1);
  }],
  [/^festival_fir$/, (w) => sketch(w, FIR.width, FIR.height, fir, 1.5)],
  [/^festival_lamp_(\d)$/, (w) => sketch(w, 56, 64, glassLamp(LAMP_COLOURS[Number(w.caught[0]) - 1] ?? null))],
  [/^festival_star_(on|off)$/, (w) => sketch(w, 132, 132, topStar(w.caught[0] === 'on'))],
  [/^festival_wish_tree$/, (w) => sketch(w, 720, 800, (pen) => pen.at(0, 40, wishTree(pen)), 1.5)],
  [/^festival_wish_(bare|made|granted)$/, (w) => sketch(w, 132, 190, card(w.caught[0]!))],
  [/^festival_bed$/, (w) => sketch(w, 210, 116, bed)],
  [/^festival_plant_(\d)_(\d)$/, (w) => sketch(w, 180, 170, plant(Number(w.caught[0]) - 1, Number(w.caught[1])))],
] satisfies readonly Rule[];
