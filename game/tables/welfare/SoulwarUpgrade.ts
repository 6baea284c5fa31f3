import type { ById, Int } from '../kinds';

/** A level of an order, from 0 on: what leads to the next one. */
export interface SoulwarUpgrade {
  /** The points that fill it, and the diamonds that do. */
  MaxExp: Int;
  NeedYuanBao: Int;
}

/** By type of the order, then by level. */
export type Table = ById<ById<SoulwarUpgrade>>;
