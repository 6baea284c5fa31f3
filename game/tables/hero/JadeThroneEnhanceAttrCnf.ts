import type { Int } from '../kinds';

/** What all heroes have of a level of the increase, before its bonus. */
export interface JadeThroneEnhanceAttrCnf {
  MaxHp: Int;
  Ack: Int;
  Def: Int;
  Crit: Int;
}
