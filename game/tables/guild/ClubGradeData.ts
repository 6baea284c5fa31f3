import type { ById, Int } from '../kinds';

/** The grades of a guild. */
export interface ClubGradeData {
  /** What the next one takes; 0 at the last. */
  Exp: Int;
  MemberMax: Int;
}

export type Table = ById<ClubGradeData>;
