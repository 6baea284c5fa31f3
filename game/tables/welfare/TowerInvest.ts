import type { ById, Id, Int } from '../kinds';

/** Who invests in the tower is paid for the floors that he wins. */
export interface TowerInvest {
  Name: string;
  ChongZhiId: Id<'PayData'>;
  /** From this floor on it can be bought. */
  LimitTowerLv: Int;
  /** What each floor brings. */
  TowerLv: ById<Id<'RewardData'>>;
}

export type KeyArt = 'ui2/welfare/tower_invest_{}.jpg';
