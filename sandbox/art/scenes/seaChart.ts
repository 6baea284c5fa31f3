/*
 * Draws the map of one stage as markup: the stage is found by its background name, its places
 * become islands, and a dashed route joins them in the order of the data. The places are used as
 * picture coordinates without scaling, so width and height must suit the data. Coasts and ripples
 * draw on pen.dice. Later layers cover earlier ones, from paper and sea over islands and route to
 * folds and rim.
 */
import { type Colour, dim, GOLD, lit, mix } from '../colours';
import { box, oval, type Pen, polygon, range, star } from '../Pen';
import { rowsOf } from '../rows';
import { airship, blossom, house, pine } from './pieces';

type Spot = readonly [x: number, y: number];

const SEA = '#9cc9c0';
const SHEET = '#efdcae';
const LINE = '#7a4f2c';
const ROUTE = '#c8402f';

/** A closed line without corners around the middle. */
function coast(pen: Pen, width: number, height: number) {
  const count = 11;
  const points = range(count).map((i): Spot => {
    const angle = (i / count) * 2 * Math.PI, out = pen.dice.between(0.84, 1.1);
    return [Math.cos(angle) * width * 0.5 * out, Math.sin(angle) * height * 0.5 * out];
  });
  // A curve ends halfway between two points and uses the points themselves only as control points.
  // Neighbouring curves thus share their direction where they meet, which keeps corners out. The
  // modulo leads the last curve back to the start, halfway between the last point and the first.
  const between = ([x1, y1]: Spot, [x2, y2]: Spot) => `${((x1 + x2) / 2).toFixed(1)} ${((y1 + y2) / 2).toFixed(1)}`;
  const curves = points.map((point, i) => `Q${point[0].toFixed(1)} ${point[1].toFixed(1)} ${between(point, points[(i + 1) % count]!)}`);
  return `M${between(points.at(-1)!, points[0]!)}${curves.join('')}Z`;
}

const peak = (pen: Pen, x: number, y: number, size: number, colour: Colour) =>
  pen.solid(`M${x - size} ${y}Q${x - size * 0.3} ${y - size * 0.5} ${x} ${y - size * 1.5}Q${x + size * 0.35} ${y - size * 0.5} ${x + size} ${y}Z`, colour, {
    line: 2.2, ink: LINE, edge: 2, inside: pen.flat(polygon([[x, y - size * 1.5], [x + size, y], [x + size * 0.2, y]]), dim(colour, 0.4), 0.5) +
      pen.flat(polygon([[x - size * 0.3, y - size * 0.85], [x, y - size * 1.6], [x + size * 0.3, y - size * 0.85], [x, y - size]]), '#fffaf0'),
  });

/** Land in shallow water; a place of the journey lies in its middle. */
function land(pen: Pen, [x, y]: Spot, i: number, isLast: boolean) {
  const [w, h] = isLast ? [270, 132] : [176 + (i % 3) * 12, 92];
  // The coast is made once and reused for shallows, beach and meadow, so their edges follow each
  // other; a second call would draw new numbers and give another shape.
  const shore = coast(pen, w, h), leaf = i % 2 ? '#6fa860' : '#8fb45a', side = i % 2 ? 1 : -1;
  const shallow = [1.5, 1.3, 1.14].map((size, ring) => pen.at(0, 3, pen.flat(shore, lit(SEA, 0.22 + ring * 0.2), 0.55), 0, size));
  const meadow = pen.at(0, -3, pen.flat(shore, pen.blend(70, lit('#a8c878', 0.3), '#a8c878', dim('#a8c878', 0.14))), 0, 0.84);
  // Except on the last island, things stand to the sides and leave the middle free for the place.
  // With i = 4 the remainder is 1 and the side -1, so the peak stands at x = -54 and the pine at
  // 62.
  const grown = isLast
    ? peak(pen, -96, -22, 30, '#a88a78') + peak(pen, -62, -32, 24, '#b89a84') + house(pen, 0, -38, 92, { roof: '#b8503c', floors: 3, wide: 0.4 }) +
      pine(pen, 78, -14, 56, leaf) + pine(pen, 104, -4, 44, leaf)
    : i % 3 === 1
      ? peak(pen, side * 54, -14, 22, '#a88a78') + pine(pen, side * -62, -4, 40, leaf)
      : i % 3 === 2
        ? house(pen, side * 52, -16, 34, { roof: '#3c8a90' }) + blossom(pen, side * -60, -4, 40, '#f4a8b4')
        : pine(pen, side * 58, -10, 46, leaf) + pine(pen, side * 74, 2, 32, leaf) + peak(pen, side * -56, -12, 16, '#b89a84');
  return pen.at(x, y, shallow.join('') + pen.solid(shore, '#e8cf94', { line: 2.6, ink: LINE, edge: 3, relief: 0.4 }) + meadow + grown);
}

/** Dashes from place to place, in a light bow. */
function route(way: readonly Spot[]) {
  // slice(1) shifts the index, so way[i] is the place before. Legs bow up and down in turn. One
  // that covers 90 or less across may run nearly upright, where a shift in height hardly shows, so
  // it is also pushed sideways by 60: from 100, 500 to 120, 300 the control point is 50, 370.
  // Fewer than two places give an empty path.
  const bow = way.slice(1).map(([x, y], i) => {
    const [fromX, fromY] = way[i]!, out = i % 2 ? 30 : -30;
    return `M${fromX} ${fromY}Q${(fromX + x) / 2 + (Math.abs(x - fromX) > 90 ? 0 : out * 2)} ${(fromY + y) / 2 + out} ${x} ${y}`;
  }).join('');
  // Both strokes share the dash pattern, so the pale one borders the red one dash by dash. Round
  // caps lengthen a dash by the stroke width: at 11 the gap of 15 shrinks to 4, and at 15 it would
  // close.
  const dashed = (colour: Colour, width: number) =>
    `<path d="${bow}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-dasharray="16 15"/>`;
  return dashed('#fff4d4', 11) + dashed(ROUTE, 6);
}

function compass(pen: Pen, x: number, y: number, size: number) {
  const ring = (radius: number, width: number) => pen.stroke(oval(0, 0, radius), LINE, width, 0.8);
  return pen.at(x, y, pen.flat(oval(0, 0, size * 0.92), SHEET, 0.75) + ring(size * 0.9, 3) + ring(size * 0.78, 1.6) +
    pen.solid(star(0, 0, size * 0.66, 0.3, 4, 45), '#c98a35', { line: 2, ink: LINE, edge: 1 }) +
    pen.solid(star(0, 0, size * 1.12, 0.2, 4), '#d8574a', { line: 2.4, ink: LINE, edge: 2 }) + pen.ball(0, 0, size * 0.13, GOLD, 2));
}

/** A serpent that shows its head and two bends of its back. */
const serpent = (pen: Pen, x: number, y: number, size: number) => {
  const skin = '#5f9a94', look = { line: 2.6, ink: LINE, edge: 3 } as const;
  const wave = (at: number, width: number) => pen.stroke(`M${at - width} 2q${width / 2} 9 ${width} 0t${width} 0`, '#f4fbf4', 4);
  return pen.at(x, y,
    pen.solid('M58 0Q62 -40 84 -40Q106 -40 110 0H94Q92 -22 84 -22Q76 -22 74 0Z', skin, look) +
      pen.solid('M4 0Q8 -56 34 -56Q60 -56 62 0H44Q42 -34 33 -34Q24 -34 22 0Z', skin, look) +
      pen.solid('M-36 0Q-46 -50 -30 -78Q-46 -70 -64 -70Q-78 -74 -72 -86Q-52 -108 -26 -100Q-2 -90 -12 -52Q-16 -24 -14 0Z', skin, look) +
      pen.solid('M-32 -100L-26 -120L-18 -97L-6 -108L-8 -84Z', '#e8a04a', { line: 2, ink: LINE, edge: 1 }) +
      pen.flat(oval(-42, -86, 5), '#fffaf0') + pen.flat(oval(-43, -86, 2.6), '#2a1440') + wave(-25, 26) + wave(33, 34) + wave(84, 32), 0, size);
};

/** The chart of a stage of the map adventure: its places lie on islands, and the way leads through them. */
export function drawSeaChart(pen: Pen, width: number, height: number, back: string) {
  const stages = Object.values(rowsOf('EctypData')).flatMap((type) => Object.values(type).flatMap((chapter: object) => Object.values(chapter)));
  // An unknown name falls back to the first stage. Without stages or places the list is empty, and
  // the chart shows sea and ornaments but no islands.
  const places: readonly { x: number; y: number }[] = (stages.find(({ Back }) => Back === back) ?? stages[0])?.Places ?? [];
  const way = places.map(({ x, y }): Spot => [x, y]), rose: Spot = [578, 430];
  const rays = range(32).map((i) => {
    const angle = (i / 32) * 2 * Math.PI;
    return pen.stroke(`M${rose[0]} ${rose[1]}l${(Math.cos(angle) * 1600).toFixed(0)} ${(Math.sin(angle) * 1600).toFixed(0)}`, LINE, i % 4 ? 1.2 : 2.2, i % 4 ? 0.16 : 0.26);
  });
  const ripples = range(90).map(() => {
    const [x, y] = [pen.dice.between(40, width - 70), pen.dice.between(160, height - 120)], size = pen.dice.between(8, 15);
    return pen.stroke(`M${x.toFixed(0)} ${y.toFixed(0)}q${size / 2} ${-size * 0.5} ${size} 0t${size} 0`, mix(SEA, '#2f6a74', 0.5), 2.2, 0.4);
  });
  // The rim of a chart has a scale of light and dark fields.
  const scale = range(Math.ceil(height / 52)).map((i) => [9, width - 19].map((x, side) =>
    pen.flat(box(x, i * 52, 10, 52), (i + side) % 2 ? LINE : '#fff4d4')).join(''));
  const edges = [7, 21, width - 21, width - 7].map((x) => pen.stroke(`M${x} 0V${height}`, LINE, 2.4));
  const folds = [0.36, 0.64].map((at) => pen.flat(box(0, height * at - 14, width, 28), pen.blend(90, '#fffaf0/0', '#fffaf0/0.35/0.48', `${LINE}/0.28/0.52`, `${LINE}/0`)));
  // Islands are painted from top to bottom so that a lower one covers the one behind it. toSorted
  // makes a copy, since the route needs the journey's order; indexOf finds the very same array
  // again, so an island keeps its number from the journey.
  const order = way.toSorted(([, a], [, b]) => a - b);
  return pen.flat(box(0, 0, width, height), SHEET) +
    pen.flat(box(0, 0, width, height), pen.bloom(0.5, 0.52, 0.56, `${SEA}/1`, `${SEA}/0.95/0.6`, `${SEA}/0.12`)) +
    rays.join('') + ripples.join('') + compass(pen, rose[0], rose[1], 66) + airship(pen, 150, 470, 150) + serpent(pen, 420, 1286, 1) +
    pen.flat(oval(112, 1250, 58, 12), lit(SEA, 0.5), 0.8) + peak(pen, 96, 1252, 24, '#a88a78') + peak(pen, 126, 1254, 17, '#b89a84') +
    order.map((spot) => land(pen, spot, way.indexOf(spot), spot === way.at(-1))).join('') + route(way) + folds.join('') + scale.join('') + edges.join('') +
    pen.flat(box(0, 0, width, height), pen.bloom(0.5, 0.5, 0.75, '#5a3418/0', '#5a3418/0/0.62', '#5a3418/0.42'));
}
