import type { ById, ByName, Id } from '../kinds';

/** What several bones of a star bring together. */
export interface Ncircle_Suit {
  Attrs: ByName<number>;
  Skill?: Id<'HeroSkillDes'>;
}

/** By circle, star, and how many bones it takes. */
export type Table = ById<ById<ById<Ncircle_Suit>>>;
