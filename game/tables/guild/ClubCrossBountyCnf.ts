import type { Int } from '../kinds';

/** The rules of the bounty boss that guilds of several servers hunt. */
export interface ClubCrossBountyCnf {
  /** How many guilds hunt together. */
  Guilds: Int;
}

export type Table = ClubCrossBountyCnf;
