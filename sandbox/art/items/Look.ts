import type { Colour } from '../colours';
import type { Pen } from '../Pen';

/** What distinguishes one thing of a form from the next. */
export interface Look {
  /** Its own colour. */
  tone: Colour;
  /** A second colour: stones, cords, trimmings. */
  accent: Colour;
  /** What its metal parts are made of. */
  metal: Colour;
  /** 0 for a plain thing, up to 6 for a divine one. */
  rank: number;
  /** The character of its name that tells it from others of its form. */
  sign?: string;
  /** The picture of the mode that it belongs to, in a field of 100 by 100. */
  emblem?: ((pen: Pen) => string) | undefined;
}

/** Draws a thing in a field of 100 by 100. */
export type Form = (pen: Pen, look: Look) => string;
