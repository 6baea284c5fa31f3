import type { HeroSkillDes } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

/** Marks the own skill of a magic ware, or the one with which it assists. */
export const magicSkillMark = (type: number) => (type === 1 ? 'img_fabao_fabaoji_png' : 'img_fabao_xiezhanji_png');

/** What players read of a skill; its first level says what it does. */
export function skillText(skillNo: number | undefined): { name: string; icon?: HeroSkillDes['SkillIcon']; text: string } {
  const row = Conf.HeroSkillDes[skillNo ?? 0];
  return { name: row?.SkillName ?? '', icon: row?.SkillIcon, text: row?.SkillLv[0]?.SkillDepict ?? '' };
}
