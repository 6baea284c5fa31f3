import type { ById, Int } from '../kinds';

/** What is said in passing, by kind and number. */
export interface TipsData {
  /** Whom it is for; -1 is without end. */
  StartGrade: Int;
  EndGrade: Int;
  /** How often it comes, against the others. */
  PlayerExp?: Int;
  Content: string;
  /** How long it stays, in seconds. */
  Time: Int;
}

export type Table = ById<ById<TipsData>>;
