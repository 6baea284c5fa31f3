import type { ById, Int } from '../kinds';

/** A level of the game of the melon field. */
export interface TAMelonKeeperLevel {
  Name: string;
  /** How many waves come. */
  Waves: Int;
}

/** By field, the first level at 0. */
export type Table = ById<TAMelonKeeperLevel[]>;
