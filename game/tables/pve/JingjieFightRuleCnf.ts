import type { ById, Int } from '../kinds';

/** For what a battle earns a star: all that a rule says must hold. */
export interface JingjieFightRuleCnf {
  Desc: string;
  /** At least so many heroes live. */
  Living?: Int;
  /** At most so many have fallen. */
  Fallen?: Int;
  /** Nobody has less than so many percent of his life. */
  LeastHp?: Int;
  /** No more than so many seconds have passed. */
  Seconds?: Int;
  /** Only heroes of these careers or camps fight. */
  Careers?: Int[];
  Camps?: Int[];
}

export type Table = ById<JingjieFightRuleCnf>;
