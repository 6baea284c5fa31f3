import { Dice } from './Dice';
import { fit } from './fit';
import { Pen } from './Pen';

/** What whoever asks for a picture may add. */
export interface ArtHints {
  /** Its size on the stage, where the usual one does not do. */
  width?: number;
  height?: number;
  /** Words that it is to carry. */
  text?: string;
}

/** A picture before it becomes pixels. */
export interface Sketch {
  svg: string;
  width: number;
  height: number;
  /** Pixels to a unit of the stage. */
  scale: number;
  written: boolean;
  /** Nothing in its name told what it shows, so that it may show something else. */
  guessed?: boolean;
  /** The part of the drawing that is the picture, in pixels. */
  cut?: { left: number; top: number; right: number; bottom: number };
}

export interface Wish {
  /** The address or name without its ending. */
  name: string;
  hints: ArtHints;
  /** What the rule's brackets caught. */
  caught: readonly string[];
}

/** What the names that fit are drawn as; null leaves them to the next rule. */
export type Rule = readonly [test: RegExp, draw: (wish: Wish) => Sketch | null];

export const number = (text = '') => Number(/\d+/.exec(text)?.[0] ?? 0);

/** Draws in a field of `width` by `height` units, seen as large as the hints say. */
export function sketch(
  { name, hints }: Wish, width: number, height: number, draw: (pen: Pen) => string, scale = 2,
): Sketch {
  const pen = new Pen(new Dice(name));
  const body = draw(pen);
  const [w, h] = [hints.width ?? width, hints.height ?? height];
  return { svg: pen.svg(w, h, body, [0, 0, width, height]), width: w, height: h, scale, written: pen.written, guessed: pen.guessed };
}

/** Something alone in a square, brought to its full size. */
export const icon = (wish: Wish, size: number, draw: (pen: Pen) => string) =>
  sketch(wish, size, size, (pen) => pen.at(0, 0, fit(pen, draw(pen)), 0, size / 100));

/** A drawing of 100 by 100 that fills its square. */
export const square = (wish: Wish, size: number, draw: (pen: Pen) => string) =>
  sketch(wish, size, size, (pen) => pen.at(0, 0, draw(pen), 0, size / 100));

/** A picture that others drew as a whole. */
export const finished = (
  svg: string, width: number, height: number, scale = 2
): Sketch => ({ svg, width, height, scale, written: false });
