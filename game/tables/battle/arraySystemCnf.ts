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

export interface ArraySystem extends FieldPoints {
  /** How large small figures stand there. */
  ARRAY_SCALE: number;
  /** From which level of the campaign to which the player reads hints: about the heads of heroes, and about camps. */
  ARRAY_HERO_TIPS: Int[];
  ARRAY_CAMP_TIPS: Int[];
}

export type Table = ArraySystem;
