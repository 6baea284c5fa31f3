import type { Id, Int } from '../kinds';

/** The heroes who can be looked at in the window of the first payment. */
export interface FirstPayCommonData {
  /** Those of the first step, and of the others. */
  HeroNos: Id<'HeroData'>[];
  HeroNos2: Id<'HeroData'>[];
  /** As many of them are shown as these have places. */
  DBEffectHero1Arr: Int[];
  DBEffectHero2Arr: Int[];
}

export type Table = FirstPayCommonData;
