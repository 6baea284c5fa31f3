import type { Int } from '../kinds';

/** The endless trial. */
export interface EndlessFightCnf {
  /** The speed that its battles begin with: 1, 2 or 4. */
  Veloticy: Int;
  /** So many first wins of a day pay. */
  RewardCount: Int;
  /** The best step from which on buffs can be chosen by themselves. */
  OpenSetAutoGainStep: Int;
  /** A friend's hero may be so strong, in percent of the player's strongest one. */
  SupportLimit: Int;
  /** Seconds to choose a buff. */
  Autobuff: Int;
  /** Quick battles a day, for who has won all. */
  Sweeps: Int;
}

export type Table = EndlessFightCnf;
