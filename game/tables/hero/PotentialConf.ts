import type { Int } from '../kinds';

/** From which level on a hero has a potential. */
export interface PotentialConf {
  OpenGrade: Int;
}

export type Table = PotentialConf;
