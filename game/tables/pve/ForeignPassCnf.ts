import type { ById, Id, Int } from '../kinds';

/** By chapter and number: the passes of the foreign land. */
export interface ForeignPassCnf {
  /** Who leads the enemies of each team. */
  Leaders: Id<'MonsterData'>[];
  Grade: Int;
  RewardNo: Id<'RewardData'>;
  /** What the end of a chapter brings besides. */
  BonusNo?: Id<'RewardData'>;
  /** What a quick battle brings to those who have come so far. */
  SweepRewardNo: Id<'RewardData'>;
}

export type Table = ById<ById<ForeignPassCnf>>;
