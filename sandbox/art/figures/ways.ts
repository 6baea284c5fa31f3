import { EASE_OUT, LINE } from '../../../src/engine/anim/SkeletonData';
import { type Colour, lit } from '../colours';
import { oval, type Pen, range } from '../Pen';

/** Something seen in an effect, and what becomes of it: times are parts of the whole, from 0 to 1. */
export interface Piece {
  art: string;
  glow?: boolean;
  /** It shows from so many on, where an effect tells a number. */
  from?: number;
  /** It shows only in the action that ends in this. */
  only?: number | string;
  /** At a time: place, size, turn and alpha; and how it goes on. */
  way: readonly (readonly [time: number, state: Partial<Record<'x' | 'y' | 'size' | 'wide' | 'high' | 'turn' | 'alpha', number>>, way?: number])[];
}

export interface Effect {
  frames: number;
  /** The room it takes, where it covers the screen. */
  size?: readonly [width: number, height: number];
  /** The frame at which it strikes. */
  hit?: number;
  /** The actions in which it comes and goes. The others show it while it stays. */
  comes?: string;
  goes?: string;
  colour: Colour;
  draw(pen: Pen, colour: Colour): Piece[];
}

/** A piece that comes, grows and goes. */
export const flash = (art: string, from: number, to: number, begin: number, end: number, peak = begin + (end - begin) * 0.3): Piece => ({
  art,
  way: [
    [begin, { alpha: 0, size: from }, EASE_OUT],
    [peak, { alpha: 1, size: from + (to - from) * 0.7 }, EASE_OUT],
    [end, { alpha: 0, size: to }],
  ],
});

/** Pieces that fly apart from the middle. */
export const spray = (count: number, art: (i: number) => string, reach: number, begin: number, end: number, fall = 0): Piece[] =>
  range(count).map((i) => {
    const angle = (i / count) * Math.PI * 2 + (i % 3) * 0.3;
    const far = reach * (0.7 + ((i * 37) % 30) / 70);
    const [x, y] = [Math.cos(angle) * far, Math.sin(angle) * far], from = begin + (end - begin) * (i % 3) * 0.08;
    return {
      art: art(i),
      way: [
        [from, { alpha: 0, x: x * 0.15, y: y * 0.15, size: 0.4, turn: 0 }, EASE_OUT],
        [from + (end - begin) * 0.15, { alpha: 1, x: x * 0.4, y: y * 0.4, size: 1 }, EASE_OUT],
        [end, { alpha: 0, x, y: y + fall, size: 0.5, turn: i % 2 ? 160 : -160 }],
      ],
    };
  });

/** Pieces that rise or sink one after the other. */
export const stream = (count: number, art: (i: number) => string, from: number, to: number, width: number, last = 0.55): Piece[] =>
  range(count).map((i) => {
    const x = (((i * 53) % 100) / 100 - 0.5) * width;
    const begin = (i / count) * last;
    const end = begin + (1 - last) * 0.98;
    return {
      art: art(i),
      way: [
        [begin, { alpha: 0, x, y: from, size: 0.5 }, LINE],
        [begin + (end - begin) * 0.25, { alpha: 1, size: 1 }, LINE],
        [begin + (end - begin) * 0.7, { alpha: 1 }, LINE],
        [end, { alpha: 0, x: x * 1.15, y: to, size: 0.8 }],
      ],
    };
  });

export const ring = (pen: Pen, r: number, colour: Colour, flat = 1) =>
  pen.stroke(oval(0, 0, r, r * flat), colour, 7, 0.45) + pen.stroke(oval(0, 0, r, r * flat), lit(colour, 0.6), 3);
