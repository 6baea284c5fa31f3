import type { ById, Id, Int } from '../kinds';

/** A map of the guild's adventure. */
export interface ClubriskMapRmData {
  Name: string;
  /** Row by row, a letter for each cell. */
  Cells: string[];
  /** Where the party begins, as column and row. */
  Start: Int[];
  /** Who and what is there: at a place, or so many at places that chance gives. */
  Elements: { No: Id<'ClubriskElementRmData'>; At?: Int[]; Cnt?: Int }[];
}

export type Table = ById<ClubriskMapRmData>;
