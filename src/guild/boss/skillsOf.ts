import type { HeroSkillDes } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

/** What tells of these skills. */
export const skillsOf = (skills: readonly number[]): HeroSkillDes[] => skills.flatMap((skill) => Conf.HeroSkillDes[skill] ?? []);
