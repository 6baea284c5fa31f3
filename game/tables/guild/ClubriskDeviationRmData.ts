import type { ById, Int } from '../kinds';

/** How far what stands on the cells of the adventure is moved, by its picture. */
export interface ClubriskDeviationRmData {
  X: Int;
  Y: Int;
}

export type Table = ById<ClubriskDeviationRmData>;
