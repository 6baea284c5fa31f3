import type { Int } from '../kinds';

/** From which level on a hero has a potential. */
export interface PotentialConf {
  OpenGrade: Int;
  /** The star rank at which the player hears of it. */
  Condition: Int[];
}

export type Table = PotentialConf;
