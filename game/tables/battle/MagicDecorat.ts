import type { ById, Id } from '../kinds';

/** The skills of a magic ware of high rarity: ware, rarity, line. */
export interface MagicDecorat {
  MagicSkillNo: Id<'HeroSkillData'>[];
  MagicPassiveSkillNo?: Id<'PassiveSkillData'>[];
}

export type Table = ById<ById<ById<MagicDecorat>>>;
