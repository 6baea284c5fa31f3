import type { Int } from '../kinds';

/** The bag of soul pieces. */
export interface GodInitData {
  /** So many find a place. */
  bagNum: Int;
  /** The rarities that can be chosen at one press. */
  SmeltRare: Int[];
}

export type Table = GodInitData;
