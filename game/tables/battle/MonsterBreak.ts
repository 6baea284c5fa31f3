import type { Int } from '../kinds';

/** The levels from which a monster has a break level. */
export interface MonsterBreak {
  Grade: Int;
}
