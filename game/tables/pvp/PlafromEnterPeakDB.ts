import type { Art, Int } from '../kinds';

/** By the day of a championship: what its name plate shows besides. */
export interface PlafromEnterPeakDB {
  DbName?: Art<'dragon/ui/{}', string>;
  /** Where, in the plate. */
  Postion?: { x?: Int; y?: Int };
}
