import type { Int } from '../kinds';

/** What lifts a hero of rank 4 at one press, by the rank that he reaches. */
export interface HeroFastUpRare {
  /** Copies of him, himself among them. */
  SelfCount: Int;
  /** Groups of the same hero each. */
  SameGroup: Int[];
  /** Any of his camp. */
  Others: Int;
  /** Break stones. */
  BreakCount: Int;
}
