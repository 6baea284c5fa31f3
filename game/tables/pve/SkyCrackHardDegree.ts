import type { Int } from '../kinds';

/** How hard a period is for a player: what his power was when it began. */
export interface SkyCrackHardDegree {
  /** From this power on. */
  StartScore: Int;
  Showlevel: string;
  /** The colour of its name, see `SkyCrackHelp`. */
  ShowlevelPic: Int;
  SubHardNo: Int;
  /** So much higher are the levels of all who stand on the map, and so much tougher they are besides, in 1/10000. */
  Grade: Int;
  Rate: Int;
}
