/*
 * Draws the city as separate pictures: the islands with their bridges and plants, the sky behind
 * them, and the great hall. `CITY_ISLES` is the shared ground plan; bridges, trees, lamps and the
 * pavilion refer to islands by index, so reordering it moves all of them. The islands span the
 * city's full width, while the sky uses its own smaller `skyWidth`. `drawCity` leaves out the
 * hall, which is drawn around its own threshold.
 */
import { GOLD, lit, mix, WOOD } from '../colours';
import { box, type Pen, range } from '../Pen';
import type { AirName } from './airs';
import { AIRS } from './airs';
import {
  birds, blossom, cloud, cloudSea, fall, garland, hangingLantern, house, island, lamp, pine, sky, strew,
} from './pieces';

/** The city is wider than the screen and lies before a sky that moves less. `scale` are the pixels to a unit. */
export const CITY = { width: 1656, height: 1560, skyWidth: 1140, strips: 3, scale: 1.5 } as const;

/** Where its islands lie: the middle of each meadow and its width. Buildings stand there, the greatest on the first. */
export const CITY_ISLES = [
  [828, 720, 590], [252, 640, 380], [1386, 610, 410], [606, 1030, 350], [1052, 1078, 360], [196, 1040, 350],
  [1462, 1022, 370], [812, 1402, 300], [632, 462, 250],
] as const;

/** Which of them a bridge joins. */
const BRIDGES = [[1, 0], [0, 2], [5, 3], [3, 4], [4, 6]] as const;

/**
 * `from` must lie to the left of `to`, since the bridge starts at the right rim of one and ends at
 * the left rim of the other. The pairs in `BRIDGES` are written that way round.
 */
function bridge(pen: Pen, from: number, to: number) {
  const [a, b] = [CITY_ISLES[from]!, CITY_ISLES[to]!];
  const [x1, y1, x2, y2] = [a[0] + a[2] * 0.47, a[1] + 4, b[0] - b[2] * 0.47, b[1] + 4];
  // Longer bridges hang deeper. From island 1 to island 0 the bridge runs from 430.6 to 550.7,
  // about 120 wide, and sags by about 25.6.
  const sag = (x2 - x1) * 0.13 + 10;
  const at = (t: number) => [x1 + (x2 - x1) * t, y1 + (y2 - y1) * t + Math.sin(t * Math.PI) * sag] as const;
  const line = (up: number) => `M${range(13).map((i) => at(i / 12)).map(([x, y]) => `${x.toFixed(1)} ${(y - up).toFixed(1)}`).join('L')}`;
  // Aims at a gap of 13 between the posts, with six gaps at least. A span of 120 gives 9 gaps and
  // so 10 posts.
  const count = Math.max(6, Math.round((x2 - x1) / 13));
  const posts = range(count + 1).map((i) => at(i / count)).map(([x, y]) => pen.stroke(`M${x} ${y - 24}V${y}`, '#4a2a20', 3));
  const ends = [at(0), at(1)].map(([x, y]) => pen.tube(`M${x} ${y + 6}V${y - 34}`, WOOD, 8, 2.4) + hangingLantern(pen, x, y - 46, 9));
  return pen.stroke(line(24), '#4a2a20', 5) + posts.join('') + pen.stroke(line(24), '#d8a05a', 2) + pen.tube(line(0), '#b5784a', 10, 2.4) + ends.join('');
}

/** Flowers and stones on a meadow. */
const grown = (pen: Pen, x: number, y: number, width: number) =>
  pen.at(x - width * 0.4, y, strew(pen, '#5fa36e', width * 0.8, -width * 0.045, 2, Math.round(width / 22), ['#ffe1ec', '#ffd36a', '#c9b4ff']));

/** The islands without the sky, as one picture of the whole width. What moves is not in it. */
export function drawCity(pen: Pen, name: AirName) {
  const air = AIRS[name];
  const isles = CITY_ISLES.map(([x, y, w], i) => {
    // Three islands have a waterfall. The first one's is larger and falls on the left, the others'
    // on the right. It is placed before its island, so the meadow covers its start.
    const water = [0, 2, 5].includes(i) ? fall(pen, x + w * (i ? 0.32 : -0.34), y + 4, i ? 26 : 34, i ? 190 : 260) : '';
    return water + island(pen, air, x, y, w, 0, i ? 0.42 : 0.4) + grown(pen, x, y, w);
  });
  const [hx, hy] = CITY_ISLES[0];
  const [gx, gy] = CITY_ISLES[7];
  // Each row holds the island's index, the offset from its middle as a share of its width, the
  // kind and the size. The first pine stands at 828 - 0.43 * 590, about 574. A share beyond 0.5
  // would leave the meadow.
  const trees = [
    [0, -0.43, 'pine', 104], [0, 0.42, 'pine', 96], [1, -0.4, 'blossom', 88], [1, 0.4, 'pine', 92], [2, 0.42, 'blossom', 96],
    [2, -0.41, 'pine', 84], [3, -0.42, 'pine', 80], [3, 0.42, 'blossom', 66], [4, 0.41, 'pine', 88], [5, 0.41, 'pine', 78],
    [5, -0.42, 'blossom', 84], [6, -0.41, 'blossom', 80], [6, 0.42, 'pine', 96],
  ] as const;
  const planted = trees.map(([isle, side, kind, size]) => {
    const [x, y, w] = CITY_ISLES[isle];
    return kind === 'pine' ? pine(pen, x + side * w, y - 2, size, '#4a9a6a') : blossom(pen, x + side * w, y - 2, size, '#f490a8');
  });
  // Two lamps flank the middle of the first island, 196 to each side, leaving the space between
  // them free.
  const lamps = [-1, 1].map((side) => pen.tube(`M${hx + side * 196} ${hy - 4}V${hy - 74}`, WOOD, 7, 2.4) + hangingLantern(pen, hx + side * 196, hy - 90, 13));
  const pavilion = house(pen, gx + 34, gy - 8, 84, { roof: '#4a9a8a', wall: '#f4e8cc' }) + blossom(pen, gx - 62, gy, 104, '#f7a8b8') + pine(pen, gx + 118, gy - 2, 74, '#4a9a6a');
  // Bridges come first, so the islands painted over them hide their ends at the rims.
  return BRIDGES.map(([from, to]) => bridge(pen, from, to)).join('') + isles.join('') + planted.join('') + lamps.join('') + pavilion;
}

/** The evening behind the city, with all that is too far to move. */
export function drawCitySky(pen: Pen, name: AirName) {
  const air = AIRS[name];
  const { skyWidth: w, height: h } = CITY;
  // Spreads six clouds, each starting somewhere within its own sixth of the width, so chance
  // cannot leave a wide part of the sky bare.
  const veil = (y: number, from: number, to: number, see: number) => range(6).map((i) =>
    cloud(pen, mix(air.cloud, air.haze, 0.5), (w / 6) * (i + pen.dice.between(0, 1)), y + pen.dice.between(-60, 60), pen.dice.between(from, to), see));
  const far = [[90, 560, 120, 2], [330, 470, 84, 3], [560, 640, 74, 1], [930, 540, 130, 3], [1080, 700, 96, 2], [420, 830, 110, 2], [780, 900, 90, 1]].map(([x, y, size, floors]) =>
    island(pen, air, x!, y!, size!, 0.62) +
    `<g opacity="0.78">${house(pen, x!, y! - 4, size! * 0.34, { roof: mix('#3f8088', air.haze, 0.5), wall: mix('#f6e3bd', air.haze, 0.42), pillar: mix('#a8443a', air.haze, 0.5), floors })}</g>`);
  // One veil lies behind the distant islands and one in front of them, which sets them into the
  // depth of the sky.
  return sky(pen, air, w, h) + lamp(pen, air, 752, 372, 92) + veil(420, 160, 320, 0.5).join('') + birds(pen, 560, 330, mix(air.haze, '#2a1a40', 0.5)) +
    far.join('') + veil(760, 180, 360, 0.62).join('') + cloudSea(pen, mix(air.cloud, air.haze, 0.18), w, h * 0.74, h * 0.28) +
    pen.flat(box(0, h * 0.56, w, h * 0.44), pen.blend(90, `${air.cloud}/0`, `${lit(air.cloud, 0.3)}/0.4`));
}

/** The great hall in the middle of the city, with its wings; its threshold lies at 270, 408 of 540 by 430. */
export function drawGreatHall(pen: Pen) {
  // The threshold. The parts below are placed from it, and whoever places the hall must shift by
  // this same point.
  const [x, y] = [270, 408];
  const wing = (side: number) => house(pen, x + side * 166, y - 4, 104, { roof: '#c2573a', floors: 1 });
  // The second step lies 8 lower and is 18 wider than the first; drawn later, it overlaps the
  // first one's lower edge.
  const step = (i: number) => pen.solid(box(x - 66 - i * 9, y - 6 + i * 8, 132 + i * 18, 10, 2), '#b9aab0', { line: 2.2, edge: 1.6 });
  const banner = (side: number) => pen.tube(`M${x + side * 232} ${y + 2}V${y - 158}`, WOOD, 6, 2.4) +
    pen.solid(`M${x + side * 230} ${y - 152}h${side * 30}v78l${side * -15} -12l${side * -15} 12Z`, '#c8433a', { line: 2.2, edge: 2 }) +
    pen.ball(x + side * 232, y - 162, 6, GOLD, 2) + pen.flat(`M${x + side * 245} ${y - 128}l8 12l-8 12l-8 -12Z`, lit(GOLD, 0.2));
  // The wings come before the main house, which covers them where they meet; the steps come last,
  // in front of its door.
  return pen.halo(x, y - 150, 250, '#ffc46a', 0.28) + banner(-1) + banner(1) + wing(-1) + wing(1) +
    house(pen, x, y - 8, 236, { roof: '#3c8a90', floors: 3, wide: 0.42 }) +
    garland(pen, x - 222, y - 98, x - 74, y - 128, 3, 13, 18) + garland(pen, x + 74, y - 128, x + 222, y - 98, 3, 13, 18) +
    range(2).map(step).join('');
}
