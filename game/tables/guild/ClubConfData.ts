import type { Int } from '../kinds';

/** The rules of guilds. */
export interface ClubConfData {
  /** What a new name costs, and how long it may be. */
  ClubNameAmount: Int;
  ClubNameLenMax: Int;
}

export type Table = ClubConfData;
