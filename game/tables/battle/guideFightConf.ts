import type { ById, ByName, Int } from '../kinds';

/** Somebody who fights in the opening story. */
export interface GuideFighter {
  objectId: Int;
  /** A hero or a monster. */
  heroId: Int;
  posId: Int;
  grade: Int;
  rare: Int;
  curRage?: Int;
  /** What is not as the tables say. */
  attri?: ByName<Int>;
}

export type Table = ById<GuideFighter>;
