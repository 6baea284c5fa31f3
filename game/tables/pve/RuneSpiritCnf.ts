import type { Int } from '../kinds';

/** What holds for all rune spirits. */
export interface RuneSpiritCnf {
  /** What another rule costs, in diamonds: the first one of a chapter, the second, and so on. */
  Refresh: Int[];
  /** From this difficulty on battles can be skipped. */
  SkipOpen: Int;
  /** So many difficulties can open their daily rewards each day, and for so many diamonds. */
  UnlockTimes: Int;
  UnlockPrice: Int;
}

export type Table = RuneSpiritCnf;
