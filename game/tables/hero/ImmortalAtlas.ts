import type { ById, Id } from '../kinds';

/** A rune page: what it is called, and what the hero can do once all its slots are lit. */
export interface ImmortalAtlas {
  Name: string;
  Skill: Id<'HeroSkillDes'>;
}

/** By set of runes and page. */
export type Table = ById<ById<ImmortalAtlas>>;
