import type { Int } from '../kinds';

/** Who may write about heroes, and how much. */
export interface Table {
  /** From this player level on. */
  Grade: Int;
  /** So many characters. */
  Length: Int;
}
