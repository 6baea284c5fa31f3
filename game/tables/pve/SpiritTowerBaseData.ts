import type { Id, Int } from '../kinds';

/** What holds for the whole spirit tower. */
export interface SpiritTowerBaseData {
  /** Challenges that each day brings, and what each further one costs in diamonds. */
  FreeBattleCnt: Int;
  BattlePrices: Int[];
  /** What the tower is praised with. */
  ShowRewardNo: Id<'RewardData'>;
}

export type Table = SpiritTowerBaseData;
