import type { Id, Int } from '../kinds';

/** A treasure of the forest. It helps in all battles of the period. */
export interface SkyCrackDropBox {
  Name: string;
  Rare: Int;
  Skills: Id<'ExtraSkillData'>[];
  /** What it adds to the power of each hero, in 1/10000. */
  ScoreRate: Int;
}
