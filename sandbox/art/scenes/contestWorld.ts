/*
 * Draws the world of the contests as one tall picture. The positions come from `ISLES`, and the
 * contest number links each to its building and its island width, so the three tables must share
 * their keys. Each building is drawn around the middle of its meadow at 0, 0 and then moved into
 * place. Sky, distant islands and clouds lie behind the four isles.
 */
import { ISLES, WORLD } from '../../../src/pvp/cloudtop/isles';
import { dim, GOLD, lit, mix, WOOD } from '../colours';
import { formOf } from '../items/forms';
import { box, oval, type Pen, range, star } from '../Pen';
import { AIRS } from './airs';
import { drawGreatHall } from './city';
import { birds, blossom, cloud, cloudSea, fall, hangingLantern, house, island, lamp, pine, sky } from './pieces';

export const CONTEST_WORLD = { width: 820, height: 1640 } as const;

/**
 * Shared by everything below, so the sky, the haze and the isles agree in colour.
 */
const air = AIRS.evening;
const STONE = '#e2cba4';

const banner = (pen: Pen, x: number, y: number, colour: string) =>
  pen.tube(`M${x} ${y}V${y - 76}`, WOOD, 4.5, 2) + pen.solid(`M${x + 2} ${y - 74}h26v42l-13 -8l-13 8Z`, colour, { line: 2, edge: 2 }) +
  pen.flat(star(x + 15, y - 56, 7, 0.5, 5), lit(GOLD, 0.2));

/** Where the league is fought: a round wall with arches around the sand. */
function ring(pen: Pen) {
  const wall = 'M-128 -74V-8Q0 46 128 -8V-74Q0 -20 -128 -74Z';
  const arch = (i: number) => {
    // Seven arches, 34 apart. The power lifts the outer ones to follow the round wall: the middle
    // one stands at 12, the outermost at about -14.
    const x = (i - 3) * 34, y = 12 - Math.abs(i - 3) ** 1.7 * 4;
    return pen.flat(`M${x - 9} ${y}V${y - 26}A9 9 0 0 1 ${x + 9} ${y - 26}V${y}Z`, '#5a3a44');
  };
  const guests = range(26).map((i) => {
    // Runs from 1.04 to 1.96 half turns, where the sine is negative, so the guests sit along the
    // far side of the ring.
    const turn = Math.PI * (1.04 + (0.92 * i) / 25);
    return pen.ball(Math.cos(turn) * 108, -74 + Math.sin(turn) * 32, 5, ['#d2463c', '#4c7fd0', '#e8a33a', '#5fa36e'][i % 4]!, 1);
  });
  // From back to front: banners, upper rim, guests, sand, and last the near wall, which covers the
  // lower edge of the sand.
  return [-112, -66, 62, 108].map((x, i) => banner(pen, x, -96 + Math.abs(x) * 0.14, i % 3 ? '#4c7fd0' : '#d2463c')).join('') +
    pen.solid(oval(0, -74, 128, 44), dim(STONE, 0.12), { line: 2.8, edge: 3 }) + guests.join('') +
    pen.solid(oval(0, -70, 92, 27), '#e9c98c', { line: 2.4, edge: 3, inside: pen.stroke(oval(0, -70, 66, 18), '#c2573a', 4, 0.7) }) +
    pen.solid(wall, STONE, { line: 2.8, edge: 4, inside: range(7).map(arch).join('') });
}

/** The gate above the clouds, with steps of light. */
const gate = (pen: Pen) =>
  pen.halo(0, -130, 190, '#fff0b8', 0.75) +
  range(11).map((i) => pen.at(0, -120, pen.flat('M-6 -60L0 -176L6 -60Z', '#ffe9a8', 0.34), (i - 5) * 17)).join('') +
  house(pen, 0, -18, 168, { roof: '#e2ae3e', wall: '#fff8ea', pillar: '#c8933c', floors: 3, wide: 0.44 }) +
  range(3).map((i) => pen.solid(box(-46 - i * 12, -16 + i * 8, 92 + i * 24, 10, 3), '#fff3d0', { line: 2, edge: 1.6 })).join('');

/** The hall of the best: a cup stands before it. */
const hall = (pen: Pen) =>
  house(pen, -22, -6, 168, { roof: '#7a52b8', wall: '#f4ead8', pillar: '#6a4aa0', floors: 2, wide: 0.48 }) +
  hangingLantern(pen, -118, -76, 9) + hangingLantern(pen, 74, -76, 9) +
  pen.at(58, -62, formOf('trophy')(pen, { tone: '#8a5a2b', accent: '#fff0b0', metal: GOLD, rank: 4 }), 0, 0.66);

const buildings = {
  // The hall's threshold at 270, 408 becomes 164.7, 248.9 at a size of 0.61, so this shift brings
  // it to 0, 0. Size and shift must change together.
  101: (pen: Pen) => pen.at(-165, -249, drawGreatHall(pen), 0, 0.61), 102: gate, 103: hall, 104: ring,
} as const;
const widths = { 101: 376, 102: 330, 103: 312, 104: 344 } as const;

/** The isles of the contests in the evening; the cloud top stands above the others. */
export function drawContestWorld(pen: Pen): string {
  // The positions are measured in `WORLD`; half of the difference in size centres that area in
  // this picture.
  const { width: w, height: h } = CONTEST_WORLD, left = (w - WORLD.width) / 2, top = (h - WORLD.height) / 2;
  const far = [[90, 560, 110, 2], [720, 500, 130, 1], [700, 820, 90, 2], [60, 760, 84, 1], [620, 1400, 150, 1]].map(([x, y, size, floors]) =>
    island(pen, air, x!, y!, size!, 0.62) +
    `<g opacity="0.75">${house(pen, x!, y! - 4, size! * 0.34, { roof: mix('#3f8088', air.haze, 0.5), wall: mix('#f6e3bd', air.haze, 0.42), floors: floors! })}</g>`);
  // Steps of 197 wrap at the width, so the clouds are scattered without chance: the sixth lands at
  // 985 - 820 = 165.
  const veil = range(12).map((i) => cloud(pen, mix(air.cloud, air.haze, 0.4), (i * 197) % w, 560 + i * 78, 190 + (i % 4) * 50, 0.5));
  // The order of painting, not of the numbers: 102 comes first, and the others lie over it where
  // they overlap.
  const isles = ([102, 101, 104, 103] as const).map((no) => {
    const [x, y] = ISLES[no], size = widths[no], at = [x + left, y + top] as const, isHigh = no === 102;
    const tree = isHigh ? '' : pine(pen, at[0] - size * 0.42, at[1], 70, '#4a9a6a') + blossom(pen, at[0] + size * 0.4, at[1], 66, '#f490a8');
    // The high isle has clouds in place of trees. They come after its building and veil its foot.
    const mist = isHigh ? [-150, -60, 40, 140].map((dx, i) => cloud(pen, '#fff4e6', at[0] + dx, at[1] + 26 + (i % 2) * 16, 170, 0.95)).join('') : '';
    return (no === 101 ? fall(pen, at[0] - size * 0.28, at[1] + 4, 26, 190) : '') + island(pen, air, ...at, size, 0, 0.36) + tree +
      pen.at(...at, buildings[no](pen)) + mist;
  });
  return sky(pen, air, w, h) + lamp(pen, air, 236, 470, 54) + birds(pen, 610, 470, mix(air.haze, '#2a1a40', 0.5)) + far.join('') + veil.join('') +
    cloudSea(pen, mix(air.cloud, air.haze, 0.15), w, h * 0.8, h * 0.2) + isles.join('');
}
