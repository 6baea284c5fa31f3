import type { Int } from '../kinds';

/** Settings of destiny. */
export interface DestinyCfg {
  /** The attributes that washing can bring. */
  MaxBaptizeCnt: Int;
}

export type Table = DestinyCfg;
