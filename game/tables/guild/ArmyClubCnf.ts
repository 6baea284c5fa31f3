import type { Int } from '../kinds';

/** The rules of legions. */
export interface ArmyClubCnf {
  /** What a new name costs, and how long it may be. */
  SetNameNeedYuanbao: Int;
  NameLen: Int;
}

export type Table = ArmyClubCnf;
