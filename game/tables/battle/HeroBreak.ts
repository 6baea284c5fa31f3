import type { Int } from '../kinds';

/** The levels from which a hero has a break level. */
export interface HeroBreak {
  Grade: Int;
}
