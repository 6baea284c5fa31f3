import type { Int } from '../kinds';

/** What holds for all towers. */
export interface TowerConf {
  /** Before this floor the player is told that two teams follow. */
  BattleTipsFloor: Int;
  /** The floor of the main tower after which its hard mode begins. */
  HardUnlockNum: Int;
  /** So many floors are shown above the one that is fought for, and below it. */
  UpCnt: Int;
  DownCnt: Int;
  /** From this floor on the next one begins by itself. */
  AutoNextLv: Int;
}

export type Table = TowerConf;
