import type { Int } from '../kinds';

/** The hour at which the day of missed rewards turns. */
export interface ReBackConf {
  ReSet: Int;
}

export type Table = ReBackConf;
