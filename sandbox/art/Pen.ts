import { type Colour, dim, INK, lit } from './colours';
import { Dice } from './Dice';

export interface Solid {
  /** Width of the line around it; 0 for none. */
  line?: number;
  /** Colour of that line. */
  ink?: Colour;
  /** Width of the light on the upper left and the shade on the lower right. */
  edge?: number;
  /** How strong both are, 0 to 1. */
  relief?: number;
  /** A paint of its own instead of the soft gradient. */
  paint?: string;
  /** What lies on it and ends at its rim. */
  inside?: string;
}

const r = (n: number) => Math.round(n * 100) / 100;

/** Draws one picture as SVG: shapes with volume, lit from the upper left. */
export class Pen {
  private readonly defs: string[] = [];
  private count = 0;
  /** Whether words are in the picture, so that fonts are needed. */
  written = false;
  /** Whether nothing in the name tells what to draw. */
  guessed = false;

  constructor(public dice: Dice) {}

  /** A gradient; `angle` 0 runs to the right, 90 down. Colours may carry an opacity: "#fff/0.5". */
  blend(angle: number, ...stops: string[]) {
    const a = (angle * Math.PI) / 180;
    const [x, y] = [Math.cos(a) / 2, Math.sin(a) / 2];
    const box = `x1="${r(0.5 - x)}" y1="${r(0.5 - y)}" x2="${r(0.5 + x)}" y2="${r(0.5 + y)}"`;
    return this.define((id) => `<linearGradient id="${id}" ${box}>${shades(stops)}</linearGradient>`);
  }

  /** A round gradient whose centre lies at `x`, `y` of the shape's box, 0 to 1. */
  bloom(x: number, y: number, radius: number, ...stops: string[]) {
    return this.define(
      (id) => `<radialGradient id="${id}" cx="${x}" cy="${y}" r="${radius}">${shades(stops)}</radialGradient>`,
    );
  }

  /** A path with volume: line, soft gradient, light and shade along its rim. */
  solid(d: string, colour: Colour, options: Solid = {}) {
    const { line = 3, ink = INK, edge = 3, relief = 0.55, paint, inside = '' } = options;
    const fill = paint ?? this.blend(50, lit(colour, 0.35), colour, dim(colour, 0.32));
    const around = line ? `<path d="${d}" fill="${ink}" stroke="${ink}" stroke-width="${line * 2}" ${ROUND}/>` : '';
    if (!edge && !inside) return `${around}<path d="${d}" fill="${fill}"/>`;
    const rim = this.clip(
      d,
      inside +
        (edge
          ? `<path d="${d}" fill="none" stroke="${dim(colour, 0.75)}" stroke-opacity="${relief * 0.7}" ` +
            `stroke-width="${edge * 2}" transform="translate(${-edge * 0.7} ${-edge * 0.7})"/>` +
            `<path d="${d}" fill="none" stroke="${lit(colour, 0.85)}" stroke-opacity="${relief}" ` +
            `stroke-width="${edge}" transform="translate(${edge * 0.5} ${edge * 0.5})"/>`
          : ''),
    );
    return `${around}<path d="${d}" fill="${fill}"/>${rim}`;
  }

  /** A plain shape without volume. */
  flat(d: string, paint: string, opacity = 1) {
    return `<path d="${d}" fill="${paint}"${opacity < 1 ? ` fill-opacity="${r(opacity)}"` : ''}/>`;
  }

  stroke(d: string, colour: string, width = 2, opacity = 1) {
    const see = opacity < 1 ? ` stroke-opacity="${r(opacity)}"` : '';
    return `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" ${ROUND}${see}/>`;
  }

  /** A rod, a rope or a band along a path: dark line, body, light along its upper side. */
  tube(d: string, colour: Colour, width: number, line = 3) {
    return (
      (line ? this.stroke(d, INK, width + line * 2) : '') +
      this.stroke(d, dim(colour, 0.25), width) +
      `<g transform="translate(${-width * 0.09} ${-width * 0.09})">${this.stroke(d, colour, width * 0.72)}</g>` +
      `<g transform="translate(${-width * 0.2} ${-width * 0.2})">${this.stroke(d, lit(colour, 0.6), width * 0.24, 0.8)}</g>`
    );
  }

  ball(x: number, y: number, radius: number, colour: Colour, line = 3) {
    const fill = this.bloom(0.36, 0.3, 0.75, lit(colour, 0.75), colour, dim(colour, 0.5));
    return (
      (line ? `<circle cx="${r(x)}" cy="${r(y)}" r="${r(radius + line)}" fill="${INK}"/>` : '') +
      `<circle cx="${r(x)}" cy="${r(y)}" r="${r(radius)}" fill="${fill}"/>` +
      this.shine(x - radius * 0.35, y - radius * 0.42, radius * 0.3, radius * 0.18, -35)
    );
  }

  /** A small white reflection. */
  shine(x: number, y: number, rx: number, ry: number, turn = -35, opacity = 0.85) {
    return (
      `<ellipse cx="${r(x)}" cy="${r(y)}" rx="${r(rx)}" ry="${r(ry)}" fill="#ffffff" fill-opacity="${opacity}" ` +
      `transform="rotate(${turn} ${r(x)} ${r(y)})"/>`
    );
  }

  /** A cut stone with `sides` facets, each as light as it faces the lamp. */
  gem(
    x: number, y: number, radius: number, colour: Colour,
    options: { sides?: number; tall?: number; turn?: number; line?: number } = {}
  ) {
    const { sides = 8, tall = 1, turn = 0, line = 3 } = options;
    const at = (i: number, k: number) => {
      const a = ((i / sides) * 360 + turn - 90) * (Math.PI / 180);
      return [x + Math.cos(a) * radius * k, y + Math.sin(a) * radius * k * tall] as const;
    };
    const outline = polygon(range(sides).map((i) => at(i, 1)));
    let facets = '';
    for (let i = 0; i < sides; i++) {
      const a = (((i + 0.5) / sides) * 360 + turn - 90) * (Math.PI / 180);
      const facing = Math.cos(a + (Math.PI * 3) / 4);
      const shade = facing > 0 ? lit(colour, facing * 0.7) : dim(colour, -facing * 0.5);
      facets += this.flat(polygon([at(i, 1), at(i + 1, 1), at(i + 1, 0.56), at(i, 0.56)]), shade);
    }
    const table = polygon(range(sides).map((i) => at(i, 0.57)));
    return (
      (line ? `<path d="${outline}" fill="${INK}" stroke="${INK}" stroke-width="${line * 2}" ${ROUND}/>` : '') +
      this.flat(outline, colour) +
      facets +
      this.flat(table, this.blend(50, lit(colour, 0.6), colour, lit(colour, 0.25))) +
      this.shine(x - radius * 0.22, y - radius * 0.24 * tall, radius * 0.2, radius * 0.1)
    );
  }

  /** Light around a point that fades out. */
  halo(x: number, y: number, radius: number, colour: Colour, opacity = 0.8) {
    const fill = this.bloom(0.5, 0.5, 0.5, `${colour}/${opacity}`, `${colour}/${r(opacity * 0.45)}`, `${colour}/0`);
    return `<circle cx="${r(x)}" cy="${r(y)}" r="${r(radius)}" fill="${fill}"/>`;
  }

  /** A four-pointed sparkle. */
  spark(x: number, y: number, size: number, colour: Colour = '#ffffff', opacity = 1) {
    const k = size * 0.16;
    return this.flat(
      `M${r(x)} ${r(y - size)}Q${r(x + k)} ${r(y - k)} ${r(x + size)} ${r(y)}Q${r(x + k)} ${r(y + k)} ${r(x)} ${r(y + size)}` +
        `Q${r(x - k)} ${r(y + k)} ${r(x - size)} ${r(y)}Q${r(x - k)} ${r(y - k)} ${r(x)} ${r(y - size)}Z`,
      colour,
      opacity,
    );
  }

  words(
    text: string, x: number, y: number, size: number,
    options: { colour?: Colour; ink?: Colour; line?: number; anchor?: string; spaced?: number; heavy?: boolean } = {}
  ) {
    this.written = true;
    const { colour = '#fff9ec', ink = INK, line = 2, anchor = 'middle', spaced = 0, heavy = true } = options;
    const font =
      `x="${r(x)}" y="${r(y)}" font-family="Noto Sans SC" font-weight="${heavy ? 900 : 700}" font-size="${r(size)}" ` +
      `text-anchor="${anchor}"${spaced ? ` letter-spacing="${spaced}"` : ''}`;
    const safe = plain(text);
    return (
      (line ? `<text ${font} fill="${ink}" stroke="${ink}" stroke-width="${line * 2}" ${ROUND}>${safe}</text>` : '') +
      `<text ${font} fill="${colour}">${safe}</text>`
    );
  }

  /** Shows `content` only within a path. */
  clip(d: string, content: string) {
    const id = this.name((name) => `<clipPath id="${name}"><path d="${d}"/></clipPath>`);
    return `<g clip-path="url(#${id})">${content}</g>`;
  }

  blurred(content: string, amount: number) {
    const id = this.name(
      (name) =>
        `<filter id="${name}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${amount}"/></filter>`,
    );
    return `<g filter="url(#${id})">${content}</g>`;
  }

  /** Draws with throws of its own, so that the picture is the same wherever it stands. */
  seeded(seed: string, draw: () => string) {
    const { dice } = this;
    this.dice = new Dice(seed);
    const drawing = draw();
    this.dice = dice;
    return drawing;
  }

  /** A choice that nothing speaks for. */
  guess<T>(list: readonly T[]): T {
    this.guessed = true;
    return this.dice.pick(list);
  }

  /** Moved, turned and scaled about its own zero point. */
  at(x: number, y: number, content: string, turn = 0, scale: number | [number, number] = 1) {
    const [sx, sy] = typeof scale === 'number' ? [scale, scale] : scale;
    const size = sx === 1 && sy === 1 ? '' : ` scale(${r(sx)} ${r(sy)})`;
    return `<g transform="translate(${r(x)} ${r(y)})${turn ? ` rotate(${r(turn)})` : ''}${size}">${content}</g>`;
  }

  /** The whole picture; the view is in drawing units. */
  svg(
    width: number, height: number, body: string,
    view: readonly [number, number, number, number] = [0, 0, width, height],
  ) {
    return (
      `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${view.join(' ')}" ` +
      `preserveAspectRatio="xMidYMid meet"><defs>${this.defs.join('')}</defs>${body}</svg>`
    );
  }

  private define(make: (id: string) => string) {
    return `url(#${this.name(make)})`;
  }

  private name(make: (id: string) => string) {
    const id = `d${this.count++}`;
    this.defs.push(make(id));
    return id;
  }
}

const ROUND = 'stroke-linejoin="round" stroke-linecap="round"';

function shades(stops: string[]) {
  return stops
    .map((stop, i) => {
      const [colour, see, where] = stop.split('/');
      const offset = where ?? r(i / Math.max(1, stops.length - 1));
      return `<stop offset="${offset}" stop-color="${colour}"${see && see !== '1' ? ` stop-opacity="${see}"` : ''}/>`;
    })
    .join('');
}

export const range = (count: number) => Array.from({ length: count }, (_, i) => i);

export function polygon(points: readonly (readonly [number, number])[]) {
  return `M${points.map(([x, y]) => `${r(x)} ${r(y)}`).join('L')}Z`;
}

export function box(x: number, y: number, width: number, height: number, corner = 0) {
  const c = Math.min(corner, width / 2, height / 2);
  if (!c) return `M${r(x)} ${r(y)}h${r(width)}v${r(height)}h${r(-width)}Z`;
  const turn = (dx: number, dy: number) => `a${r(c)} ${r(c)} 0 0 1 ${r(dx)} ${r(dy)}`;
  return (
    `M${r(x + c)} ${r(y)}h${r(width - 2 * c)}${turn(c, c)}v${r(height - 2 * c)}${turn(-c, c)}` +
    `h${r(2 * c - width)}${turn(-c, -c)}v${r(2 * c - height)}${turn(c, -c)}Z`
  );
}

export function oval(x: number, y: number, rx: number, ry = rx) {
  return `M${r(x - rx)} ${r(y)}a${r(rx)} ${r(ry)} 0 1 1 ${r(2 * rx)} 0a${r(rx)} ${r(ry)} 0 1 1 ${r(-2 * rx)} 0Z`;
}

/** A star or, with a shallow `deep`, a cog or a flower. */
export function star(x: number, y: number, outer: number, deep = 0.5, points = 5, turn = 0) {
  return polygon(
    range(points * 2).map((i) => {
      const a = ((i / (points * 2)) * 360 + turn - 90) * (Math.PI / 180);
      const k = i % 2 ? outer * deep : outer;
      return [x + Math.cos(a) * k, y + Math.sin(a) * k] as const;
    }),
  );
}

/** Text that stays text within markup. */
export function plain(text: string) {
  let out = '';
  for (const letter of text) {
    const code = letter.codePointAt(0) ?? 32;
    if (code < 32 || (code >= 0xd800 && code < 0xe000) || code === 0xfffe || code === 0xffff) continue;
    out += MARKUP[letter] ?? letter;
  }
  return out;
}

const MARKUP: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };
