import type { ById, ByName, Id } from '../kinds';

/** What several pieces of one suit bring: attributes or a skill. */
export interface XinghunSuitPackAttr {
  Attrs?: ByName<number>;
  ExSkill?: Id<'HeroSkillDes'>;
}

/** By suit, rarity, and how many pieces it takes. */
export type Table = ById<ById<ById<XinghunSuitPackAttr>>>;
