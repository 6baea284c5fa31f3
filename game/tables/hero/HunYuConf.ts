import type { ById, Id, Int } from '../kinds';

/** When soul jades open: at a level of the player, or at a lower one from a day of the server on; and from which level of a hero. */
export interface HunYuConf {
  OpenGrade: Int;
  Open1: Int;
  /** The day, and the level from then on. */
  Open2: [Int, Int];
  /** The item that tells where jades for a place come from. */
  JadeGet: ById<Id<'ItemData'>>;
}

export type Table = HunYuConf;
