import type { Id, Int } from '../kinds';

/** By difficulty: the boss whom the brave fight. */
export interface BraveFightCnf {
  Name: string;
  Monster: Id<'MonsterData'>;
  Grade: Int;
  Reward: Id<'RewardData'>;
  /** So much damage opens the next one. */
  Enough?: Int;
}
