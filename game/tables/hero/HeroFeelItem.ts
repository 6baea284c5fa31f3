import type { ById, Id, Int } from '../kinds';

/** What a hero can be given. */
export interface HeroFeelItem {
  /** How much fonder he is for one. */
  AddFeel: Int;
  /** What one adds to him. */
  AttrNo?: Id<'HeroFeelAttr'>;
  /** 1: so many can be given at once as fill the grade. */
  IsTotal?: Int;
  /** By star rank: the most that he takes in all; without it there is no end. */
  Rare?: { LimitCnt: Int }[];
}

export type Table = ById<HeroFeelItem>;
