import type { Int } from '../kinds';

/** The star arena. */
export interface StarArenaCfg {
  /** The days on which it is fought: 2 for Monday to 8 for Sunday. */
  WeekDay: Int[];
}

export type Table = StarArenaCfg;
