import type { Art, ById, Id, Int } from '../kinds';

/** The boss behind the last guard of an area. */
export interface JetFinalBoss {
  /** The hardest first. */
  Difficulty: FinalBoss[];
  Reward: StarReward[];
}

/** The boss at a difficulty. */
export interface FinalBoss {
  /** What his fall brings. */
  StarCnt: Int;
  icon: Art<'icon/avatar/small/{}.png' | 'dragon/ui/{}lihui'>;
  /** Where his figure stands. */
  Pos: { x: Int; y: Int };
  Name: string;
  RecommendScore: Int;
  /** The magic wares that help most, the best one first. */
  MagicNoList: Id<'MagicData'>[];
  /** What is special about him, and whether there is more of it (1) or less. */
  Tag: [string, Int][];
  Skill: Id<'HeroSkillDes'>[];
  Monster: Id<'MonsterData'>;
  Grade: Int;
}

/** A box, and the stars that open it. */
export interface StarReward {
  StarCnt: Int;
  RewardNo: Id<'RewardData'>;
}

/** By area. */
export type Table = ById<JetFinalBoss>;
