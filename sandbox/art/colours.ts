export type Colour = string;

/** The dark warm line around everything. */
export const INK = '#33191c';
export const GOLD = '#f2b63c';
export const BRASS = '#c98a35';
export const STEEL = '#b9c9dc';
export const WOOD = '#8f5a30';
export const PAPER = '#f6e4b8';
export const LEATHER = '#a4623a';

/** Ranks from green up, as the interface's frames have them. */
export const RANKS = ['#6fb36b', '#5a9be0', '#b06be0', '#f0a030', '#e8483c', '#f06aa8', '#f6d04a', '#58d8d0'] as const;

function parts(colour: Colour) {
  const n = parseInt(colour.slice(1), 16);
  return [n >> 16, (n >> 8) & 255, n & 255] as const;
}

export function mix(a: Colour, b: Colour, part: number): Colour {
  const [r1, g1, b1] = parts(a);
  const [r2, g2, b2] = parts(b);
  const m = (x: number, y: number) => Math.round(x + (y - x) * part);
  return `#${((1 << 24) | (m(r1, r2) << 16) | (m(g1, g2) << 8) | m(b1, b2)).toString(16).slice(1)}`;
}

/** As it looks under coloured light. */
export function under(light: Colour, colour: Colour): Colour {
  const [of, by] = [parts(colour), parts(light)];
  return `#${of.map((part, i) => Math.round((part * by[i]!) / 255).toString(16).padStart(2, '0')).join('')}`;
}

/** Towards the warm light of the upper left. */
export const lit = (colour: Colour, part = 0.4) => mix(colour, '#fff6d8', part);

/** Towards the violet shadow, never to plain black. */
export const dim = (colour: Colour, part = 0.4) => mix(colour, '#2a1440', part);

export function hsl(h: number, s: number, l: number): Colour {
  const a = s * Math.min(l, 1 - l);
  const f = (n: number) => {
    const k = (n + h / 30) % 12;
    return Math.round(255 * (l - a * Math.max(-1, Math.min(k - 3, 9 - k, 1))));
  };
  return `#${((1 << 24) | (f(0) << 16) | (f(8) << 8) | f(4)).toString(16).slice(1)}`;
}
