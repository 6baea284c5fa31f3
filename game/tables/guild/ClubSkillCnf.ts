import type { Int } from '../kinds';

/** Rules of the guild's skills. */
export interface ClubSkillCnf {
  /** So far may one career run ahead of the lowest. */
  LevelSpanLimit: Int;
  MaxLevel: Int;
  /** What a node costs on the first level, and how much more on each further one. */
  Coin: Int;
  CoinStep: Int;
  ClubCash: Int;
  ClubCashStep: Int;
  /** So many hundredths come back when a wheel is set back. */
  BackRate: Int;
}

export type Table = ClubSkillCnf;
