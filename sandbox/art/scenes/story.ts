/*
 * Paints the pictures of the opening story, each a function that turns a pen into a string, found
 * by name in one table. Two of them place their islands from the same list, so the view stays the
 * same while the lamps go out; in the storm the one at index 5, the widest, stays lit. The frame
 * is shared too, and a last shade darkens the foot of whichever picture was chosen.
 */
import { mix } from '../colours';
import { box, type Pen, range } from '../Pen';
import { type Sketch, sketch, type Wish } from '../sketch';
import { AIRS } from './airs';
import { airship, cloud, cloudSea, house, island, lamp, pine, sky } from './pieces';
import { bolt, greatLamp, STORM, thunderheads } from './storm';

const [WIDTH, HEIGHT] = [720, 1560];
const ROOFS = ['#3c8a90', '#b8503c', '#7a5cc0', '#c2803a'];

/** Where the islands of all pictures lie, the far ones first: x, y, width. */
const ISLES = [
  [120, 330, 130], [600, 290, 110], [380, 400, 150], [640, 500, 190], [90, 560, 220], [430, 690, 330], [120, 900, 250], [640, 930, 220],
] as const;

/** An island with a house; its lamp is lit or not. */
function isle(pen: Pen, i: number, air: typeof STORM, isLit: boolean) {
  // Haze comes from the place in the list: index 0 has 0.6, index 5 has 0.15, and at index 7 the
  // value would fall below zero and is held at 0. A new island must therefore be put in by its
  // distance.
  const [x, y, size] = ISLES[i]!, far = Math.max(0, 0.6 - i * 0.09), dark = isLit ? 0 : 0.45;
  // Haze is mixed in first and night second, so an unlit house far away darkens as much as a near
  // one.
  const tone = (colour: string) => mix(mix(colour, air.haze, far), '#14183a', dark);
  const home = house(pen, x, y - size * 0.02, size * 0.34, {
    roof: tone(ROOFS[i % 4]!), wall: tone('#f6e3bd'), pillar: tone('#a8443a'), floors: i % 3 === 2 ? 3 : 2, isDark: !isLit,
  });
  // The glow is joined after the house and lies over it: a wide warm light and a small pale one at
  // its heart.
  const glow = isLit ? pen.halo(x, y - size * 0.16, size * 0.62, '#ffc25c', 0.8) + pen.halo(x, y - size * 0.14, size * 0.2, '#fff2c0', 0.9) : '';
  return island(pen, air, x, y, size, far) + pine(pen, x - size * 0.3, y, size * 0.24, tone('#4a8f6a')) + home + glow;
}

const rain = (pen: Pen, drops: number) =>
  range(drops).map(() => {
    // Drops lean left by a quarter of their length, at most 27.5, so they also start beyond the
    // right edge to keep that side wet.
    const x = pen.dice.between(0, WIDTH + 200), y = pen.dice.between(-60, HEIGHT), length = pen.dice.between(40, 110);
    return pen.stroke(`M${x.toFixed(0)} ${y.toFixed(0)}l${(-length * 0.25).toFixed(0)} ${length.toFixed(0)}`, '#dce8ff', 2, pen.dice.between(0.14, 0.4));
  }).join('');

/** A thousand islands, each with its lamp. */
const isles = (pen: Pen) => {
  const air = AIRS.evening;
  return sky(pen, air, WIDTH, HEIGHT) + lamp(pen, air, 540, 170, 62) +
    range(7).map((i) => cloud(pen, air.cloud, (i * 260) % WIDTH, 240 + i * 70, 230 + (i % 3) * 60, 0.6)).join('') +
    ISLES.map((_, i) => isle(pen, i, air, true)).join('') + airship(pen, 250, 500, 96, undefined, 0.2, air.haze) + cloudSea(pen, air.cloud, WIDTH, 1060, 500);
};

/** The same islands, dark but for one. */
const storm = (pen: Pen) =>
  sky(pen, STORM, WIDTH, HEIGHT) + thunderheads(pen, WIDTH, 40, 420) + bolt(pen, 250, 150, 520) +
  ISLES.map((_, i) => isle(pen, i, STORM, i === 5)).join('') + cloudSea(pen, STORM.cloud, WIDTH, 1060, 500) + rain(pen, 150);

/** One ship with a great light, small under the clouds. */
const ship = (pen: Pen) =>
  sky(pen, STORM, WIDTH, HEIGHT) + thunderheads(pen, WIDTH, 60, 640) + bolt(pen, 560, 120, 460) + bolt(pen, 110, 260, 330) +
  cloudSea(pen, mix(STORM.cloud, STORM.haze, 0.5), WIDTH, 900, 420) + pen.halo(330, 720, 460, '#ffb44a', 0.42) +
  pen.at(360, 800, airship(pen, 0, 0, 420, ['#a8542e', '#fff0cc']) + pen.at(-150, -26, greatLamp(pen), 0, 0.62), -7) +
  cloudSea(pen, STORM.cloud, WIDTH, 1010, 550) + rain(pen, 190);

const pictures: Record<string, (pen: Pen) => string> = { isles, storm, ship };

/** A picture of the opening story by its name. */
export function storyPicture(wish: Wish): Sketch | null {
  const draw = pictures[wish.caught[0] ?? ''];
  // The shade starts at 0.62 of the height, about 967 of 1560, with no colour at all, so its upper
  // edge can't be seen.
  const shade = (pen: Pen) => pen.flat(box(0, HEIGHT * 0.62, WIDTH, HEIGHT * 0.38), pen.blend(90, '#0b0d1e/0', '#0b0d1e/0.75'));
  // The hints are emptied in a copy, so the wish of the caller keeps its own.
  return draw ? sketch({ ...wish, hints: {} }, WIDTH, HEIGHT, (pen) => draw(pen) + shade(pen), 1) : null;
}
