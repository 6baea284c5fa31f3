import type { ById, Id, Int } from '../kinds';

/** A magic ware of high rarity: ware, rarity, line. */
export interface MagicDecorat {
  MagicSkillNo: Id<'HeroSkillData'>[];
  MagicPassiveSkillNo?: Id<'PassiveSkillData'>[];
  /** The rank that its icon shows. */
  MagicRare?: Int;
  /** What it adds to the box and to every hero, in numbers and in rates. */
  MagicAttrNo?: Id<'MagicDecoratBaseAttr'>[];
  HeroAttrNo?: Id<'MagicDecoratBaseAttr'>;
  HeroRateAttrNo?: Id<'MagicDecoratBaseAttr'>[];
}

export type Table = ById<ById<ById<MagicDecorat>>>;
