import type { ById, Id, Int } from '../kinds';

/** The skills of a magic ware of high rarity: ware, rarity, line. */
export interface MagicDecorat {
  MagicSkillNo: Id<'HeroSkillData'>[];
  MagicPassiveSkillNo?: Id<'PassiveSkillData'>[];
  /** The rank that its icon shows. */
  MagicRare?: Int;
}

export type Table = ById<ById<ById<MagicDecorat>>>;
