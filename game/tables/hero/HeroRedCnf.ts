import type { Int } from '../kinds';

/** From when on a player can hide the red points of a hero's things. */
export interface HeroRedCnf {
  FuncOpenNo: Int;
  HeroRare: Int;
  HeroGrade: Int;
}

export type Table = HeroRedCnf;
