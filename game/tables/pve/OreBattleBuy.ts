import type { Int } from '../kinds';

/** Occupations that can be bought in a day, the first one first. */
export interface OreBattleBuy {
  Vip: Int;
  /** In diamonds. */
  NeedYuanBao: Int;
}
