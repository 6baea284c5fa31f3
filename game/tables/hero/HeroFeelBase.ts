import type { Int } from '../kinds';

export interface Table {
  /** The grade of those to whom the player has given nothing yet. */
  DefGrade: Int;
}
