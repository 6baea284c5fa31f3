import type { Pixels } from './png';

const MOST = 256;
/** Colours that differ by less are one. */
const STEP = 4;

/** Pixels that are nearly of one colour: how many, and the sums of their red, green, blue and opacity. */
interface Shade {
  key: number;
  count: number;
  sums: [number, number, number, number];
}

const mean = (shade: Shade, part: number) => shade.sums[part]! / shade.count;

function shadesOf(data: Uint8Array, keys: Uint32Array) {
  const shades = new Map<number, Shade>();
  for (let i = 0; i < keys.length; i++) {
    const at = i * 4, see = data[at + 3]!;
    const key = see && (((data[at]! >> 2) << 18) | ((data[at + 1]! >> 2) << 12) | ((data[at + 2]! >> 2) << 6) | (see >> 2)) + 1;
    let shade = shades.get(key);
    if (!shade) shades.set(key, (shade = { key, count: 0, sums: [0, 0, 0, 0] }));
    shade.count++;
    if (see) for (let part = 0; part < 4; part++) shade.sums[part]! += data[at + part]!;
    keys[i] = key;
  }
  return [...shades.values()];
}

/** Where a group of shades is best divided, and how much it asks for that. */
function spread(group: Shade[]) {
  const count = group.reduce((sum, shade) => sum + shade.count, 0);
  let best = { group, part: 0, middle: 0, need: 0 };
  for (let part = 0; part < 4; part++) {
    const middle = group.reduce((sum, shade) => sum + shade.sums[part]!, 0) / count;
    const need = group.reduce((sum, shade) => sum + shade.count * (mean(shade, part) - middle) ** 2, 0);
    if (need > best.need) best = { group, part, middle, need };
  }
  return best;
}

/** The 256 colours that come nearest to a picture's own, and which of them each pixel has. */
export function paletteOf({ data }: Pixels): { colours: number[][]; pixels: Uint8Array } {
  const keys = new Uint32Array(data.length / 4);
  const groups = [spread(shadesOf(data, keys))];
  while (groups.length < MOST) {
    const widest = groups.reduce((most, one) => (one.need > most.need ? one : most));
    if (widest.need < STEP) break;
    const { group, part, middle } = widest;
    const isAbove = (shade: Shade) => mean(shade, part) > middle;
    groups.splice(groups.indexOf(widest), 1, spread(group.filter(isAbove)), spread(group.filter((shade) => !isAbove(shade))));
  }
  const places = new Map(groups.flatMap(({ group }, i) => group.map(({ key }) => [key, i] as const)));
  const colours = groups.map(({ group }) => {
    const count = group.reduce((sum, shade) => sum + shade.count, 0);
    return [0, 1, 2, 3].map((part) => Math.round(group.reduce((sum, shade) => sum + shade.sums[part]!, 0) / count));
  });
  return { colours, pixels: Uint8Array.from(keys, (key) => places.get(key)!) };
}
