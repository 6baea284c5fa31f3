import type { Int } from '../kinds';

/** Levels from which a hero rises only when others have come as far, by the level. */
export interface HeroUpGradeConf {
  /** So many heroes of at least that level. */
  Hero: { grade: Int; amount: Int };
}
