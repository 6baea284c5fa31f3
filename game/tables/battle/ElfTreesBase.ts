import type { Int } from '../kinds';

/** The soul fire of battles, and the spirit tree. Times are seconds. */
export interface ElfTreesBase {
  /** At the start, and the more for the stronger side. */
  StartSoul: Int;
  AddSoul: Int;
  /** Before the first refill, between two, and how much each gives. */
  SoulTime: number;
  SoulCD: number;
  SoulNum: Int;
  /** Between two casts of one side. */
  SpiritCD: number;
  /** The last grade of each stage of the tree. */
  TreeRareToGrade: Int[];
  MaxTreesGrade: Int;
  /** Diamonds that take a spirit back to its first star. */
  ResetStarCost: Int;
}

export type Table = ElfTreesBase;
