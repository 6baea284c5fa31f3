import type { ById, ByName, Id, Int } from '../kinds';

/** What the relic force teaches. */
export interface MagicBlessSkills {
  SkillNo: Id<'HeroSkillDes'>;
  /** Points that it costs. */
  Point: Int;
  /** What all heroes gain. */
  Attrs: ByName<Int>;
}

export type Table = ById<MagicBlessSkills>;
