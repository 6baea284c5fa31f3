import type { ById, Id, Int } from '../kinds';

/** The places for heroes whose exclusive weapon the relic tower makes stronger. */
export interface JetExWeapons {
  /** The cell that opens it. */
  Degree: Id<'JetThroneDegree'>;
  /** The least star rank of the hero. */
  Rare: Int;
  /** The level of his weapon there. */
  Lv: Int;
}

export type Table = ById<JetExWeapons>;
