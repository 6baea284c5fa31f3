/*
 * Draws cut stones, gems and a broken geode as SVG markup. The outlines are lists of points around
 * zero, and cutStone derives the upper side and the shaded facets from them, so a new cut needs
 * only its points and a size. stone goes that way at all times and gem only when there is a sign
 * to show; otherwise gem picks among five plain cuts.
 */
import { dim, lit, mix } from '../colours';
import { cast } from '../letters';
import { type Pen, polygon, range } from '../Pen';
import type { Form, Look } from './Look';

type Point = readonly [number, number];

/**
 * Starts at the top, because of the -90, and goes clockwise: ring(6, 44) gives [0, -44], then
 * about [38, -22].
 */
const ring = (count: number, rx: number, ry = rx, turn = 0): Point[] =>
  range(count).map((i) => {
    const a = ((i / count) * 360 + turn - 90) * (Math.PI / 180);
    return [Math.cos(a) * rx, Math.sin(a) * ry];
  });

/** Outlines of cut stones around the zero point, and how large their upper side is. */
const cuts: readonly (readonly [outline: readonly Point[], table: number])[] = [
  [ring(6, 44), 0.7],
  [[[-26, -44], [26, -44], [40, -30], [40, 30], [26, 44], [-26, 44], [-40, 30], [-40, -30]], 0.72],
  [ring(14, 43), 0.72],
  [[[0, -50], [14, -28], [33, -6], [38, 14], [28, 36], [10, 45], [-10, 45], [-28, 36], [-38, 14], [-33, -6], [-14, -28]], 0.68],
  [[[-8, -47], [8, -47], [46, -8], [46, 8], [8, 47], [-8, 47], [-46, 8], [-46, -8]], 0.7],
  [[[-34, -40], [34, -40], [46, -26], [8, 46], [-8, 46], [-46, -26]], 0.66],
];

/** A stone whose facets are as light as they face the lamp, with its sign on the upper side. */
function cutStone(pen: Pen, { tone, sign, rank }: Look, colour: string) {
  const [outline, table] = pen.dice.pick(cuts);
  const top = outline.map(([x, y]) => [x * table, y * table] as const);
  // One facet for each edge, between the outline and its smaller copy. The remainder joins the
  // last point back to the first.
  const facets = outline.map((p, i) => {
    const q = outline[(i + 1) % outline.length]!;
    const [a, b] = [top[i]!, top[(i + 1) % top.length]!];
    const [x, y] = [p[0] + q[0], p[1] + q[1]];
    // Tells how far the edge looks to the upper left, from -1 to 1. Dividing by the length makes
    // the sum of the two corners as good as their middle. A level top edge from [-26, -44] to [26,
    // -44] sums to [0, -88], giving 0.71 and lightening by about 0.44.
    const facing = -(x + y) / (Math.hypot(x, y) * Math.SQRT2);
    return pen.flat(polygon([p, q, b, a]), facing > 0 ? lit(colour, facing * 0.62) : dim(colour, -facing * 0.5));
  });
  // Only the cut with 0.66 falls under this bound. It narrows downwards, so the sign moves up by 5
  // to where there is width.
  const low = table > 0.67 ? 0 : sign ? -5 : 0;
  return pen.at(
    50, 50,
    (rank > 2 ? pen.halo(0, 0, 56, tone, 0.55) : '') + pen.solid(polygon(outline), colour, { edge: 0 }) + facets.join('') +
      pen.flat(polygon(top), pen.blend(55, lit(colour, 0.28), colour, dim(colour, 0.28))) + pen.stroke(polygon(top), lit(colour, 0.7), 1.6, 0.7) +
      (sign ? cast(pen, sign, 0, low, 38, '#fff3cf', dim(colour, 0.78)) : pen.spark(0, 0, 15, lit(tone, 0.85))) +
      pen.shine(-23, -26, 6, 2.4),
  );
}

export const stone: Form = (pen, look) => cutStone(pen, look, mix('#8a86a4', look.tone, 0.87));

export const gem: Form = (pen, look) => {
  const c = look.tone;
  if (look.sign) return cutStone(pen, look, c);
  const cut = pen.dice.upTo(5);
  if (cut === 0) return pen.gem(50, 50, 38, c, { sides: 8, turn: 22.5 }) + pen.spark(74, 24, 10);
  if (cut === 1) {
    // A brilliant seen from the side.
    const left = [[-40, -12], [-22, -34], [0, -34], [0, -12]] as const;
    // The facets are laid over a body of one flat colour, lightest at the upper left and darkest
    // at the lower right, to match the lamp.
    return pen.at(
      50,
      50,
      pen.solid('M-22 -34L22 -34L40 -12L0 40L-40 -12Z', c, { edge: 0, paint: c }) +
        pen.flat(polygon(left), lit(c, 0.65)) +
        pen.flat('M0 -34L22 -34L40 -12L0 -12Z', lit(c, 0.15)) +
        pen.flat('M-40 -12L-14 -12L0 40Z', lit(c, 0.25)) +
        pen.flat('M-14 -12L14 -12L0 40Z', pen.blend(60, lit(c, 0.5), c)) +
        pen.flat('M14 -12L40 -12L0 40Z', dim(c, 0.4)) +
        pen.flat('M-22 -34L-14 -12L0 -34L14 -12L22 -34Z', lit(c, 0.8), 0.75) +
        pen.spark(-18, -20, 8),
    );
  }
  if (cut === 2) return pen.gem(50, 50, 38, c, { sides: 6 }) + pen.spark(30, 28, 10);
  if (cut === 3) return pen.gem(50, 50, 36, c, { sides: 4, tall: 1.2 }) + pen.spark(68, 30, 8);
  return pen.gem(50, 52, 34, c, { sides: 10, tall: 1.18 }) + pen.spark(72, 24, 9);
};

/** A broken stone with light and crystals in it. */
export const geode: Form = (pen, { tone, metal }) => {
  const shell = pen.dice.pick([
    'M8 56Q10 26 38 14Q68 6 86 30Q98 58 80 78Q58 96 32 88Q8 80 8 56Z',
    'M14 34Q30 8 58 10Q90 16 92 48Q90 82 60 90Q26 94 12 68Q6 50 14 34Z',
  ]);
  // Crystals stand 40 degrees apart and sway by up to 8, so neighbours stay at least 24 apart.
  // They point inwards from the rim, and i % 3 gives lengths of 15, 20 and 25 with a lighter tone
  // for the longer ones.
  const crystals = range(9).map((i) => {
    const turn = i * 40 + pen.dice.between(-8, 8), long = 15 + (i % 3) * 5;
    return pen.at(50, 51, pen.solid(`M-6 -31L0 ${long - 31}L6 -31L3 -36H-3Z`, lit(tone, 0.25 + (i % 3) * 0.2), { line: 1.6, ink: dim(tone, 0.6), edge: 1.4 }), turn);
  });
  // The hollow is the same outline again, moved to zero, shrunk to 0.76 and moved back, so the rim
  // follows whichever shell was picked.
  return pen.halo(50, 50, 50, tone, 0.6) + pen.solid(shell, mix('#8a7a98', metal, 0.2), { edge: 5 }) +
    pen.at(50, 51, pen.at(-50, -51, pen.solid(shell, dim(tone, 0.45), { line: 2, edge: 0, paint: pen.bloom(0.5, 0.5, 0.6, '#fffbe4', lit(tone, 0.35), dim(tone, 0.5)) })), 0, 0.76) +
    crystals.join('') + pen.spark(50, 51, 17) + pen.spark(80, 20, 8);
};
