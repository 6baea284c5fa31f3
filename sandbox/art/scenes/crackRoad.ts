import { dim, lit } from '../colours';
import { oval, type Pen, range } from '../Pen';
import { type Sketch, sketch, type Wish } from '../sketch';

const WIDTH = 720;
const HEIGHT = 180;

/** The ground, and what lies on it: by the name of the layer. */
const grounds: Readonly<Record<string, readonly [road: string, edge: string, stone: string]>> = {
  bamboo: ['#b08a5a', '#5f9a48', '#8fb070'],
  ruins: ['#c9a672', '#a57a48', '#d8c096'],
  snow: ['#cfdcec', '#f2f7ff', '#9fb4d0'],
  volcano: ['#6a3f3a', '#43242a', '#e0733a'],
  stellar: ['#5a4b94', '#3a2f70', '#b49cf0'],
};

/** A line that ends as high as it begins. */
const wave = (y: number, high: number, shift: number) => range(37).map((i) => {
  const x = i * 20, turn = (2 * Math.PI * x) / WIDTH;
  return `${x} ${(y + high * (Math.sin(3 * turn + shift) + 0.5 * Math.sin(7 * turn + 2 * shift))).toFixed(1)}`;
}).join('L');

/** What stands across the seam is drawn on both of its sides. */
const around = (x: number, draw: (x: number) => string) => draw(x) + (x < 60 ? draw(x + WIDTH) : '') + (x > WIDTH - 60 ? draw(x - WIDTH) : '');

const stone = (pen: Pen, x: number, y: number, r: number, colour: string) =>
  pen.flat(oval(x, y + r * 0.4, r * 1.15, r * 0.4), '#1c1030', 0.3) + pen.solid(oval(x, y, r, r * 0.62), colour, { line: 2, edge: 2 });

const tuft = (pen: Pen, x: number, y: number, colour: string) =>
  pen.at(x, y, pen.flat('M-12 0Q-12 -14 -17 -20Q-4 -14 -3 -4Q-2 -22 2 -28Q6 -14 5 -4Q8 -14 18 -18Q12 -10 12 0Z', colour));

/** The sky where it has cracked. */
export const crackGate = (wish: Wish): Sketch => sketch(wish, 280, 220, (pen) => {
  const rift = 'M136 8L150 46L138 66L168 98L150 124L164 156L142 212L124 164L134 138L108 108L126 78L116 50Z';
  const branch = 'M160 98L214 74L192 104L236 116L172 122Z M118 108L62 96L86 120L46 142L122 132Z';
  return pen.halo(140, 112, 108, '#a46af0', 0.75) + pen.solid(branch, '#7a4fd8', { line: 3, ink: '#2a1458', edge: 2 }) +
    pen.solid(rift, '#f4e6ff', { line: 5, ink: '#3a1c78', edge: 0, paint: pen.blend(90, '#ffffff', '#cfa8ff', '#ff9ad8') }) +
    pen.spark(96, 60, 12, '#ffffff') + pen.spark(196, 158, 14, '#ffe9a8') + pen.spark(176, 40, 9, '#d8c0ff');
});

/** The road of a layer of the sky crack: it goes by without end, so its right end meets its left one. */
export const crackRoad = (wish: Wish): Sketch => sketch(wish, WIDTH, HEIGHT, (pen) => {
  const [road, edge, pebble] = grounds[wish.caught[0] ?? ''] ?? grounds['bamboo']!, { dice } = pen;
  const land = (y: number, high: number, shift: number, colour: string, end = HEIGHT) =>
    pen.flat(`M${wave(y, high, shift)}L${WIDTH} ${end}L0 ${end}Z`, pen.blend(90, lit(colour, 0.18), colour, dim(colour, 0.3)));
  const lying = range(16).map(() => {
    const x = dice.between(0, WIDTH), y = dice.between(70, 152), r = dice.between(4, 9);
    return { y, draw: around(x, (at) => stone(pen, at, y, r, pebble)) };
  });
  const growing = range(14).map(() => {
    const x = dice.between(0, WIDTH), y = dice.next() < 0.5 ? dice.between(34, 46) : dice.between(166, 176);
    return { y, draw: around(x, (at) => tuft(pen, at, y, lit(edge, 0.15))) };
  });
  const things = [...lying, ...growing].sort((a, b) => a.y - b.y).map(({ draw }) => draw).join('');
  return land(24, 5, 0, edge) + land(46, 3, 1.4, road) + land(160, 3, 2.6, edge) + things;
}, 1);
