import type { ById, Id } from '../kinds';

/** What a hero can do by each place of his canon, the first place first: of each one of the skills there. */
export interface MagicCodeInfo {
  MagicPos: { SkillIndex: { Perks: Id<'HeroSkillDes'>[] }[] }[];
}

/** By `MagicNo` of the hero. */
export type Table = ById<MagicCodeInfo>;
