/*
 * Draws the speech bubble for a number of BubbleData, in colours and ornaments picked by words in
 * the row's name. The body is filled first, then comes what is cut off at its rim, then the edge
 * and a light line, and last the ornaments that may reach past the edge.
 */
import { type Colour, lit, mix } from './colours';
import { oval, type Pen, range } from './Pen';
import { rowsOf } from './rows';
import { type Sketch, sketch, type Wish } from './sketch';

const WIDTH = 244;
const HEIGHT = 92;
const BODY = 'M32 8H222A16 16 0 0 1 238 24V68A16 16 0 0 1 222 84H34A16 16 0 0 1 18 68V48L4 36L18 31V24A16 16 0 0 1 32 8Z';

interface Theme {
  fill: readonly [Colour, Colour];
  edge: Colour;
  /** Within the bubble, and over its edge. */
  inside?: (pen: Pen) => string;
  over?: (pen: Pen) => string;
}

/**
 * Each petal lies 7 above the zero point, so turning it by 72 degrees five times closes the ring;
 * the ball comes last and covers where they meet.
 */
const blossom = (pen: Pen, x: number, y: number, size: number) =>
  pen.at(x, y, range(5).map((i) => pen.at(0, 0, pen.solid(oval(0, -7, 4.6, 6), '#f7a3b8', { line: 1.4 }), i * 72)).join('') + pen.ball(0, 0, 3, '#f6d04a', 1.2), 0, size);

const puff = (pen: Pen, x: number, y: number, radius: number) => pen.flat(oval(x, y, radius), '#ffffff') + pen.stroke(oval(x, y, radius), '#9fc4e6', 2);

/** By what the name of the bubble says. */
const themes: readonly (readonly [RegExp, Theme])[] = [
  [/云/, {
    fill: ['#ffffff', '#e2f0fc'], edge: '#9fc4e6',
    over: (pen) => puff(pen, 214, 80, 11) + puff(pen, 230, 74, 9) + puff(pen, 40, 12, 8),
  }],
  [/星|夜/, {
    fill: ['#3a3f86', '#1f2252'], edge: '#f2c45a',
    // Each star takes three throws, for x, y and radius in that order; another order or number of
    // throws changes every later one.
    inside: (pen) => range(14).map(() => pen.flat(oval(pen.dice.between(24, 232), pen.dice.between(14, 80), pen.dice.between(0.8, 2)), '#fff4c8', 0.8)).join(''),
    over: (pen) => pen.solid('M222 4A12 12 0 1 0 236 18A10 10 0 0 1 222 4Z', '#f6d04a', { line: 1.8 }) + pen.spark(40, 76, 9, '#ffe9a0'),
  }],
  [/桃|花|枝/, {
    fill: ['#fff3f3', '#fbdde2'], edge: '#d98a9c',
    over: (pen) => pen.stroke('M180 88Q206 78 236 60', '#8a5a3a', 4) + blossom(pen, 206, 78, 1.1) + blossom(pen, 230, 64, 0.9) + blossom(pen, 40, 14, 0.8),
  }],
  [/浪|海|水/, {
    fill: ['#eefbfb', '#c9ecf0'], edge: '#4a9fb0',
    // One repeat is 36 wide, so seven reach 252 and cover the 244 of the bubble. The fill runs
    // down to 100 and is cut off by the body.
    inside: (pen) =>
      [0, 1].map((i) => pen.flat(`M0 ${74 + i * 7}${range(7).map(() => 'q9 -10 18 0t18 0').join('')}V100H0Z`, i ? '#4fb0c4' : '#93d4de', 0.85)).join(''),
  }],
];

const plain: Theme = { fill: ['#fffaf0', '#f4e6cc'], edge: '#b98a4c' };

/** The bubble around what a player says. */
export function speechBubble(wish: Wish, no: string): Sketch {
  const name = String(rowsOf('BubbleData')[no]?.Name ?? '');
  // The first match wins: a name with both 云 and 海 gets the clouds. A number without a row falls
  // through to the plain theme.
  const { fill, edge, inside, over } = themes.find(([word]) => word.test(name))?.[1] ?? plain;
  return sketch(wish, WIDTH, HEIGHT, (pen) =>
    pen.flat(BODY, pen.blend(90, ...fill)) + (inside ? pen.clip(BODY, inside(pen)) : '') +
      pen.stroke(BODY, edge, 3.4) + pen.stroke('M34 14H220', mix(lit(fill[0], 0.5), '#ffffff', 0.5), 2, 0.6) + (over?.(pen) ?? ''));
}
