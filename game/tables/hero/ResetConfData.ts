import type { ById, Int } from '../kinds';

/** What can be taken back of a hero at one press. */
export interface ResetConfData {
  Name: string;
  /** The kinds of the pieces that he lays down; his levels where there are none. */
  Kinds?: Int[];
}

export type Table = ById<ResetConfData>;
