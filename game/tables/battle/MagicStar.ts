import type { ById, Id } from '../kinds';

/** The skills of a magic ware: ware, star, small star. */
export interface MagicStar {
  MagicSkillNo: Id<'HeroSkillData'>[];
  MagicPassiveSkillNo?: Id<'PassiveSkillData'>[];
}

export type Table = ById<ById<ById<MagicStar>>>;
