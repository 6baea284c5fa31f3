import type { ById } from '../kinds';

/** What an exclusive item brings with its next great step. */
export interface ExlusiveSkillDesc {
  NextSkill: string;
}

/** By item, then by level. */
export type Table = ById<ById<ExlusiveSkillDesc>>;
