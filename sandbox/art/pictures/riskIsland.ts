/*
 * Draws a floating island of diamond-shaped tiles, the things that stand on them, an animated
 * spring, the marks laid over a tile and the sky behind it all. Tiles and things are chosen by the
 * number in the picture's name from tables that hold colours or sizes together with a drawing
 * function. The tile marks reuse the outline of the tile's top face, so they fit it as long as
 * both share WIDTH and HEIGHT. The sky and its islands are put together from shared scenery pieces
 * under one palette.
 */
import { type Colour, dim, GOLD, INK, lit, mix } from '../colours';
import { formOf } from '../items/forms';
import { box, oval, type Pen, range, star } from '../Pen';
import { type Rule, type Sketch, sketch, type Wish } from '../sketch';
import { drawSwords } from '../scenes/levelMarks';
import { type Air, birds, cloud, cloudSea, fall, house, island, lamp, pine, sky } from '../scenes/pieces';

const LINE = '#3a2f4a';
const WIDTH = 180;
const HEIGHT = 110;
/** How thick a slab is. */
const DEEP = 34;
const AIR: Air = { sky: ['#2f78c8', '#5aa4e0', '#9accee', '#cfe6f2'], haze: '#8fc0e4', cloud: '#e4f2fb', green: '#74b84e', rock: '#8d94a8', lamp: '#fffbe0' };

/**
 * The diamond of a tile's top, drawn in by inset. The sides move 1.6 times as far as the top and
 * bottom because the tile is about 1.6 times as wide as it is high, which keeps the edges
 * parallel. An inset of 9 puts the left corner at x 14.4 and the top one at y 9.
 */
const face = (inset = 0) => {
  const x = WIDTH / 2, y = HEIGHT / 2;
  return `M${inset * 1.6} ${y}L${x} ${inset}L${WIDTH - inset * 1.6} ${y}L${x} ${HEIGHT - inset}Z`;
};

/**
 * Scatters tufts of grass. The dice give a place along the two slanting axes of the diamond, which
 * is then turned into x and y, so no tuft falls outside the top. With a at 0.72 and b at -0.72 it
 * lands at x 150.5, y 55, well short of the corner at 180.
 */
const blades = (pen: Pen, count: number, colour: Colour) => range(count).map(() => {
  const [a, b] = [pen.dice.between(-0.72, 0.72), pen.dice.between(-0.72, 0.72)], x = 90 + (a - b) * 42, y = 55 + (a + b) * 26;
  return pen.stroke(`M${x - 5} ${y - 7}Q${x - 2} ${y - 3} ${x} ${y}Q${x + 1} ${y - 5} ${x + 5} ${y - 9}`, colour, 2.2, 0.7);
}).join('');

/**
 * Uses the same slanting axes as the grass. Five petals stand 1.257 radians apart, a fifth of a
 * turn, and lie flatter than they are wide to suit the slanted view; the heart comes last to cover
 * where they meet.
 */
const flowers = (pen: Pen) => range(9).map((i) => {
  const [a, b] = [pen.dice.between(-0.7, 0.7), pen.dice.between(-0.7, 0.7)], x = 90 + (a - b) * 42, y = 55 + (a + b) * 26, tone = ['#ffffff', '#ffd0e0', '#ffe27a'][i % 3]!;
  return range(5).map((k) => pen.flat(oval(x + Math.cos(k * 1.257) * 3.4, y + Math.sin(k * 1.257) * 2.4, 2.5, 2), tone)).join('') + pen.flat(oval(x, y, 1.8, 1.4), '#f2a02c');
}).join('');

const paving = (pen: Pen, colour: Colour) => [[90, 30, 26, 12], [58, 50, 24, 12], [118, 54, 28, 13], [88, 76, 26, 12]].map(([x, y, w, h]) =>
  pen.solid(oval(x!, y!, w! * 0.92, h!), colour, { line: 1.6, ink: dim(colour, 0.5), edge: 1.6 })).join('');

/**
 * The two joints run between the middles of opposite edges and part the top into four slabs. The
 * star is squashed to 0.6 of its height so that it seems to lie on the ground.
 */
const slabs = (pen: Pen, colour: Colour) =>
  pen.stroke('M45 27.5L135 82.5M135 27.5L45 82.5', dim(colour, 0.35), 3, 0.8) + pen.at(90, 55, pen.stroke(star(0, 0, 30, 0.5, 4), lit(colour, 0.5), 3, 0.5), 0, [1, 0.6]);

const cracks = (pen: Pen) =>
  pen.flat(oval(90, 56, 44, 25), '#2a1630', 0.45) + pen.stroke('M52 44L78 52L92 40L110 58L136 62M78 52L84 74L70 84M110 58L104 78', '#1c0e22', 3.4, 0.8) + pen.halo(92, 56, 30, '#b06af0', 0.7);

/** By number: what the ground is, and what lies on it. */
const tiles: Readonly<Record<number, readonly [top: Colour, earth: Colour, draw: (pen: Pen) => string]>> = {
  1: ['#8cc860', '#a97a4c', (pen) => blades(pen, 9, '#4f8f3a')],
  2: ['#9ad06a', '#a97a4c', (pen) => blades(pen, 5, '#4f8f3a') + flowers(pen)],
  3: ['#b6cf74', '#a97a4c', (pen) => paving(pen, '#e8dcb8')],
  4: ['#c9b9a0', '#7a6a80', (pen) => slabs(pen, '#c9b9a0')],
  5: ['#a79a8a', '#6a5a70', cracks],
};

function tile(wish: Wish): Sketch | null {
  // The pattern lets any digit through but the table has only 1 to 5. Other digits fall back to an
  // empty list, whose missing parts lead to null below.
  const [top, earth, draw] = tiles[Number(wish.caught[0])] ?? [];
  if (!top || !earth || !draw) return null;
  return sketch(wish, WIDTH, HEIGHT + DEEP, (pen) => {
    // The earth under the slab follows the two lower edges of the diamond, then drops about 21 at
    // the outer corners and 32 in the middle. It is painted before the top, which covers the seam.
    const side = `M1 55L90 110L179 55V${55 + DEEP * 0.62}Q150 ${78 + DEEP} 128 ${82 + DEEP * 0.8}L90 ${HEIGHT + DEEP - 2}L56 ${86 + DEEP * 0.8}Q30 ${74 + DEEP * 0.9} 1 ${55 + DEEP * 0.62}Z`;
    return pen.solid(side, earth, { line: 1.6, ink: LINE, edge: 2, paint: pen.blend(90, lit(earth, 0.1), dim(earth, 0.45)) }) +
      pen.solid(face(1.5), top, { line: 1.6, ink: dim(top, 0.5), edge: 3, relief: 0.7, paint: pen.blend(70, lit(top, 0.3), top, dim(top, 0.12)), inside: draw(pen) });
  });
}

// What stands on them, each on the middle of its lower edge

const shadow = (pen: Pen, x: number, y: number, r: number) => pen.flat(oval(x, y, r, r * 0.36), INK, 0.28);

/**
 * x and y mark the middle of its foot and r is about half its width. It rises 1.25 r above that
 * point and sinks only a little below, so its y can nearly match that of the shadow under it.
 */
const stone = (pen: Pen, x: number, y: number, r: number, colour: Colour) =>
  pen.solid(`M${x - r} ${y}Q${x - r * 1.05} ${y - r * 0.9} ${x - r * 0.3} ${y - r * 1.25}Q${x + r * 0.7} ${y - r * 1.2} ${x + r} ${y - r * 0.2}Q${x + r * 0.9} ${y + r * 0.2} ${x} ${y + r * 0.22}Q${x - r * 0.8} ${y + r * 0.2} ${x - r} ${y}Z`, colour, { line: 2.2, ink: LINE, edge: 3 });

/**
 * A stalk rooted at y 168, which ends at the given height, moved sideways by lean. Its root is
 * fixed, so a picture using it must be higher than 168.
 */
const reed = (pen: Pen, x: number, high: number, lean: number) => {
  // One joint at each fifth of the height: a reed 120 high has them at y 144, 120, 96, 72 and 48.
  const joints = range(5).map((i) => pen.flat(box(x - 5 + (lean * i) / 5, 168 - (high * (i + 1)) / 5, 10, 3, 1), '#3f7a3a')).join('');
  const leaves = range(6).map((i) => {
    // Leaves start at 45 percent of the height and climb by a tenth each, shifted by the same
    // share of the lean so that they stay close to the stalk, and way sends them left and right in
    // turn.
    const y = 168 - high * (0.45 + i * 0.1), at = x + lean * (0.45 + i * 0.1), way = i % 2 ? 1 : -1;
    return pen.flat(`M${at} ${y}Q${at + way * 18} ${y - 16} ${at + way * 36} ${y - 4}Q${at + way * 18} ${y - 4} ${at} ${y}Z`, i % 3 ? '#6fb84a' : '#8fce5c');
  }).join('');
  return pen.tube(`M${x} 168Q${x} ${168 - high / 2} ${x + lean} ${168 - high}`, '#7cba50', 9, 2) + joints + leaves;
};

/**
 * A broken column: the jagged upper edge is part of the shaft's outline. The shaft reaches 2 below
 * the top of its base and is painted after it, so no gap shows between them.
 */
const pillar = (pen: Pen) =>
  shadow(pen, 70, 156, 46) + pen.solid(box(34, 138, 72, 20, 5), '#b8a890', { line: 2.4, ink: LINE, edge: 3 }) +
  pen.solid('M44 140V44L58 34L72 48L84 30L96 40V140Z', '#d6c8ac', { line: 2.4, ink: LINE, edge: 4 }) +
  [56, 70, 84].map((x) => pen.stroke(`M${x} 56V134`, '#9a8a78', 3, 0.7)).join('') + pen.flat('M44 96Q54 88 60 100Q66 110 76 104L72 122Q56 126 44 118Z', '#6a9a4a', 0.9);

/**
 * The pole and flag come first, so whatever the house covers of them falls behind it.
 */
const tower = (pen: Pen) =>
  pen.tube('M80 44V8', '#7a4a30', 4, 2) + pen.solid('M82 6L116 15L82 26Z', '#3a2a3a', { line: 2, edge: 2 }) + pen.flat(oval(94, 15, 4), '#f6ead0') +
  shadow(pen, 80, 172, 58) + house(pen, 80, 172, 96, { roof: '#b8483c', wall: '#d8b888', pillar: '#7a4a30', floors: 2 });

/**
 * Each size belongs to the coordinates of its drawing. Changing a width or height alone leaves the
 * art where it was, off the middle or cut off.
 */
const things: Readonly<Record<number, readonly [width: number, height: number, draw: (pen: Pen) => string]>> = {
  101: [180, 170, (pen) => shadow(pen, 90, 156, 44) + pine(pen, 90, 158, 112, '#3f9a5a')],
  102: [130, 180, (pen) => shadow(pen, 65, 168, 40) + reed(pen, 44, 120, -8) + reed(pen, 84, 134, 10) + reed(pen, 64, 152, 2)],
  103: [130, 96, (pen) => shadow(pen, 65, 82, 52) + stone(pen, 44, 74, 28, '#9a98aa') + stone(pen, 84, 80, 34, '#b4b2c0') + pen.flat('M60 52Q82 30 108 50Q84 46 60 52Z', '#7ab850', 0.9)],
  104: [140, 170, pillar],
  201: [110, 104, (pen) => pen.halo(55, 54, 52, '#ffe27a', 0.6) + shadow(pen, 55, 92, 44) + pen.at(8, 4, formOf('chest')(pen, { tone: '#b8703a', accent: GOLD, metal: GOLD, rank: 4 }), 0, 0.94)],
  202: [160, 186, tower],
};

function thing(wish: Wish): Sketch | null {
  // A number without an entry gives an empty list and so null, as with the tiles.
  const [width, height, draw] = things[Number(wish.caught[0])] ?? [];
  return width && height && draw ? sketch(wish, width, height, draw) : null;
}

// The spring that bubbles

export const SPRING = { width: 150, height: 120, frames: 12, foot: 96 } as const;

/**
 * One moment of the spring, with part running from 0 up to but not including 1. Everything that
 * moves would be back at its start when part reached 1, so the frames can repeat without a jump.
 */
const bubbling = (pen: Pen, part: number) => {
  // Each drop is a sixth of the way ahead of the one before and starts again at the bottom after
  // the top. At part 0.5 the first drop is halfway up while the fourth is just setting out.
  const turn = 2 * Math.PI * part, rise = (i: number) => (part + i / 6) % 1;
  // A drop climbs from y 78 to 20 while its radius shrinks from 5 to 2. The sine of its number
  // spreads the drops sideways, and each keeps its own x all the way up.
  const drops = range(6).map((i) => pen.ball(75 + Math.sin(i * 2.4) * 24, 78 - rise(i) * 58, 5 * (1 - rise(i) * 0.6), '#bff4ff', 1)).join('');
  // Eight stones at 0.785 radians, an eighth of a turn, form the rim. The water is painted over
  // their inner sides, and the ripple fades to nothing as it reaches its full width, which hides
  // its return to the middle.
  return pen.halo(75, 74, 66 + 4 * Math.sin(turn), '#7ae4ff', 0.6) + range(8).map((i) => stone(pen, 75 + Math.cos(i * 0.785) * 52, 88 + Math.sin(i * 0.785) * 18, 13, i % 2 ? '#a8a6b8' : '#c0bece')).join('') +
    pen.flat(oval(75, 82, 44, 17), pen.blend(90, '#e8fdff', '#5ac8f0', '#2a8ad0')) + pen.stroke(oval(75, 82, 14 + 24 * part, 5 + 9 * part), '#ffffff', 2.6, 0.9 * (1 - part)) + drops;
};

const spring = (wish: Wish): Sketch => {
  const { width, height, frames } = SPRING;
  // All frames lie side by side in one strip 1800 wide, frame i beginning at 150 times i. The last
  // one shows part 11/12, since 12/12 would be the first again and make the loop halt for a frame.
  return sketch({ ...wish, hints: {} }, width * frames, height, (pen) => range(frames).map((i) => pen.at(width * i, 0, bubbling(pen, i / frames))).join(''));
};

// Marks

const near = (pen: Pen) => pen.flat(face(9), '#ffffff', 0.16) + pen.stroke(face(9), '#ffffff', 3, 0.5);
/**
 * The wide dark stroke lies under the narrower light one, so a dark edge shows on both sides of
 * the line.
 */
const goal = (pen: Pen) => pen.flat(face(7), '#ffd25a', 0.32) + pen.stroke(face(7), '#7a3a10', 6, 0.5) + pen.stroke(face(7), '#ffe27a', 3.6);
/**
 * The number after the slash is the opacity, so the band is clear at both ends and darkest in
 * between.
 */
const ribbon = (pen: Pen) => pen.flat(box(0, 2, 150, 30, 15), pen.blend(0, '#1b2047/0', '#1b2047/0.8', '#1b2047/0.8', '#1b2047/0'));
/**
 * Drawn around the middle of the sole, with the heel below it, so that the step mark can place it
 * twice and turn each print a little outwards.
 */
const foot = (pen: Pen) => pen.flat(oval(0, 0, 9, 14), '#ffe27a') + pen.flat(oval(0, 20, 7, 6), '#ffe27a');

const heaven = (pen: Pen) => {
  // Steps of 0.618 of the width, wrapped at the edge, spread the clouds without dice: the first
  // three stand at x 0, 445 and 170. They sink by 124 each, from 300 to 1292.
  const w = 720, h = 1440, veil = range(9).map((i) => cloud(pen, AIR.cloud, ((i * 0.618) % 1) * w, 300 + i * 124, 170 + (i % 4) * 60, 0.5)).join('');
  // Painted from far to near. The veil comes after the islands so that clouds drift across them,
  // and the sea of clouds closes the foot of the picture last.
  return sky(pen, AIR, w, h) + lamp(pen, AIR, 560, 230, 70) + birds(pen, 180, 300, '#5a7aa0') + fall(pen, 140, 470, 14, 120) + island(pen, AIR, 110, 470, 150, 0.55) +
    island(pen, AIR, 620, 640, 120, 0.65) + veil + cloudSea(pen, mix(AIR.cloud, AIR.haze, 0.3), w, h * 0.8, h * 0.22);
};

/** The island on which guilds have their adventure. */
export default [
  [/^(?:guild_)?map_(\d)$/, tile],
  [/guildAdv\/eleAndDesc\/(\d+)$/, thing],
  [/^mc\/heroMc\/spring$/, spring],
  [/^guild_adv_near$/, (w) => sketch(w, WIDTH, HEIGHT, near)],
  [/^guild_adv_goal$/, (w) => sketch(w, WIDTH, HEIGHT, goal)],
  [/^guild_adv_name$/, (w) => sketch(w, 150, 34, ribbon)],
  [/^guild_adv_fight$/, (w) => sketch(w, 72, 72, drawSwords)],
  [/^guild_adv_shade$/, (w) => sketch(w, 150, 44, (pen) => pen.flat(oval(75, 22, 70, 20), INK, 0.32))],
  [/^guild_adv_step$/, (w) => sketch(w, 60, 60, (pen) => pen.at(20, 28, foot(pen), -8) + pen.at(40, 18, foot(pen), 8))],
  [/^guild_adv_sky/, (w) => sketch(w, 720, 1440, heaven, 1)],
] satisfies readonly Rule[];
