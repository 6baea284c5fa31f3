import type { Art, Int } from '../kinds';

/** What players read of a skill, active or passive. */
export interface HeroSkillDes {
  SkillName: string;
  SkillIcon: Art<'icon/skill/heroskill/{}.png'>;
  /** What kind of skill it is, in a few words. */
  SkillType?: string;
  /** Its levels, the first one first. */
  SkillLv: SkillLevel[];
}

export interface SkillLevel {
  SkillNo: Int;
  SkillLv: Int;
  /** The grade and the star rank from which it counts. */
  SkillunLock?: Int;
  RareunLock?: Int;
  SkillDepict: string;
}
