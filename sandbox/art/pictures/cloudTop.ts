/*
 * Draws the cloudy ladder of a contest: its lower step with two stands, the throne above, the sky
 * behind, the clouds that cover it and the plates with names. The world beneath comes from another
 * module, and CONTEST_WORLD gives that picture, the door and the sky one common size. Stands and
 * sky share the evening air, so their colours agree. The lower step and the throne use the same
 * stand painter and the same base line, which must be kept in step with the heights in the rules.
 */
import { type Colour, dim, GOLD, lit, mix } from '../colours';
import { box, oval, type Pen, range } from '../Pen';
import { AIRS } from '../scenes/airs';
import { CONTEST_WORLD, drawContestWorld } from '../scenes/contestWorld';
import { cloud, cloudSea, hills, house, island, lamp, sky } from '../scenes/pieces';
import { type Rule, sketch } from '../sketch';

const air = AIRS.evening;
const WIDTH = 720;
/** Where players stand on a step: to both sides, and the first one alone, higher. */
const SIDES = [203, 517] as const;
/**
 * The throne's feet lie at 172 + 125 = 297. Its picture is also 125 higher than that of the steps,
 * 465 against 340, so in both the feet are 168 above the lower edge; change these numbers
 * together.
 */
const FEET = 172;
const HIGHER = 125;

/** A round stone on an isle of clouds. */
function stand(pen: Pen, x: number, y: number, width: number, metal: Colour) {
  // Offsets are measured from the middle of the stone, so both puffs lie lower than it. They are
  // drawn over the isle but under the stone.
  const puff = (dx: number, dy: number, size: number) => cloud(pen, '#fdeee0', x + dx, y + dy, size, 0.96);
  return island(pen, air, x, y + 14, width, 0, 0.3) + puff(-width * 0.36, 26, width * 0.5) + puff(width * 0.36, 30, width * 0.46) +
    pen.solid(oval(x, y, width * 0.37, 20), metal, { line: 2.6, edge: 3, paint: pen.blend(70, lit(metal, 0.55), metal, dim(metal, 0.2)) }) +
    pen.stroke(oval(x, y - 1, width * 0.29, 14), lit(metal, 0.6), 2.4, 0.9);
}

/** The way up to the next step. */
const stairs = (pen: Pen, from: number, to: number) =>
  range(6).map((i) => {
    // Taking the middle of each sixth keeps the treads off both ends: they climb from y 270 to 70
    // while their half width shrinks from 26 to 18.5, as if further away.
    const t = (i + 0.5) / 6, x = from + (to - from) * t, y = 290 - 240 * t;
    return pen.solid(oval(x, y, 26 - i * 1.5, 8), '#fff0c8', { line: 1.6, edge: 1.6 });
  }).join('');

/**
 * The stairs start 80 inwards of each stand, at 283 and 437, and meet at 360, below the middle of
 * the throne. The stands are drawn later and cover what overlaps.
 */
const steps = (pen: Pen) =>
  `<g opacity="0.7">${stairs(pen, SIDES[0] + 80, WIDTH / 2)}${stairs(pen, SIDES[1] - 80, WIDTH / 2)}</g>` +
  SIDES.map((x) => stand(pen, x, FEET, 250, '#c9b6e0')).join('');

const throne = (pen: Pen) => {
  const y = FEET + HIGHER, x = WIDTH / 2;
  // Side is -1 or 1 and puts a pillar 128 to the left or right of the middle, with its capital and
  // gem stacked on top.
  const pillar = (side: number) => pen.solid(box(x + side * 128 - 13, y - 176, 26, 180, 5), '#f4e4c4', { line: 2.4, edge: 3 }) +
    pen.solid(box(x + side * 128 - 20, y - 188, 40, 16, 4), GOLD, { line: 2.2, edge: 2 }) + pen.gem(x + side * 128, y - 204, 13, '#e2483a', { sides: 6, tall: 1.3, line: 2 });
  return pen.halo(x, y - 100, 230, '#ffe9a8', 0.75) + stand(pen, x, y, 350, GOLD) + pillar(-1) + pillar(1);
};

/** Who stands somewhere, in two lines. */
const plate = (pen: Pen, isTop: boolean) => {
  const [edge, ground] = isTop ? [GOLD, '#7a2f3a'] : ['#8f97d8', '#2b3160'];
  return pen.solid('M16 3H214L227 31L214 59H16L3 31Z', ground, { line: 2.4, edge: 0, paint: pen.blend(90, lit(ground, 0.14), dim(ground, 0.25)) }) +
    pen.stroke('M18 6H212L223 31L212 56H18L7 31Z', edge, 2.6);
};

/** Clouds that hide the ladder until they part. */
const door = (pen: Pen) => {
  const { width: w, height: h } = CONTEST_WORLD, tone = mix(air.cloud, '#ffffff', 0.3);
  // Heights are spread evenly from 0 to the full height over the 34 clouds, so no band stays open,
  // while the dice choose place and width. Each third cloud is pure white.
  return pen.flat(box(0, 0, w, h), pen.blend(90, '#8f86c4', '#d8b4c4', '#f4d8c4')) +
    range(34).map((i) => cloud(pen, i % 3 ? tone : '#ffffff', pen.dice.between(0, w), (i * h) / 33, pen.dice.between(300, 520), 0.9)).join('');
};

/** The sky around the ladder; only mountains and far roofs reach so high. */
const heights = (pen: Pen) => {
  // Far things are mixed with the haze to make them pale.
  const { width: w, height: h } = CONTEST_WORLD, tone = mix(air.cloud, air.haze, 0.25);
  // The house stands 4 above the middle of its isle and grows with it. Floors go 1, 2, 3 and then
  // 1 again.
  const far = [[110, 620, 120], [700, 700, 140], [90, 960, 110], [720, 1060, 96]].map(([x, y, size], i) =>
    island(pen, air, x!, y!, size!, 0.6) +
    `<g opacity="0.7">${house(pen, x!, y! - 4, size! * 0.36, { roof: mix('#e2ae3e', air.haze, 0.45), wall: mix('#fff8ea', air.haze, 0.4), floors: 1 + (i % 3) })}</g>`);
  // The parts go from far to near: sky, light, hills, isles, then clouds. Steps of 211 wrapped at
  // the width scatter the clouds sideways, while each lies 62 lower than the last.
  return sky(pen, air, w, h) + lamp(pen, air, w / 2, 470, 120) + hills(pen, mix(air.rock, air.haze, 0.7), w, h * 0.78, h * 0.3) + far.join('') +
    range(14).map((i) => cloud(pen, tone, (i * 211) % w, 560 + i * 62, 210 + (i % 4) * 60, 0.55)).join('') + cloudSea(pen, tone, w, h * 0.7, h * 0.3);
};

/** The world of all platforms, and the ladder above it. */
export default [
  [/^platform_world(?:\.jpg)?$/, (w) => sketch({ ...w, hints: {} }, CONTEST_WORLD.width, CONTEST_WORLD.height, drawContestWorld, 1)],
  [/^cloud_door(?:\.jpg)?$/, (w) => sketch({ ...w, hints: {} }, CONTEST_WORLD.width, CONTEST_WORLD.height, door, 1)],
  [/^cloud_heights(?:\.jpg)?$/, (w) => sketch({ ...w, hints: {} }, CONTEST_WORLD.width, CONTEST_WORLD.height, heights, 1)],
  [/^cloud_steps$/, (w) => sketch(w, WIDTH, 340, steps)],
  [/^cloud_throne$/, (w) => sketch(w, WIDTH, 465, throne)],
  [/zhongshenzhidian_renwudi([12])$/, (w) => sketch(w, 230, 62, (pen) => plate(pen, w.caught[0] === '2'))],
] satisfies readonly Rule[];
