import type { ById, Int } from '../kinds';

/** Where the spots of an area stand, by layout and number. */
export interface OrePosTemp {
  Pos: { x: Int; y: Int };
}

export type Table = ById<ById<OrePosTemp>>;
