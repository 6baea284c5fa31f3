import type { ById, Id, Int } from '../kinds';

/** The sections of the star chapters. */
export interface JingjieFightSectionCnf {
  /** How strong a line-up should be. */
  RecPower: Int;
  /** What passing it brings, once. */
  PassRewardNo: Id<'RewardData'>;
  /** What earns its stars besides the victory. */
  Stars: Id<'JingjieFightRuleCnf'>[];
}

/** By chapter and section. */
export type Table = ById<ById<JingjieFightSectionCnf>>;
