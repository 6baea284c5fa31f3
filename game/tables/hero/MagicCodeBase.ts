import type { Int } from '../kinds';

/** The star ranks at which heroes come to the skills of their canons. */
export interface MagicCodeBase {
  /** From which one on a hero has his canon. */
  showRare: Int;
  /** From which one on he can choose the first, the second and the third skill of each place. */
  SkillRare: Int[];
}

export type Table = MagicCodeBase;
