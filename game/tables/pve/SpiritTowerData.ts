import type { Id, Int } from '../kinds';

/** The floors of the spirit tower: a boss guards each. */
export interface SpiritTowerData {
  Boss: Id<'MonsterData'>;
  Grade: Int;
  /** His power, and that of a line-up that can beat him. */
  RightSidePower: Int;
  RecommendPower: Int;
  Reward: Id<'RewardData'>;
}
