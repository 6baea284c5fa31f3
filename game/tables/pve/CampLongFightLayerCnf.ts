import type { ById, Id, Int } from '../kinds';

/** By camp and layer. */
export interface CampLongFightLayerCnf {
  Waves: Int;
  /** So many heroes of these camps must fight. */
  LimitCamp: Int[];
  LimitCount: Int;
  /** By wave: for the first win. */
  Rewards: ById<Id<'RewardData'>>;
}

export type Table = ById<ById<CampLongFightLayerCnf>>;
