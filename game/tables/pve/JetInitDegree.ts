import type { Art, ById, Id, Int } from '../kinds';

/** The areas of the relic tower: which cells they have, for players of that power. */
export interface JetInitDegree {
  Score: Int;
  First: Id<'JetThroneDegree'>;
  Last: Id<'JetThroneDegree'>;
  /** Who stands at their end. */
  DragonName: Art<'dragon/ui/{}', string>;
  Scale: number;
  offset?: { x: number; y: number };
}

export type Table = ById<JetInitDegree>;
