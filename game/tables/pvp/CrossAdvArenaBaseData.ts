import type { Int } from '../kinds';

/** The adventure arena of all servers. */
export interface CrossAdvArenaBaseData {
  /** From the first to the last of these ranks battles cannot be skipped. */
  HideSkipStart: Int;
  HideSkipEnd: Int;
}

export type Table = CrossAdvArenaBaseData;
