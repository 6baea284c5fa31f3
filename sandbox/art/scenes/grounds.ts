/*
 * Paints the wide landscapes in which teams meet. A Ground holds an Air for day and one for night,
 * a `far` painter for sky and distance, and a `near` painter for the soil and what stands on it.
 * The near painters share one recipe: a `line` gives the height of the edge, `earthen` fills the
 * ground beneath it, `row` sets large art along it and `strewn` scatters small art below. Art is
 * drawn once around its own origin as a string and then placed many times, so its copies look
 * alike. The closing list pairs the grounds with a time of day.
 */
import { type Colour, dim, GOLD, lit, mix, under } from '../colours';
import { box, oval, type Pen, polygon, range, star } from '../Pen';
import { around, below, ridge, rolling } from './around';
import { EDGE, type Ground, HORIZON } from './Ground';
import { airship, type Air, blossom, cloud, hangingLantern, house, island, lamp, pine, sky, volcanoPeak } from './pieces';
import { stormDeck } from './storm';

/**
 * The base that most day airs spread and then override in part, so a change here also reaches
 * crater, canyon and court by day wherever they don't set the field themselves.
 */
export const DAY: Air = { sky: ['#2f86d8', '#6cbcf0', '#bfe8f6', '#fdf6d8'], haze: '#b4d8ec', cloud: '#ffffff', green: '#74b84e', rock: '#8d94a8', lamp: '#fffbe0' };
/**
 * The barrow spreads this one even for its day, which is why it has to set `stars: false` there.
 */
export const NIGHT: Air = { sky: ['#0e1030', '#222a62', '#46508f', '#7f7fb8'], haze: '#5a66a4', cloud: '#8c98cc', green: '#3f7a6a', rock: '#4c4a78', lamp: '#f4f2ff', stars: true };

/** What a colour is by day or by night. */
export const toned = (night: boolean, moonlight = '#6076de') => (colour: Colour, part = 0.9) => (night ? mix(colour, under(moonlight, colour), part) : colour);

/**
 * Steps of 0.618 of the width scatter the clouds without dice: the first four lie at 0, 0.618,
 * 0.236 and 0.854 of `w`. Their heights come from a remainder in the same way, 130, 321, 162 and
 * 353. The sky reaches 40 past HORIZON, so the land that callers lay over it leaves no gap.
 */
export const heaven = (pen: Pen, w: number, air: Air, x: number, y: number, size = 54) =>
  sky(pen, air, w, HORIZON + 40) + lamp(pen, air, x, y, size) +
  range(11).map((i) => around(pen, w, ((i * 0.618) % 1) * w, 130 + ((i * 191) % 350), 200, cloud(pen, air.cloud, 0, 0, pen.dice.between(150, 300), 0.85))).join('');

/** The ground itself: light at its edge, dark at the feet of who looks. */
export function earthen(pen: Pen, w: number, h: number, colour: Colour, line: (x: number) => number, spots: readonly Colour[]) {
  // The 20 beyond `h` keep the lower side of the outline, which is stroked below, out of the
  // picture.
  const shape = below(w, h + 20, line);
  // Patches take their colours from `spots` in turn, so that list needs at least one entry.
  const patches = range(26).map((i) => around(pen, w, ((i * 0.618) % 1) * w, EDGE + 70 + ((i * 83) % 800), 260,
    pen.flat(oval(0, 0, pen.dice.between(90, 240), pen.dice.between(9, 22)), spots[i % spots.length]!, 0.3))).join('');
  // The patches are clipped because a wide one near the edge would otherwise spill into the sky;
  // the light outline comes last so that they don't cover it.
  return pen.flat(shape, pen.blend(90, lit(colour, 0.34), colour, colour, dim(colour, 0.4))) + pen.clip(shape, patches) + pen.stroke(shape, lit(colour, 0.6), 5, 0.5);
}

/** Small things over the whole ground: the nearer, the larger. */
export const strewn = (pen: Pen, w: number, count: number, arts: readonly string[], top = EDGE + 50, bottom = 1110) =>
  range(count).map((i) => {
    // `part` runs evenly from far to near, so later pieces stand lower, are larger and cover
    // earlier ones. With a count of 4 it is 0.125, 0.375, 0.625 and 0.875, and the sizes are 0.75,
    // 0.95, 1.15 and 1.35.
    const part = (i + 0.5) / count, y = top + (bottom - top) * part;
    // An art that stands twice in `arts` has two chances to be picked; the callers use this to
    // make tufts or cracks more common.
    return around(pen, w, pen.dice.between(0, w), y, 70, pen.dice.pick(arts), 0, 0.65 + part * 0.8);
  }).join('');

/** Large things along the edge, in their order from left to right; none hides another. */
export const row = (pen: Pen, w: number, line: (x: number) => number, arts: readonly string[], down = 22, reach = 170) =>
  arts.map((art, i) => {
    // Each art gets an equal slot and stands at its middle, moved by up to 24 either way. With 8
    // arts on a width of 1200 the slots are 150 wide and the middles lie at 75, 225 and so on, so
    // more arts or a narrower width bring neighbours closer together.
    const x = ((i + 0.5) / arts.length) * w + pen.dice.between(-24, 24);
    return around(pen, w, x, line(x) + down + (i % 3) * 9, reach, art);
  }).join('');

/**
 * Like the tuft and the flower below, drawn around the origin with its foot near y 0, because
 * `strewn` moves and scales it from that point.
 */
export const pebble = (pen: Pen, colour: Colour) => pen.solid('M-17 5Q-15 -10 0 -12Q16 -9 19 4Q0 11 -17 5Z', colour, { line: 2, ink: dim(colour, 0.65), edge: 2.4 });
export const tuft = (pen: Pen, colour: Colour) => pen.stroke('M-9 -10Q-5 -6 0 0Q0 -9 2 -15M0 0Q5 -6 10 -10', colour, 2.6, 0.85);
/**
 * The angle 1.257 is a fifth of a full turn, which spreads five petals evenly around (0, -13); the
 * yellow heart covers the place where they meet.
 */
export const flower = (pen: Pen, petal: Colour, stem: Colour) =>
  pen.stroke('M0 0Q1 -7 0 -12', stem, 2) + range(5).map((i) => pen.flat(oval(Math.cos(i * 1.257) * 3.6, -13 + Math.sin(i * 1.257) * 3.6, 2.8), petal)).join('') + pen.flat(oval(0, -13, 2), '#ffe08a');
/**
 * By day this is an empty string, so callers can add it to their art without a test of their own.
 */
export const light = (pen: Pen, night: boolean, x: number, y: number, size: number, colour = '#ffc65c') => (night ? pen.halo(x, y, size, colour, 0.75) : '');

/** A gap along a line: wide in its middle, and pointed at both ends. */
const rift = (line: readonly (readonly [number, number])[], width: number) => {
  // `way` is -1 for the upper side and 1 for the lower. The sine runs from 0.3 to about 3.0, so
  // the half width starts at some 0.3 of `width`, is full near the middle and ends at about 0.14.
  // The lower side is reversed to make the polygon one closed loop. A line needs two points or
  // more, or the division gives no number.
  const side = (way: number) => line.map(([x, y], i): [number, number] => [x, y + Math.sin((i / (line.length - 1)) * Math.PI * 0.86 + 0.3) * width * way]);
  return polygon([...side(-1), ...side(1).reverse()]);
};

/** A beach, and the open sea. */
const shore: Ground = {
  day: DAY, night: NIGHT,
  far(pen, w, h, air, night) {
    // The sea begins 150 above HORIZON; the glints, the island and the ships are all placed from
    // this `top`.
    const tone = toned(night), top = HORIZON - 150;
    const sail = airship(pen, 0, 0, 150, undefined, night ? 0.45 : 0.15, air.haze), rock = island(pen, { ...air, rock: tone('#a89a88') }, 0, 0, 190, 0.25, 0.2);
    // The stripes are 60 wide on a tower of at most 30 and go in as `inside`, to be held by its
    // outline. The lamp room passes 0 to `tone`, so it takes none of the moonlight and stays
    // bright at night.
    const tower = pen.solid('M-15 0L-10 -110H10L15 0Z', tone('#fff4e4'), { line: 2.2, edge: 3, inside: range(3).map((i) => pen.flat(box(-30, -34 - i * 34, 60, 16), tone('#d8503c'))).join('') }) +
      pen.solid(box(-12, -130, 24, 20, 3), tone('#ffe27a', 0), { line: 2.2, edge: 2 }) + pen.solid('M-17 -130L0 -150L17 -130Z', tone('#c8402c'), { line: 2.2, edge: 2 }) + light(pen, night, 0, -120, 90);
    const glints = range(120).map(() => {
      // Glints grow with their distance from the horizon: the size is 0.4 at `top`, 1.2 halfway
      // down and 2 at the lower edge.
      const y = pen.dice.between(top + 8, h), size = 0.4 + ((y - top) / (h - top)) * 1.6;
      return around(pen, w, pen.dice.between(0, w), y, 60, pen.stroke('M-18 0Q-9 -5 0 0T18 0', '#ffffff', 2.6, 0.6), 0, size);
    }).join('');
    // The water is painted after the ridge and cuts off its foot. The tower is joined to its rock
    // inside one `around`, so the two can't drift apart.
    return heaven(pen, w, air, w * 0.4, 262) + ridge(pen, w, top + 20, 70, 9, mix(air.rock, air.haze, 0.6)) +
      pen.flat(box(0, top, w, h - top), pen.blend(90, tone('#a8e4f4'), tone('#3fa8d8'), tone('#1f7ab8'))) + pen.flat(box(0, top - 1, w, 4), '#ffffff', 0.6) + glints +
      around(pen, w, w * 0.62, top + 34, 150, rock + pen.at(14, -6, tower)) + around(pen, w, w * 0.12, top + 30, 150, sail) + around(pen, w, w * 0.85, top + 60, 150, pen.at(0, 0, sail, 0, [-0.8, 0.8]));
  },
  near(pen, w, h, _air, night) {
    // `earthen`, `foam` and `row` all read this same `line`; a second one with other numbers would
    // let the surf and the palms leave the edge of the sand.
    const tone = toned(night), line = rolling(w, EDGE, 12, 3), sand = tone('#ecd29a');
    const leaf = pen.solid('M0 0Q34 -34 84 -8Q88 4 92 22Q70 6 60 10Q50 2 34 8Q22 0 0 0Z', tone('#4fae5a'), { line: 2.4, edge: 3 });
    // The leaves spring from (10, -150), where the trunk ends. For those with side -1 both the
    // scale and the sign of the turn flip, which makes the left half of the crown match the right.
    const palm = pen.tube('M0 0Q-14 -60 10 -150', tone('#a8744a'), 17, 2.6) + range(7).map((i) => pen.stroke(`M${-10 + i * 1.4} ${-18 - i * 18}q8 5 15 -1`, tone('#6e4630'), 3)).join('') +
      [[-26, 1], [30, 1], [8, 1], [-26, -1], [30, -1], [4, -1]].map(([turn, side]) => pen.at(10, -150, leaf, turn! * side!, [side!, 1])).join('') + pen.ball(4, -142, 9, tone('#8a5a34'), 2) + pen.ball(19, -140, 8, tone('#8a5a34'), 2);
    // The light is set at (44, -74), the same point as the lantern, so both have to move together.
    const pier = [-44, 0, 44].map((x) => pen.solid(box(x - 7, -62, 14, 66, 4), tone('#9a6a44'), { edge: 3 })).join('') + pen.stroke('M-44 -46Q-22 -26 0 -46Q22 -26 44 -46', tone('#f0d9a0'), 5) + pen.at(44, -74, hangingLantern(pen, 0, 0, 11)) + light(pen, night, 44, -74, 80);
    const boat = pen.solid('M-78 -28Q0 -10 78 -28Q64 10 40 14H-40Q-64 10 -78 -28Z', tone('#c86a44'), { edge: 4, inside: pen.stroke('M-80 -10Q0 8 80 -10', tone('#fff0d0'), 6) }) + pen.tube('M-20 -16L54 -52', tone('#d8a868'), 6, 2.2);
    const shell = pen.solid('M-13 5Q-15 -12 0 -14Q15 -12 13 5L0 9Z', tone('#ffb0a0'), { line: 2, edge: 2, inside: pen.stroke('M0 9L-8 -12M0 9V-14M0 9L8 -12', tone('#d8705a'), 1.8) });
    const starfish = pen.solid(star(0, 0, 15, 0.45), tone('#ff8a5c'), { line: 2, edge: 2 });
    // One point each 30 units, with two extra so that the line passes the right side: at a width
    // of 1500 the last x is 1530. The ripple makes 14 whole waves over `w`, so it has the same
    // height at 0 and at `w`.
    const foam = (low: number, colour: Colour, width: number) => pen.stroke(`M-20 ${line(-20) + low}${range(Math.round(w / 30) + 2).map((i) => `L${i * 30} ${line(i * 30) + low + Math.sin(i * 30 * ((2 * Math.PI) / w) * 14) * 6}`).join('')}`, colour, width);
    // The wide pale band lies under the white crest. The row stands at least 56 below the line,
    // past the crest at 30 with its ripple of 6, so that palms and boats keep out of the surf.
    return earthen(pen, w, h, sand, line, [lit(sand, 0.5), tone('#d8b47a')]) + foam(16, tone('#b8e8f0'), 26) + foam(30, '#ffffff', 7) +
      row(pen, w, line, [palm, boat, pen.at(0, 0, palm, 0, [-0.85, 0.85]), pier, palm, pebble(pen, tone('#9a94a0')), pen.at(0, 0, palm, 0, [-1, 1]), pier], 56) +
      strewn(pen, w, 70, [shell, starfish, pebble(pen, tone('#b8a89a')), pebble(pen, tone('#d8c4a0')), tuft(pen, tone('#a8b85a')), pen.stroke('M-22 0Q-11 -5 0 0T22 0', tone('#c89e62'), 2.6, 0.7)], EDGE + 90);
  },
};

/** Black ground over fire. */
const crater: Ground = {
  day: { ...DAY, sky: ['#7a3a4a', '#c8603c', '#f4a04a', '#ffdc8a'], haze: '#d88a5a', cloud: '#e8a084', rock: '#7a4a4c' },
  night: { ...NIGHT, sky: ['#160a1e', '#401830', '#8a2c34', '#e2683a'], haze: '#8a3a3c', cloud: '#6a3040', rock: '#4a2434' },
  // The volcanoes come before the darker ridge and the flat land, which cover their feet.
  far: (pen, w, h, air) =>
    heaven(pen, w, air, w * 0.09, 262, 44) + ridge(pen, w, HORIZON - 40, 220, 6, mix(air.rock, air.haze, 0.45)) +
    around(pen, w, w * 0.28, HORIZON - 10, 500, volcanoPeak(pen, 0, 0, 350)) + around(pen, w, w * 0.86, HORIZON - 10, 400, volcanoPeak(pen, 0, 0, 230)) +
    ridge(pen, w, HORIZON + 10, 90, 11, dim(air.rock, 0.2)) + pen.flat(box(0, HORIZON, w, h - HORIZON), dim(air.rock, 0.4)),
  near(pen, w, h, _air, night) {
    // Stone takes only 0.5 of the moonlight here instead of the usual 0.9, so it keeps more of its
    // warm colour at night. Fire and lava skip `tone` and look the same at any hour.
    const tone = toned(night), line = rolling(w, EDGE, 10, 4, 1), stone = tone('#6c4a4e', 0.5);
    // The first arm is the main crack; the other three begin close to its course, so that they
    // read as branches.
    const arms = [[[-130, 4], [-84, -9], [-40, 6], [8, -9], [52, 7], [90, -5], [132, 6]], [[-44, 4], [-58, 20], [-92, 30]], [[48, 4], [66, 24], [60, 38], [98, 46]], [[4, -6], [20, -22], [52, -30]]] as const;
    // Every arm is painted in one colour before the next, narrower colour begins. Arm by arm, the
    // dark rim of a branch would run across the glowing heart of the main crack. The rows mix
    // strings and numbers, hence the conversions.
    const crack = [['#4a1618', 13], ['#f2541c', 8], ['#ffe27a', 3.4]].map(([colour, width]) => arms.map((arm) => pen.flat(rift(arm, Number(width)), `${colour}`)).join('')).join('');
    const pool = pen.flat(oval(0, 0, 128, 25), '#4a1c1e') + pen.flat(oval(0, 3, 116, 20), pen.blend(90, '#ffe27a', '#ff8a2c', '#e2441c')) + [[-50, 2, 8], [20, -3, 11], [66, 5, 6]].map(([x, y, r]) => pen.ball(x!, y!, r!, '#ffb45c', 1.4)).join('');
    const spikes = pen.solid('M-70 14L-58 -60L-44 -20L-22 -150L4 -40L24 -96L44 -16L62 -48L76 14Z', tone('#523038', 0.5), { edge: 4, inside: pen.flat('M-22 -160L-14 20H4V-40L24 -100L30 20H80V-60Z', '#2a1420', 0.5) + pen.stroke('M-52 10L-40 -16L-48 -34M10 12L20 -20', '#ff7a2c', 4.4) });
    const torch = pen.solid('M-9 4L-6 -92H6L9 4Z', tone('#5a3a3c', 0.5), { edge: 3 }) + pen.solid('M-24 -92H24L14 -72H-14Z', tone('#8a5a44', 0.5), { edge: 3 }) + pen.halo(0, -116, 70, '#ff9a3c', 0.8) +
      pen.flat('M0 -164C8 -144 26 -132 22 -108C20 -92 -20 -92 -22 -108C-24 -126 -8 -134 0 -164Z', '#ff6a24') + pen.flat('M2 -134C6 -122 14 -116 11 -104C8 -96 -8 -96 -11 -104C-12 -114 -2 -120 2 -134Z', '#ffe27a');
    // The table holds a part of the width, a height and a size, larger where it is nearer. The
    // fourth and the eighth entry become pools, at heights 470 and 880, and the other six are
    // cracks.
    return earthen(pen, w, h, stone, line, [tone('#8a5c56', 0.5), '#3a2028']) + pen.halo(w * 0.5, EDGE + 30, 500, '#ff8a3c', 0.2) +
      row(pen, w, line, [spikes, torch, pen.at(0, 0, spikes, 0, [-0.7, 0.7]), pen.at(0, 0, spikes, 0, 0.55), torch, pen.at(0, 0, spikes, 0, [-1, 0.9])], 20) +
      [[0.06, 330, 0.7], [0.3, 420, 0.9], [0.55, 350, 0.75], [0.8, 470, 0.95], [0.16, 620, 1.2], [0.66, 690, 1.3], [0.42, 860, 1.5], [0.92, 880, 1.6]].map(([x, y, size], i) => around(pen, w, w * x!, y!, 260, i % 4 === 3 ? pool : crack, 0, size)).join('') +
      strewn(pen, w, 64, [pebble(pen, stone), pebble(pen, tone('#8a625c', 0.5)), pen.flat(oval(0, 0, 4), '#ff9a4c') + pen.flat(oval(18, -6, 2.6), '#ffe27a'), pebble(pen, '#4a2c34')]);
  },
};

/** A meadow high in the wind. */
const highland: Ground = {
  day: DAY, night: NIGHT,
  far(pen, w, h, air, night) {
    // The house stands 4 above the origin of its island, and its colours lean towards the haze so
    // that it looks as distant as the rock below it.
    const isle = (size: number, roof: Colour) => island(pen, air, 0, 0, size, 0.3, 0.46) + house(pen, 0, -4, size * 0.36, { roof: mix(roof, air.haze, 0.3), wall: mix('#f6e3bd', air.haze, 0.25), pillar: mix('#a8443a', air.haze, 0.3), floors: 2 });
    // Islands and airship go between two ridges: the pale one behind them, the greener one in
    // front.
    return heaven(pen, w, air, w * 0.4, 270) + ridge(pen, w, HORIZON, 250, 7, mix(air.rock, air.haze, 0.65)) + around(pen, w, w * 0.2, 380, 200, isle(250, '#3c8a90')) +
      around(pen, w, w * 0.74, 320, 200, isle(210, '#b8503c')) + around(pen, w, w * 0.58, 400, 150, airship(pen, 0, 0, 150, undefined, night ? 0.5 : 0.25, air.haze)) +
      ridge(pen, w, HORIZON + 16, 130, 10, mix(mix(air.rock, air.green, 0.5), air.haze, 0.35)) + pen.flat(box(0, HORIZON, w, h - HORIZON), dim(air.green, 0.1));
  },
  near(pen, w, h, _air, night) {
    const tone = toned(night), line = rolling(w, EDGE, 16, 3, 2), grass = tone('#74bc50');
    // One sail is drawn upright and turned by 20, 110, 200 and 290 degrees about the hub at (0,
    // -112). The night light sits on the round window at (0, -72).
    const mill = pen.solid('M-26 4L-17 -110H17L26 4Z', tone('#f6e3bd'), { edge: 3, inside: pen.flat(box(-9, -34, 18, 40, 8), tone('#7a4a30')) + pen.flat(oval(0, -72, 8), '#ffd86a') }) + pen.solid('M-25 -108L0 -146L25 -108Z', tone('#c8553c'), { edge: 3 }) +
      range(4).map((i) => pen.at(0, -112, pen.tube('M0 0V-74', tone('#8a5c3c'), 4, 1.8) + pen.solid('M3 -18L22 -22V-72L3 -74Z', tone('#fff4dc'), { line: 2, edge: 2, inside: pen.stroke('M0 -36H24M0 -54H24M12 -16V-76', tone('#c8a878'), 1.8) }), i * 90 + 20)).join('') + light(pen, night, 0, -72, 70);
    // The sine lets the flags sag with the rope: those at the ends hang at -103 and the middle one
    // at -87, just under the rope's lowest point at -90. Seven flags share five colours, so the
    // sixth is red again.
    const flags = pen.tube('M-90 6V-120M90 6V-120', tone('#9a6a44'), 7, 2.2) + pen.stroke('M-90 -114Q0 -66 90 -114', tone('#8a5c3c'), 3) +
      range(7).map((i) => pen.at(-72 + i * 24, -103 + Math.sin((i / 6) * Math.PI) * 16, pen.solid('M-9 0H9L12 24Q4 20 0 26Q-4 20 -6 25Z', tone(['#e8584a', '#f4c04a', '#4aa8d8', '#ffffff', '#5ab86a'][i % 5]!), { line: 1.8, edge: 1.6 }))).join('');
    const pink = blossom(pen, 0, 0, 170, tone('#f49ab0', 0.5)), green = blossom(pen, 0, 0, 150, tone('#8ccf5c'));
    const path = pen.flat(oval(0, 0, 250, 26), tone('#e8d8a0'), 0.5);
    // Nine flat ovals with a radius of 250 run into one winding path as long as a ninth of the
    // width stays below 500. They are painted before the row, so trees and mill stand on top.
    return earthen(pen, w, h, grass, line, [lit(grass, 0.35), dim(grass, 0.22)]) + range(9).map((i) => around(pen, w, (i / 9) * w, EDGE + 300 + Math.sin(i * 1.4) * 50, 260, path)).join('') +
      row(pen, w, line, [pink, mill, green, flags, pink, pine(pen, 0, 0, 150, tone('#4a9a6a')), green, flags], 24) +
      strewn(pen, w, 130, [tuft(pen, lit(grass, 0.4)), tuft(pen, dim(grass, 0.3)), tuft(pen, lit(grass, 0.4)), flower(pen, tone('#ffffff', 0.5), dim(grass, 0.4)), flower(pen, tone('#ffd24a', 0.5), dim(grass, 0.4)), flower(pen, tone('#f79ab4', 0.5), dim(grass, 0.4)), pebble(pen, tone('#a8a2b0'))]);
  },
};

/** What an old people left among red rocks. */
const canyon: Ground = {
  day: { ...DAY, sky: ['#3f8ac8', '#8cc4dc', '#f4dcae', '#ffe8b4'], haze: '#eec094', cloud: '#fff4e0', rock: '#c07a50' },
  night: { ...NIGHT, sky: ['#141034', '#3a2a62', '#7a5080', '#c88a84'], haze: '#7a5a80', cloud: '#9a7ca0', rock: '#6a4664' },
  // The land starts 14 above HORIZON, and the same 14 is added to its height so that it still ends
  // at `h`.
  far: (pen, w, h, air) =>
    heaven(pen, w, air, w * 0.12, 262) + ridge(pen, w, HORIZON, 330, 5, mix(air.rock, air.haze, 0.6), 0.62) + ridge(pen, w, HORIZON + 8, 210, 7, mix(air.rock, air.haze, 0.28), 0.5) +
    pen.flat(box(0, HORIZON - 14, w, h - HORIZON + 14), pen.blend(90, lit(air.rock, 0.35), air.rock)),
  near(pen, w, h, _air, night) {
    // Unlike the other grounds here, the canyon passes its own moonlight, a violet one, which
    // tints whatever goes through `tone`.
    const tone = toned(night, '#8f74dc'), line = rolling(w, EDGE, 11, 3, 4), soil = tone('#d8a465'), stone = tone('#cdb48c');
    // The broken top is given by offsets from `high`: a column of 140 has its lowest notch at -130
    // and its highest point at -154. The grooves run on to -160, past the highest point, so they
    // reach the break everywhere. The plinth comes last and covers the foot.
    const column = (high: number) => pen.solid(`M-22 4V${-high}L-8 ${-high - 14}L4 ${-high + 8}L14 ${-high - 8}L22 ${-high + 10}V4Z`, stone, { edge: 4, inside: [-11, 0, 11].map((x) => pen.stroke(`M${x} 0V${-high - 20}`, dim(stone, 0.4), 3.4, 0.6)).join('') }) + pen.solid(box(-31, -10, 62, 16, 3), lit(stone, 0.2), { edge: 3 });
    // The eyes are dark hollows by day, and at night a small light is added within each; that
    // light is not toned, so it stays bright.
    const head = pen.solid('M-44 6L-48 -84Q-44 -128 0 -130Q44 -128 48 -84L44 6Z', stone, { edge: 5, inside: pen.stroke('M-50 -92H50', dim(stone, 0.5), 9) }) + pen.solid('M-9 -80H9L14 -40H-14Z', lit(stone, 0.1), { line: 2.4, edge: 3 }) +
      [-24, 24].map((x) => pen.flat(box(x - 10, -78, 20, 11, 3), dim(stone, 0.8)) + (night ? pen.flat(oval(x, -73, 4), '#7fe8d0') : '')).join('') + pen.flat(box(-20, -28, 40, 8, 3), dim(stone, 0.7)) + pen.flat('M-46 -96Q-30 -86 -32 -60Q-48 -66 -46 -96Z', tone('#7fa648'));
    const thorn = pen.tube('M0 4V-92M0 -40Q-32 -38 -30 -72M0 -28Q32 -28 30 -60', tone('#5a9a58'), 19, 2.8) + pen.flat(oval(0, -102, 7) + oval(-30, -82, 5), tone('#ff7aa0', 0.5));
    // The darker polygon is a little larger and lower than the pale one above it, which gives the
    // flat stone its thickness.
    const slab = pen.flat(polygon([[-70, 0], [-40, -13], [44, -12], [76, 1], [40, 14], [-44, 13]]), dim(soil, 0.4), 0.7) + pen.flat(polygon([[-64, -2], [-38, -12], [42, -11], [70, -1], [38, 9], [-42, 9]]), stone) + pen.stroke('M-20 -10L-8 8M20 -10L14 0L24 8', dim(stone, 0.45), 2.6);
    const crack = pen.stroke('M-60 4L-30 -4L-6 4L24 -6L58 2M-6 4L4 16', dim(soil, 0.5), 3, 0.7);
    return earthen(pen, w, h, soil, line, [lit(soil, 0.4), dim(soil, 0.2)]) +
      row(pen, w, line, [column(140), thorn, column(84), head, column(160), column(110), thorn, pen.at(0, 0, head, 0, 0.72), column(70)], 24) +
      strewn(pen, w, 84, [slab, crack, crack, pebble(pen, tone('#b8764c')), pebble(pen, stone), tuft(pen, tone('#a8a04a')), pebble(pen, tone('#e0bc8a'))]);
  },
};

/** The court of a temple above the clouds. */
const court: Ground = {
  day: { ...DAY, sky: ['#6a9ae0', '#a8ccf0', '#ffe8c0', '#fff6d8'], haze: '#f4deb8', cloud: '#fffaf0', rock: '#c8b8c0' },
  night: { ...NIGHT, sky: ['#14184a', '#34407e', '#7a78b4', '#d8b4b4'], haze: '#8482b4' },
  far(pen, w, h, air, night) {
    const temple = (size: number, floors: number) => house(pen, 0, 0, size, { roof: mix('#e0a83a', air.haze, 0.2), wall: mix('#fff6e4', air.haze, 0.15), pillar: mix('#d8743c', air.haze, 0.25), floors });
    // Three rows of cloud at 36 above HORIZON, then 8 and 52 below it. The haze in them falls from
    // 0.3 to 0.18 and 0.06, so nearer rows are clearer, and each row is shifted by 0.4 of a step
    // so that the clouds don't line up.
    const banks = range(3).map((k) => range(12).map((i) => around(pen, w, ((i + k * 0.4) / 12) * w, HORIZON - 36 + k * 44, 260, cloud(pen, mix(air.cloud, air.haze, 0.3 - k * 0.12), 0, 0, 280 + ((i * 53) % 90)))).join(''));
    // The first bank goes behind the temples and the other two before them, which hides their feet
    // and lets them float. The night light is painted before the middle temple, so it shines from
    // behind.
    return heaven(pen, w, air, w * 0.34, 280, 64) + (night ? '' : pen.halo(w * 0.34, 280, 420, '#fff2b8', 0.6)) + ridge(pen, w, HORIZON, 190, 8, mix(air.rock, air.haze, 0.5)) + banks[0] +
      around(pen, w, w * 0.5, HORIZON - 40, 260, light(pen, night, 0, -120, 260) + temple(240, 4)) + around(pen, w, w * 0.16, HORIZON - 34, 200, temple(150, 3)) + around(pen, w, w * 0.84, HORIZON - 34, 200, temple(150, 3)) + banks[1] + banks[2] + pen.flat(box(0, HORIZON + 60, w, h - HORIZON), air.cloud);
  },
  near(pen, w, h, _air, night) {
    // The court is level, so `line` is constant, yet it stays a function because `earthen` and
    // `row` call it.
    const tone = toned(night), marble = tone('#efe3cc'), line = () => EDGE, joint = dim(marble, 0.3);
    // Rows of paving widen towards the viewer: the joints lie 12, 31, 64 and 111 below EDGE, and
    // each gap is 14 larger than the one before.
    const steps = range(11).map((i) => EDGE + 12 + i * i * 7 + i * 12);
    // Upright joints run from one row to the next, and in the last row down to `h`. Odd rows are
    // shifted by 75, half a slab, as in a brick bond.
    const joints = steps.map((y, i) => pen.stroke(`M-10 ${y}H${w + 10}`, joint, 2 + i * 0.3, 0.55) + range(Math.round(w / 150)).map((k) => pen.stroke(`M${(k + (i % 2) / 2) * 150} ${y}V${steps[i + 1] ?? h}`, joint, 2 + i * 0.2, 0.45)).join('')).join('');
    // Drawn as a true circle and then pressed to 0.28 of its height, so that rings, rays and line
    // widths all lie flat on the floor together.
    const sun = pen.at(0, 0, pen.stroke(oval(0, 0, 190), tone(GOLD, 0.5), 12) + pen.stroke(oval(0, 0, 150), tone(GOLD, 0.5), 5) + pen.flat(star(0, 0, 144, 0.6, 12), tone('#f4cf7a', 0.5), 0.75) + pen.flat(oval(0, 0, 66), marble) + pen.stroke(oval(0, 0, 66), tone(GOLD, 0.5), 6), 0, [1, 0.28]);
    const post = pen.solid(box(-13, -66, 26, 70, 3), marble, { edge: 3 }) + pen.ball(0, -78, 13, tone(GOLD, 0.5), 2.4);
    // A section brings the post at its left end, so one more at `w` closes the rail. The top bars
    // are 106 wide at a step of 105, and that overlap of 1 hides the seams.
    const rail = range(Math.round(w / 105)).map((i) => pen.at(i * 105 + 52, EDGE + 10, pen.solid(box(-53, -52, 106, 13, 2), lit(marble, 0.2), { line: 2.4, edge: 2 }) + [-30, -10, 10, 30].map((x) => pen.solid(box(x - 4, -40, 8, 40, 3), marble, { line: 2, edge: 2 })).join('') + pen.at(-52, 0, post))).join('') + pen.at(w, EDGE + 10, post);
    const lantern = pen.solid('M-15 4L-9 -76H9L15 4Z', marble, { edge: 3 }) + pen.halo(0, -104, night ? 110 : 50, '#ffd25c', 0.75) + pen.solid(box(-21, -126, 42, 48, 5), tone(GOLD, 0.5), { edge: 3, inside: pen.flat(box(-12, -118, 24, 32, 3), '#fff2a8') }) + pen.solid('M-34 -124Q0 -134 0 -156Q0 -134 34 -124Z', tone('#d8743c', 0.5), { edge: 3 });
    // The tree starts at -30, below the rim at -40, and the pot is painted over it, so it seems to
    // grow out of the soil.
    const pot = pen.at(0, -30, blossom(pen, 0, 0, 120, tone('#fff0f4', 0.5))) + pen.solid('M-32 -40H32L24 6H-24Z', tone('#4a8ac0'), { edge: 4, inside: pen.stroke('M-36 -28H36', tone(GOLD, 0.5), 5) });
    // The row stands at least 40 below EDGE while the rail stands at 10, which puts lanterns and
    // pots in front of the balustrade.
    return earthen(pen, w, h, marble, line, [lit(marble, 0.5), dim(marble, 0.16)]) + joints + rail + [[0.17, 440], [0.5, 560], [0.83, 440]].map(([x, y]) => around(pen, w, w * x!, y!, 240, sun)).join('') +
      row(pen, w, line, [lantern, pot, lantern, pot, lantern, pot], 40) + strewn(pen, w, 60, [pen.flat('M-6 0Q0 -7 7 -2Q3 6 -6 0Z', tone('#ffb8c8', 0.5)), pen.flat('M-6 0Q0 -7 7 -2Q3 6 -6 0Z', tone('#ffffff', 0.5))]);
  },
};

/** Where the old lords lie, under a moon that is too large. */
const barrow: Ground = {
  day: { ...NIGHT, sky: ['#4a3a7a', '#8a5a9c', '#d88aa4', '#ffc8a0'], haze: '#b07aa4', cloud: '#e0a8c0', rock: '#6a4a80', stars: false, lamp: '#ffe4c8' },
  night: { ...NIGHT, sky: ['#0c0820', '#2a1850', '#553084', '#9a58a8'], haze: '#6a4290', cloud: '#7a5aa4', rock: '#3a2458', lamp: '#f4dcff' },
  far(pen, w, h, air, night) {
    // Each pair is one lit window: its sides are 5 left and right of x, and it reaches from 12
    // below y up to the arch above it.
    const spire = pen.solid('M-46 20L-38 -120L-52 -124L-24 -210L-2 -126L-12 -122L-8 -60H14L12 -150L2 -152L22 -236L46 -150L36 -148L44 20Z', mix(dim(air.rock, 0.3), air.haze, 0.1), { line: 0, edge: 3 }) +
      [[-24, -110], [-24, -70], [24, -130], [24, -90], [4, -30]].map(([x, y]) => pen.flat(`M${x! - 5} ${y! + 12}V${y}Q${x} ${y! - 9} ${x! + 5} ${y}V${y! + 12}Z`, '#ffb45c')).join('');
    // One spire serves twice, at 1.2 and at 0.8 of its size. The darker ridge follows it, so that
    // the towers rise from behind the hills.
    return heaven(pen, w, air, w * 0.36, 300, night ? 130 : 90) + ridge(pen, w, HORIZON, 300, 9, mix(air.rock, air.haze, 0.5)) + around(pen, w, w * 0.72, HORIZON - 90, 100, spire, 0, 1.2) + around(pen, w, w * 0.12, HORIZON - 60, 100, spire, 0, 0.8) +
      ridge(pen, w, HORIZON + 10, 130, 12, dim(air.rock, 0.15)) + pen.flat(box(0, HORIZON, w, h - HORIZON), dim(air.rock, 0.3));
  },
  near(pen, w, h, _air, night) {
    const tone = toned(night), line = rolling(w, EDGE, 15, 4, 3), moss = tone('#77679c', 0.5), bark = tone('#4a3050', 0.5), stone = tone('#9a92b4', 0.5);
    // The lantern's point (-52, -100) lies on the bough from (-30, -92) to (-66, -106); if the
    // bough moves, the lantern has to follow.
    const tree = pen.tube('M0 6Q-12 -60 4 -110M2 -60Q-40 -80 -46 -130M-30 -92L-66 -106M4 -108Q20 -140 56 -146M4 -108Q-2 -140 -14 -172M34 -138L48 -168', bark, 13, 2.6) + pen.at(-52, -100, hangingLantern(pen, 0, 22, 13, '#a45ae0'));
    const grave = pen.solid('M-27 4V-52Q-27 -80 0 -80Q27 -80 27 -52V4Z', stone, { edge: 4, inside: pen.stroke('M0 -62V-26M-13 -48H13', dim(stone, 0.5), 6) }) + pen.flat(oval(-14, 2, 20, 7), dim(moss, 0.2));
    // The largest cap is last and so stands in front. These colours skip `tone`, since the caps
    // glow by themselves.
    const caps = [[-20, 0.8], [18, 1], [0, 1.4]].map(([x, size]) => pen.at(x!, 0, pen.halo(0, -24, 40, '#6affe0', 0.5) + pen.solid('M-5 2L-4 -22H4L5 2Z', '#e8dcf4', { line: 2, edge: 2 }) + pen.solid('M-20 -18Q-18 -42 0 -42Q18 -42 20 -18Q0 -12 -20 -18Z', '#3fc8c0', { line: 2, edge: 2.4, inside: pen.flat(oval(-8, -28, 4) + oval(6, -32, 3) + oval(10, -22, 3), '#dcfff8') }), 0, size)).join('');
    const bones = pen.solid('M-14 -4C-16 -22 16 -22 14 -4C14 2 9 4 8 6V11H-8V6C-9 4 -14 2 -14 -4Z', tone('#ece4d8', 0.5), { line: 2, edge: 2 }) + [-5.6, 5.6].map((x) => pen.flat(oval(x, -4, 3.8, 4.2), '#2a1840')).join('');
    // Eight bands of mist at 0.16 lie over trees and graves but under the small things, which stay
    // crisp. Their heights go round through 60, 104 and 148 below EDGE.
    return earthen(pen, w, h, moss, line, [lit(moss, 0.3), dim(moss, 0.3)]) +
      row(pen, w, line, [tree, grave, caps, pen.at(0, 0, tree, 0, [-0.85, 0.85]), grave, pen.at(0, 0, grave, 8, 0.8), pen.at(0, 0, tree, 0, [-1, 1]), caps, grave], 24) +
      range(8).map((i) => around(pen, w, (i / 8) * w + 60, EDGE + 60 + (i % 3) * 44, 360, pen.flat(oval(0, 0, 330, 24), '#e0c8ff', 0.16))).join('') +
      strewn(pen, w, 100, [tuft(pen, lit(moss, 0.3)), tuft(pen, dim(moss, 0.4)), tuft(pen, lit(moss, 0.3)), pebble(pen, stone), pen.at(0, 0, caps, 0, 0.4), flower(pen, '#d88aff', dim(moss, 0.5)), bones]);
  },
};

/** Where teams meet, by the number of the ground: a place for each camp, by day and by night. */
export const grounds: readonly (readonly [Ground, 'day' | 'night'])[] = [
  [highland, 'day'], [court, 'night'], [canyon, 'day'], [barrow, 'night'], [court, 'day'], [shore, 'day'],
  [crater, 'day'], [highland, 'night'], [canyon, 'night'], [barrow, 'day'], [shore, 'night'], [crater, 'night'],
  // Of the opening story alone
  [stormDeck, 'night'],
];
