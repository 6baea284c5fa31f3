import type { Int } from '../kinds';

/** From when on battles of those kinds can be shared. */
export interface ShareBattleBase {
  ShareGrade: Int;
}

export type Table = ShareBattleBase;
