import type { Int } from '../kinds';

interface Place {
  /** The chapter. */
  x: Int;
  /** The section. */
  y: Int;
}

/** What holds for all star chapters. */
export interface JingjieFightCnf {
  /** Battles behind this section can be skipped, and all that have earned so many stars. */
  SectSkipFight: Place;
  StarSkipFight: Int;
  /** From this section on the next one can follow behind other screens. */
  NextFight: Place;
  /** Where the rules stand over a battle. */
  FightViewPos: { x: Int; y: Int };
  /** Quick battles that each day brings. */
  FreeSweep: Int;
}

export type Table = JingjieFightCnf;
