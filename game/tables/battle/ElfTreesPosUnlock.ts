import type { Int } from '../kinds';

/** The grade of the spirit tree that opens each place of a spirit. */
export interface ElfTreesPosUnlock {
  TreesGrade: Int;
}
