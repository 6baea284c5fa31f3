import type { Int } from '../kinds';

/** Settings of destiny. */
export interface DestinyCfg {
  /** From this grade on the player is asked before a washed value goes. */
  TipColor: Int;
  /** The attributes that washing can bring. */
  MaxBaptizeCnt: Int;
}

export type Table = DestinyCfg;
