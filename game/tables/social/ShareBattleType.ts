import type { Int } from '../kinds';

/** The kinds of battles of which a player may only share some a day. */
export interface ShareBattleType {
  fightTypes: Int[];
}

export type Table = ShareBattleType;
