import type { HeroSkillDes } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import type { HeroItemInfo } from '../../records/HeroItemInfo';

export type SkillLevel = HeroSkillDes['SkillLv'][number];

/** A skill of a hero as the lists show it. */
export interface HeroSkill {
  heroId: number;
  /** Its place among his skills: there its mark for something new is found. */
  redIndex: number;
  skillConfig: HeroSkillDes;
  /** 2 for the one that comes with his star rank. */
  type: 1 | 2;
  /** How many levels it gains. */
  upGrade?: number;
}

/** The level of a skill that a hero has at a level and a star rank; nothing while it is locked. */
export const skillAt = ({ SkillLv }: HeroSkillDes, grade: number, rare: number): SkillLevel | undefined =>
  SkillLv.findLast(({ SkillunLock = 0, RareunLock = 0 }) => SkillunLock <= grade && RareunLock <= rare);

/** His skills in the order of the table; those without a description are left out. */
export const skillsOf = ({ Id, config }: HeroItemInfo): HeroSkill[] =>
  (config?.HeroSkill ?? []).flatMap((no, redIndex) => {
    const skillConfig = Conf.HeroSkillDes[no];
    return skillConfig ? { heroId: Id, redIndex, skillConfig, type: 1 } : [];
  });
