import type { Art, ById, Id, Int } from '../kinds';

/** A level of the daily realm. */
export interface EctypeDailyLevData {
  /** How hard it is, from 1. */
  EctypeHard: Art<'img_richangfuben_{}_png'>;
  RewardNo: Id<'RewardData'>;
  /** What must be reached first: the player's level, his best line-up, a floor of the main tower. */
  OpenType: { Grade?: Int; Score?: Int; TowerLv?: Int };
}

/** By type and level. */
export type Table = ById<ById<EctypeDailyLevData>>;
