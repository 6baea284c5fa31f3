import type { Id, Int } from '../kinds';

export type KeyArt = 'icon/spirit/{}.png';

/** Spirits in battle, by item. */
export interface ElfTreesInfo {
  /** What it adds to the power of a line-up. */
  Score: Int;
  /** How good it is, as players read it, and at what. */
  SkillAppre: Int;
  Location: string;
  /** Seconds between two casts. */
  SkillCD: number;
  /** Soul fire that the skills cost, and that they give back. */
  NormalFire: Int;
  AwakeFire?: Int;
  NormalReply?: Int;
  AwakeReply?: Int;
  Skills: Id<'HeroSkillData'>[];
  AwakenSkill?: Id<'HeroSkillData'>[];
  PassiveSkill?: Id<'PassiveSkillData'>[];
}
