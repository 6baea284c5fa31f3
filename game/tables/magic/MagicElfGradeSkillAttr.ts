import type { Id } from '../kinds';

/** The skills of the jet, and what each adds to the box. */
export interface MagicElfGradeSkillAttr {
  AttrNo: Id<'MagicElfBaseAttr'>;
}
