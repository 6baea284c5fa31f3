import type { ById, Id } from '../kinds';
import type { SoulCost } from '../shared';

/** A grade of the plate, and what the next one costs. */
export interface GodPlateUpGrade extends SoulCost {
  /** How it looks. */
  ItemNo: Id<'ItemData'>;
}

/** By grade. */
export type Table = ById<GodPlateUpGrade>;
