import type { Int } from '../kinds';

/** The talents of the lines, one after the other. */
export interface MagicDecoratTreeSkill {
  TalentPoint: Int;
}
