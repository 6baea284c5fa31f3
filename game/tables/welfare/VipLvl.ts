import type { Int } from '../kinds';

/** The VIP levels, from 0 on without a gap. */
export interface VipLvl {
  /** So much must have been recharged, in yuan. */
  Exp: Int;
}
