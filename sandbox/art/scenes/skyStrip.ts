/*
 * Builds a wide strip of sky as one string, the parts joined from back to front: sky and lamp,
 * drifting clouds, two hazy isles, birds and an airship, a nearer isle, and a sea of clouds in
 * front. Sizes follow the height and the isles' x follows the width, so a longer strip spreads the
 * same isles out and gets more clouds.
 */
import { dim, mix } from '../colours';
import { type Pen, range } from '../Pen';
import { AIRS, type AirName } from './airs';
import { airship, birds, blossom, cloud, cloudSea, house, island, lamp, pine, sky } from './pieces';

/** The clouds below are made for a strip so high: where they begin there. */
const HIGH = 260;
const SEA = 222;

/** The isles from afar, for a strip of any length: what a banner needs behind its words. */
export function drawSkyStrip(pen: Pen, width: number, height: number, name: AirName = 'evening') {
  // The sea keeps its own scale: at a height of 130 `low` is 0.5, so it is made twice as wide as
  // the strip and then halved, and its start at 222 lands at 111.
  const air = AIRS[name], unit = height / 110, low = height / HIGH;
  const isle = (x: number, y: number, size: number, far: number, i: number) =>
    island(pen, air, x, y, size, far, 0.34) +
    house(pen, x - size * 0.08, y - size * 0.03, size * 0.36, { roof: mix(['#3c8a90', '#b8503c', '#5a5cae'][i % 3]!, air.haze, far), floors: 1 + (i % 2) }) +
    (i % 2 ? pine(pen, x + size * 0.3, y, size * 0.3, mix(air.green, air.haze, far)) : blossom(pen, x + size * 0.3, y, size * 0.28, mix('#f4a0b4', air.haze, far)));
  // One cloud for each stretch of 150 units, placed within 0.2 to 0.8 of its stretch so that
  // neighbours keep apart. A strip 700 by 110 has a unit of 1 and gets 5 clouds.
  const drift = range(Math.ceil(width / (150 * unit))).map((i) =>
    cloud(pen, air.cloud, (i + pen.dice.between(0.2, 0.8)) * 150 * unit, pen.dice.between(0.2, 0.6) * height, pen.dice.between(70, 130) * unit, 0.55));
  return sky(pen, air, width, height * 1.1) + lamp(pen, air, width * 0.4, height * 0.36, 17 * unit) + drift.join('') +
    isle(width * 0.16, height * 0.5, 66 * unit, 0.45, 0) + isle(width * 0.62, height * 0.44, 54 * unit, 0.5, 1) +
    birds(pen, width * 0.5, height * 0.3, dim(air.haze, 0.5)) + airship(pen, width * 0.28, height * 0.42, 52 * unit, undefined, 0.2, air.haze) +
    isle(width * 0.5, height * 0.72, 104 * unit, 0.1, 2) +
    pen.at(0, 0, cloudSea(pen, mix(air.cloud, air.haze, 0.15), width / low, SEA, 130), 0, low);
}
