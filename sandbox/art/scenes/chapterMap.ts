/*
 * Draws the map of a chapter from its background name, and a banner with a hero's name. The
 * matching `CampaignData` row supplies two numbers: its key picks the theme, its `MapId` the way,
 * a list of island middles. Islands and the passages between them take their widths from the same
 * `widthAt`, so bridges and stones begin near the rims. Everything is joined from the sky forward,
 * with the passages above the islands.
 */
import { type Spot, wayOf } from '../../../src/pve/campaign/chapterMaps';
import { dim, GOLD, lit, mix, WOOD } from '../colours';
import { box, oval, type Pen, range } from '../Pen';
import { rowsOf } from '../rows';
import { AIRS, type AirName } from './airs';
import {
  airship, birds, blossom, cloud, cloudSea, fall, hangingLantern, house, island, lamp, pine, sky,
} from './pieces';

/** What grows and stands in a chapter. */
interface Theme {
  air: AirName;
  roof: string;
  wall?: string;
  /**
   * Colours the trees, or the crystals where those grow instead.
   */
  leaf: string;
  tree: 'pine' | 'blossom' | 'crystal';
  /** Lanterns rise into its sky. */
  festive?: boolean;
}

/**
 * Chosen by chapter number less one and repeated from the start, so chapter 13 looks like chapter
 * 1. Inserting a row moves the themes of the chapters after it.
 */
const THEMES: readonly Theme[] = [
  { air: 'dawn', roof: '#3c8a90', leaf: '#4a9a6a', tree: 'pine' },
  { air: 'night', roof: '#b8503c', leaf: '#f490a8', tree: 'blossom', festive: true },
  { air: 'violet', roof: '#5a5cae', leaf: '#9ad8f4', tree: 'crystal' },
  { air: 'evening', roof: '#8a5a9a', leaf: '#f0a878', tree: 'blossom' },
  { air: 'day', roof: '#d89a34', wall: '#fffaf0', leaf: '#8fd0b0', tree: 'pine', festive: true },
  { air: 'day', roof: '#3a78b4', leaf: '#6cc48c', tree: 'pine' },
  { air: 'fire', roof: '#6a3038', leaf: '#ffb04a', tree: 'crystal' },
  { air: 'ice', roof: '#4a6ab0', leaf: '#dff0fa', tree: 'pine' },
  { air: 'violet', roof: '#3f6a86', leaf: '#e08ad0', tree: 'blossom' },
  { air: 'desert', roof: '#a8583a', leaf: '#c8b04e', tree: 'pine' },
  { air: 'night', roof: '#3a5aa0', leaf: '#6ad4cc', tree: 'crystal', festive: true },
  { air: 'forest', roof: '#8a5a34', leaf: '#f6c0d0', tree: 'blossom' },
];

const ISLE = 158;
const LAST = 290;
/**
 * The last island is the large one; the others go through 158, 168 and 178 in turn.
 */
const widthAt = (i: number, count: number) => (i === count - 1 ? LAST : ISLE + (i % 3) * 10);

/** A hanging bridge from rim to rim. */
function bridge(pen: Pen, [x1, y1]: Spot, [x2, y2]: Spot) {
  const sag = 16;
  // A point on the bridge for `t` from 0 to 1. The sine is zero at both ends and adds the full sag
  // in the middle, so the bridge hangs down but still meets both rims.
  const at = (t: number) => [x1 + (x2 - x1) * t, y1 + (y2 - y1) * t + Math.sin(t * Math.PI) * sag] as const;
  const line = (up: number) => `M${range(11).map((i) => at(i / 10)).map(([x, y]) => `${x.toFixed(1)} ${(y - up).toFixed(1)}`).join('L')}`;
  const posts = range(6).map((i) => at(i / 5)).map(([x, y]) => pen.stroke(`M${x} ${y - 15}V${y}`, '#4a2a20', 2.4));
  // The rope is stroked twice, a wide dark line and a thin light one above the posts; the planks
  // come last and cover the feet of the posts.
  return pen.stroke(line(15), '#4a2a20', 4) + posts.join('') + pen.stroke(line(15), '#e0aa62', 1.8) + pen.tube(line(0), '#b5784a', 9, 2.2);
}

/** Stones that hang in the air and lead up along the outside. */
function steps(pen: Pen, [x1, y1]: Spot, [x2, y2]: Spot, out: number, rock: string) {
  // The bend of a quadratic curve. Half of the offset reaches the curve, so its middle lies 23
  // outside the straight line between the ends.
  const [cx, cy] = [(x1 + x2) / 2 + out * 46, (y1 + y2) / 2];
  return range(5).map((i) => {
    // Takes 0.1, 0.3, 0.5, 0.7 and 0.9, so no stone sits on an end point.
    const t = (i + 0.5) / 5, u = 1 - t;
    const [x, y] = [u * u * x1 + 2 * u * t * cx + t * t * x2, u * u * y1 + 2 * u * t * cy + t * t * y2];
    return pen.solid(`M${x - 17} ${y}q3 -7 17 -7t17 7q-4 11 -15 13q-14 0 -19 -13Z`, lit(rock, 0.4), { line: 2.2, edge: 2 });
  }).join('');
}

/** The way from one island to the next. */
function passage(pen: Pen, from: Spot, to: Spot, rock: string, reach: readonly [number, number]) {
  const [dx, dy] = [to[0] - from[0], to[1] - from[1]];
  const side = Math.sign(dx) || 1;
  // A bridge needs a way that is more than twice as wide as it is high: 300 across and 100 up
  // gives a bridge, 150 across and 100 up gives stones.
  if (Math.abs(dx) > 2 * Math.abs(dy)) {
    return bridge(pen, [from[0] + side * reach[0] * 0.47, from[1] + 2], [to[0] - side * reach[1] * 0.47, to[1] + 2]);
  }
  // Bends the stones towards the nearer side of the picture, with 360 as its middle, and away from
  // the islands.
  const out = (from[0] + to[0]) / 2 > 360 ? 1 : -1;
  return steps(pen, [from[0] + out * reach[0] * 0.42, from[1] - 12], [to[0] + out * reach[1] * 0.42, to[1] + 12], out, rock);
}

function crystal(pen: Pen, x: number, y: number, size: number, colour: string) {
  // Each pair is the sideways offset and the height, as shares of `size`. The tallest shard comes
  // last and so stands in front of the other two.
  return [[-0.24, 0.6], [0.22, 0.7], [0, 1]].map(([at, tall]) => {
    const [cx, h] = [x + at! * size, size * tall!];
    return pen.solid(`M${cx} ${y - h}l${size * 0.14} ${h * 0.3}l${-size * 0.05} ${h * 0.7}h${-size * 0.18}l${-size * 0.05} ${-h * 0.7}Z`, colour, { line: 2, edge: 2 });
  }).join('') + pen.halo(x, y - size * 0.5, size * 0.8, colour, 0.35);
}

/** The map of a chapter: its islands in the air, and the ways between them. Its levels stand on their meadows. */
export function drawChapterMap(pen: Pen, width: number, height: number, back: string) {
  // If no row has this background, both lookups below fall back to 1: the first theme and the way
  // of map 1.
  const chapter = Object.entries(rowsOf('CampaignData')).find(([, { Back }]) => Back === back);
  const way = wayOf(Number(chapter?.[1].MapId ?? 1));
  const theme = THEMES[(Number(chapter?.[0] ?? 1) - 1) % THEMES.length]!;
  const air = AIRS[theme.air];
  const plant = (x: number, y: number, size: number) =>
    theme.tree === 'pine' ? pine(pen, x, y, size, theme.leaf) : theme.tree === 'blossom' ? blossom(pen, x, y, size, theme.leaf) : crystal(pen, x, y, size * 0.8, theme.leaf);

  const isle = (i: number) => {
    const [x, y] = way[i]!, w = widthAt(i, way.length);
    // The end of the way gets a waterfall, a house of three floors and two plants. The fall is
    // drawn before the island, which therefore covers its upper end where they overlap.
    if (i === way.length - 1) {
      return fall(pen, x + 86, y + 4, 20, 120) + island(pen, air, x, y, w, 0, 0.36) +
        house(pen, x, y - 18, 116, { roof: theme.roof, floors: 3, wide: 0.4, ...(theme.wall && { wall: theme.wall }) }) +
        plant(x - 104, y - 4, 66) + plant(x + 106, y - 2, 60) + hangingLantern(pen, x - 72, y - 36, 9) + hangingLantern(pen, x + 72, y - 36, 9);
    }
    // Plants change sides from island to island. A hut stands on every fourth, starting with index
    // 2, on the side across from the plant.
    const side = i % 2 ? 1 : -1;
    const hut = i % 4 === 2 ? house(pen, x - side * 46, y - 10, 34, { roof: theme.roof }) : '';
    return island(pen, air, x, y, w, 0, 0.34) + hut + plant(x + side * 56, y - 4, 44 + (i % 3) * 6);
  };
  // Islands lower in the picture are painted later, so they overlap those behind them. `way`
  // itself keeps its order, which the passages rely on.
  const order = range(way.length).toSorted((a, b) => way[a]![1] - way[b]![1]);
  const ways = range(way.length - 1).map((i) =>
    passage(pen, way[i]!, way[i + 1]!, air.rock, [widthAt(i, way.length), widthAt(i + 1, way.length)]));
  // Mixing the colours with haze and lowering the opacity makes these look distant; they also lie
  // beneath the later clouds.
  const far = [[84, 470, 96], [640, 520, 110], [250, 410, 70], [690, 700, 60], [30, 660, 64]].map(([x, y, size]) =>
    island(pen, air, x!, y!, size!, 0.6) +
    `<g opacity="0.7">${house(pen, x!, y! - 3, size! * 0.34, { roof: mix(theme.roof, air.haze, 0.5), wall: mix('#f6e3bd', air.haze, 0.45), pillar: mix('#a8443a', air.haze, 0.5), floors: 2 })}</g>`);
  const drift = (y: number, see: number) => range(4).map((i) =>
    cloud(pen, mix(air.cloud, air.haze, 0.25), width * (0.1 + i * 0.28) + pen.dice.between(-40, 40), y + pen.dice.between(-40, 40), pen.dice.between(130, 240), see)).join('');
  const glow = pen.flat(box(0, 0, width, height), pen.blend(90, `${air.cloud}/0`, `${air.cloud}/0/0.5`, `${lit(air.cloud, 0.4)}/0.35`));
  return sky(pen, air, width, height) + lamp(pen, air, 560, 330, 62) + drift(430, 0.6) + far.join('') +
    airship(pen, 150, 560, 92, undefined, 0.35, air.haze) + birds(pen, 420, 480, dim(air.haze, 0.5)) + drift(720, 0.5) + glow +
    cloudSea(pen, mix(air.cloud, air.haze, 0.2), width, 1170, 420) + drift(1010, 0.45) +
    order.map(isle).join('') + ways.join('') +
    (theme.festive ? range(11).map((i) => hangingLantern(pen, 30 + i * 66, pen.dice.between(350, 610), pen.dice.between(6, 12))).join('') : '') +
    pen.flat(box(0, 0, width, 190), pen.blend(90, `${dim(air.sky[0]!, 0.5)}/0.6`, `${air.sky[0]!}/0`));
}

/** Somebody is waiting at the end of the way: the words over his picture. */
export function drawBanner(pen: Pen, hero: string) {
  // An unknown hero leaves the name empty, and the banner then shows just the invitation.
  const name = String(rowsOf('HeroData')[hero]?.Name ?? '');
  return pen.solid('M10 6H262L250 29L262 52H10Q2 29 10 6Z', '#8a2f26', { line: 2.4, edge: 2, inside: pen.stroke('M16 11H252L242 29L252 47H16', GOLD, 2) }) +
    pen.solid(oval(18, 29, 6), WOOD, { line: 2, edge: 1 }) + pen.words(`${name} 相邀`, 134, 39, 26, { colour: '#ffe9a8', ink: '#3a100c', line: 1.5, spaced: 1 });
}
