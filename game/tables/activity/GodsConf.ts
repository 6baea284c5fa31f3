import type { Id, Int } from '../kinds';

/** What holds for all gods who come. */
export interface GodsConf {
  /** When the damage of a day is settled, by China's clock. */
  Statistics: { hour: Int; min: Int };
  /** So many attempts a player has until then. */
  Chance: Int;
  /** By god, the first at 0: its skills, and what is to be known of it. Styled. */
  BossSkill: { BossSkill: Id<'HeroSkillDes'>[]; BossSkillDesc: string[] }[];
}

export type Table = GodsConf;
