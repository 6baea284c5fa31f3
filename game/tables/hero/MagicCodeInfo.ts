import type { Art, ById, Id } from '../kinds';

type Skills = Art<'icon/skill/magic/{}.png', Id<'HeroSkillDes'>>[];

/** A skill of a canon: the first of the first list that it has. */
export interface CanonSkill {
  SkillAttrs?: Skills;
  Perks: Skills;
  BaseSkillAttrs?: Skills;
}

/** What a hero can do by each place of his canon, the first place first: of each one of the skills there. */
export interface MagicCodeInfo {
  MagicPos: { SkillIndex: CanonSkill[] }[];
}

/** By `MagicNo` of the hero. */
export type Table = ById<MagicCodeInfo>;
