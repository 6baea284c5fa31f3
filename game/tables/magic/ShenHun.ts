import type { ById, Int } from '../kinds';

/** An element of a hero's soul. */
export interface ShenHun {
  Name: string;
  /** The grade that fills its bar. */
  Max: Int;
}

/** By hero, then by element. */
export type Table = ById<ById<ShenHun>>;
