import { Resvg } from '@resvg/resvg-js';
import { type Colour, dim, GOLD, lit } from './colours';
import { box, type Pen, plain } from './Pen';
import { fontFiles } from './raster';

const shapes = new Map<string, string>();

/** A character as a shape of 100 around the zero point, so that it can be carved, cast or sewn on. */
function shapeOf(letter: string): string {
  let shape = shapes.get(letter);
  if (shape === undefined) {
    const text = `<text y="37" text-anchor="middle" font-size="100" font-weight="900">${plain(letter)}</text>`;
    const font = { fontFiles, loadSystemFonts: false, defaultFontFamily: 'Noto Sans SC' };
    const drawn = new Resvg(`<svg xmlns="http://www.w3.org/2000/svg" width="100" height="100">${text}</svg>`, { font }).toString();
    shape = [...drawn.matchAll(/ d="([^"]*)"/g)].map(([, d]) => d!.replace(/\d+\.\d+/g, (n) => `${Math.round(Number(n) * 10) / 10}`)).join('');
    shapes.set(letter, shape);
  }
  return shape;
}

/** Cut into wood, stone or paste. */
export const carved = (pen: Pen, letter: string, x: number, y: number, size: number, ground: Colour) =>
  pen.at(x, y, pen.at(4, 5, pen.flat(shapeOf(letter), lit(ground, 0.75), 0.8)) + pen.flat(shapeOf(letter), dim(ground, 0.72)), 0, size / 100);

/** Of metal or light, raised above the ground. */
export const cast = (pen: Pen, letter: string, x: number, y: number, size: number, colour: Colour = GOLD, ink: Colour = dim(colour, 0.8)) =>
  pen.at(
    x, y,
    pen.stroke(shapeOf(letter), ink, 16) + pen.at(0, 6, pen.flat(shapeOf(letter), ink)) +
      pen.flat(shapeOf(letter), pen.blend(90, lit(colour, 0.75), colour)),
    0, size / 100,
  );

/** Written with a brush or printed. */
export const written = (pen: Pen, letter: string, x: number, y: number, size: number, colour: Colour) =>
  pen.at(x, y, pen.flat(shapeOf(letter), colour), 0, size / 100);

/** The red seal of whoever made it. */
export const stamped = (pen: Pen, letter: string, x: number, y: number, size: number, turn = -6) =>
  pen.at(
    x, y,
    pen.solid(box(-50, -50, 100, 100, 16), '#cf3b30', { line: 6, edge: 0, paint: '#cf3b30' }) +
      pen.stroke(box(-41, -41, 82, 82, 9), '#ffe9c8', 4, 0.8) + pen.at(0, 0, pen.flat(shapeOf(letter), '#fff4dc'), 0, 0.72),
    turn, size / 100,
  );
