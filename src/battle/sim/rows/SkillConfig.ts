import type { SkillShow } from '../../../../build/types/tables';
import { Conf } from '../../../framework/config/Conf';

/** One effect of a show configuration. */
export type ShowEffect = NonNullable<SkillShow['attack']>[number];

/** How skills and buffs look, by name. */
export const SkillConfig = {
  find(name: string): SkillShow | undefined {
    return Conf.SkillShow[name];
  },
};

/** What a fashion adds to names of art: "_s" and its number. */
export const SNo = (fashionNo: number) => (fashionNo ? `_s${fashionNo}` : '');
