import type { MagicCodeInfo } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { RES_DIR_ICON_MAGIC } from '../../framework/util/resDirs';

/** Each list may be missing. */
export type CanonSkill = Partial<MagicCodeInfo['MagicPos'][number]['SkillIndex'][number]>;

/** The number of a skill of a canon; 0 for none. */
export const canonSkillNo = ({ SkillAttrs, Perks, BaseSkillAttrs }: CanonSkill): number =>
  (SkillAttrs ?? Perks ?? BaseSkillAttrs)?.[0] ?? 0;

/** How it is called, and its picture. */
export function canonSkill(no: number): { name: string; icon: string | null } {
  const row = Conf.HeroSkillDes[no];
  return { name: row?.SkillName ?? '', icon: row ? `${RES_DIR_ICON_MAGIC}${row.SkillIcon}.png` : null };
}
