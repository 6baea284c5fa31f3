import type { Art, Id, Int } from '../kinds';

/** A layer of the sky crack: how it looks, and its boss. */
export interface SkyCrackLayer {
  Name: string;
  BgSource: Art<'{}', string>;
  /** The road, which ends as it begins. */
  BgSource_1: Art<'{}', string>;
  Boss: Id<'MonsterData'>;
  Grade: Int;
  BossSkillc: Id<'HeroSkillDes'>[];
  /** What a win can earn a star for, besides the one for itself. */
  Rules: Id<'SkyCrackLimitRules'>[];
  /** For the first win, and for each star that is new. */
  RewardNo: Id<'RewardData'>;
  StarReward: Id<'RewardData'>;
  /** So many challenge entries the boss takes at most. */
  MaxAdv: Int;
}
