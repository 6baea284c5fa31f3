import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { HeroUpRareHelper } from './HeroUpRareHelper';
import type { RareStep } from './HeroUpRareSkillItem';

/** What changes for a hero from one rank to another: how high he can rise, how he grows, and his skill of stars. */
export function rareSteps(heroNo: number, from: number, to: number): RareStep[] {
  const [before, after] = [HeroUpRareHelper.getRareSkillInfo(heroNo, from), HeroUpRareHelper.getRareSkillInfo(heroNo, to)];
  const growth = (name: string, which: 0 | 1) => ({
    name, from: `${before.RareSkillDesc[which] ?? 0}%`, to: `${after.RareSkillDesc[which] ?? 0}%`,
  });
  const level = (lv: number) => (lv ? StringUtils.format(Lang.LV3, lv) : '未习得');
  const steps = [
    { name: '等级上限', from: `${before.gradeMax}`, to: `${after.gradeMax}` },
    growth(Lang.HEOR_UPSKILL_ATK, 0),
    growth(Lang.HEOR_UPSKILL_HP, 1),
  ];
  if (after.lv > before.lv) steps.push({ name: after.skillConfig!.SkillName, from: level(before.lv), to: level(after.lv) });
  return steps;
}
