import type { ById, Int } from '../kinds';

/** What the relic force teaches. */
export interface MagicBlessSkills {
  SkillNo: Int;
  /** Points that it costs. */
  Point: Int;
}

export type Table = ById<MagicBlessSkills>;
