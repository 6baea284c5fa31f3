import type { Int } from '../kinds';

export interface Point {
  x: Int;
  y: Int;
}

/** Where fighters stand, by position; the sixth place is that of a waiting assist. */
export interface FieldPoints {
  A_POS: Point[];
  B_POS: Point[];
  IDLE_A_POS: Point[];
  IDLE_B_POS: Point[];
  /** On the formation screens. */
  ARRAY_A_POS: Point[];
  ARRAY_B_POS: Point[];
  ARRAY_POS: Point[];
}

export type Table = FieldPoints;
