import type { Id, Int } from '../kinds';

/** The bosses of the dreamland. */
export interface DreamLandBossCnf {
  Name: string;
  Monster: Id<'MonsterData'>;
  Grade: Int;
  /** Styled. */
  Desc: string;
  Skills: Id<'HeroSkillDes'>[];
  /** For the first win. */
  FirstReward: Id<'RewardData'>;
}
