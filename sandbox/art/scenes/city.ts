import { type Pen, range } from '../Pen';
import type { AirName } from './airs';
import { AIRS } from './airs';
import { airship, blossom, cloud, fall, garland, house, island, pine } from './pieces';

/** The city is wider than the screen and lies before a sky that moves less. */
export const CITY = { width: 1656, height: 1560, skyWidth: 1140, strips: 3 } as const;

/** Where its islands lie: the middle of each meadow and its width. Buildings stand there. */
export const CITY_ISLES = [
  [828, 640, 560], [330, 520, 330], [1330, 500, 340], [250, 900, 400], [1400, 900, 420], [720, 1060, 420],
  [1080, 1290, 400], [420, 1270, 380],
] as const;

/** The islands without the sky, as one picture of the whole width. */
export function drawCity(pen: Pen, name: AirName) {
  const air = AIRS[name];
  const bridge = (x1: number, y1: number, x2: number, y2: number) => {
    const sag = Math.abs(x2 - x1) * 0.16;
    const line = (up: number) => `M${x1} ${y1 - up}Q${(x1 + x2) / 2} ${(y1 + y2) / 2 + sag - up} ${x2} ${y2 - up}`;
    const planks = range(15).map((i) => {
      const t = i / 14;
      const x = x1 + (x2 - x1) * t;
      const y = (1 - t) * (1 - t) * y1 + 2 * t * (1 - t) * ((y1 + y2) / 2 + sag) + t * t * y2;
      return pen.stroke(`M${x} ${y - 26}V${y + 3}`, '#4a2a20', 3);
    });
    return planks.join('') + pen.stroke(line(26), '#4a2a20', 3) + pen.tube(line(0), '#b5784a', 11, 2.4);
  };
  const [[mx, my]] = CITY_ISLES;
  const trees = CITY_ISLES.slice(1).map(([x, y, w], i) => {
    const side = i % 2 ? 1 : -1;
    return (
      i % 3
        ? pine(pen, x + side * w * 0.38, y + 2, 96, '#4a9a6a')
        : blossom(pen, x + side * w * 0.36, y + 4, 96, '#f490a8')
    ) +
      (i % 2 ? pine(pen, x - side * w * 0.42, y, 66, '#3f8a62') : '');
  });
  return (
    bridge(490, 530, 590, 628) + bridge(1066, 628, 1172, 512) + bridge(430, 912, 560, 1040) +
      bridge(920, 1064, 1204, 914) +
    CITY_ISLES.map(
      ([x, y, w], i) => (i % 3 === 1 ? fall(pen, x + w * 0.3, y + 4, 26, 170) : '') +
        island(pen, air, x, y, w, 0, i ? 0.4 : 0.46),
    ).join('') +
      trees.join('') +
    house(pen, mx, my - 12, 216, { roof: '#3c8a90', floors: 3, wide: 0.42 }) +
      blossom(pen, mx - 214, my + 4, 112, '#f490a8') + pine(pen, mx + 216, my + 2, 120, '#4a9a6a') +
      garland(pen, mx - 190, my - 112, mx - 70, my - 140, 3, 13, 18) +
      garland(pen, mx + 70, my - 140, mx + 190, my - 112, 3, 13, 18) +
    airship(pen, 1010, 330, 210) + airship(pen, 90, 1110, 150, ['#5a6a9a', '#f8e8c8']) +
      range(9).map(
        (i) =>
          cloud(
            pen, air.cloud, 60 + i * 190, [760, 1180, 880, 1420, 790, 1190, 1450, 1060, 1330][i] ?? 900,
            240 + (i % 3) * 70, 0.88,
          ),
      ).join('')
  );
}
