import type { Int } from '../kinds';

/** How many of them a player may share a day, by his level. */
export interface ShareBattleInfo {
  StartGrade: Int;
  EndGrade: Int;
  ShareCnt: Int;
}
