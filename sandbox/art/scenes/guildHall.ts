/*
 * Paints the guild hall in two separate layers: the evening sky with small distant islands, and
 * the main islands that carry the buildings. The main islands get their places from `posBuild` in
 * GUILD_MC, so a building that moves there takes its island along.
 */
import { GUILD_MC } from '../../../src/guild/hall/buildings';
import { mix } from '../colours';
import { type Pen, range } from '../Pen';
import { AIRS } from './airs';
import { birds, blossom, cloud, cloudSea, fall, house, island, lamp, pine, sky } from './pieces';

export const GUILD_HALL = { width: 1440, height: 1680 } as const;

const air = AIRS.evening;
/** Under the middle of each building, the farthest first. */
const isles = Object.values(GUILD_MC).map(({ posBuild: [x, y] }) => [x + 108, y + 190] as const).sort(([, a], [, b]) => a - b);

/** The evening around the guild's islands. */
export function drawGuildSky(pen: Pen) {
  const { width: w, height: h } = GUILD_HALL;
  // Each row holds x, y, size and floors; the colours lean towards the haze to push these islands
  // back.
  const far = [[150, 520, 120, 2], [330, 380, 84, 1], [900, 330, 110, 3], [1310, 450, 96, 2], [120, 960, 90, 1]].map(([x, y, size, floors]) =>
    island(pen, air, x!, y!, size!, 0.6) +
    `<g opacity="0.75">${house(pen, x!, y! - 4, size! * 0.34, { roof: mix('#3f8088', air.haze, 0.5), wall: mix('#f6e3bd', air.haze, 0.42), pillar: mix('#a8443a', air.haze, 0.5), floors })}</g>`);
  const veil = range(9).map((i) => cloud(pen, mix(air.cloud, air.haze, 0.4), i * 170, 620 + (i % 3) * 130, 210 + (i % 4) * 40, 0.5));
  return sky(pen, air, w, h) + lamp(pen, air, 700, 300, 90) + birds(pen, 520, 300, mix(air.haze, '#2a1a40', 0.5)) + far.join('') + veil.join('') +
    cloudSea(pen, mix(air.cloud, air.haze, 0.15), w, h * 0.8, h * 0.22);
}

/** The islands alone, each with room for its building. */
export function drawGuildIsles(pen: Pen) {
  // Every third island, from the first, has a waterfall, painted before the rock and so behind its
  // edge; blossoms and pines take turns.
  return isles.map(([x, y], i) =>
    (i % 3 ? '' : fall(pen, x + 86, y + 6, 22, 170)) + island(pen, air, x, y, 318, 0, 0.42) +
    (i % 2 ? pine(pen, x - 136, y, 76, '#4a9a6a') : blossom(pen, x + 138, y, 70, '#f490a8'))).join('');
}
