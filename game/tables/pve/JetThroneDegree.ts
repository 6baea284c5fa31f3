import type { ById, Id, Int } from '../kinds';

/** A cell of the relic tower's boards. */
export interface JetThroneDegree {
  /** What waits there; nothing on most first cells. */
  EleType?: Id<'JetThroneEle'>;
  FightType?: Id<'HeroArrayName'>;
  RewardNo?: Id<'RewardData'>;
  /** What comes into the idle box each minute while the hero stands there. */
  BoxRewardCnt: Int;
  /** A stair leads on from here: 10 turns left, 20 right. `Dir2` is the one to the last cell. */
  Dir?: Int;
  Dir2?: Int;
}

export type Table = ById<JetThroneDegree>;
