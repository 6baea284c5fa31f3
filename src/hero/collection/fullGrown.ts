import type { HeroData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { HeroModel } from '../HeroModel';
import { WarForceFormulaUtils } from '../WarForceFormulaUtils';

/** A hero at his highest star rank and level, with all that his table says. */
export type FullGrown = HeroItemInfo & HeroData;

/** What attribute skills add to an attribute; nothing where one of them leaves it alone. */
export function attrSkillBonus(skills: readonly number[], key: string): { base: number; rate: number } | undefined {
  const rows = skills.map((skill) => Conf.AttrSkillData[skill] ?? {});
  if (!rows.every((row) => key in row)) return undefined;
  const sum = (name: string) => rows.reduce((all, row) => all + Math.max(0, row[name] ?? 0), 0);
  return { base: rows.reduce((all, row) => all + row[key]!, 0), rate: sum(`${key}Rate`) };
}

/** What a hero can become, whether the player has him or not. */
export function fullGrown(heroNo: number): FullGrown {
  const row = Conf.HeroData[heroNo]!, { MaxRare } = row, model = HeroModel.ins();
  const grade = model.getMaxHeroGrade(MaxRare, row.Camp), growth = Conf.HeroGrade[grade] ?? {};
  const { AttrSkill } = model.getSkillGroup(Conf.HeroSkillGroup[row.SkillGroup ?? 0], model.getBreakLv(grade), MaxRare) ?? {};
  const attr = Object.entries(Conf.HeroBaseAttr[heroNo]?.[MaxRare] ?? {}).map(([key, value]) => {
    const rate = growth[`${key}Rate`], grown = rate === undefined ? value : (value * rate) / 10000;
    const bonus = AttrSkill && attrSkillBonus(AttrSkill, key);
    return [key, bonus ? Math.ceil((grown + bonus.base) * (1 + bonus.rate / 10000)) : grown];
  });
  const hero = Object.assign(new HeroItemInfo(heroNo), row, { Rare: MaxRare, Grade: grade, attr: Object.fromEntries(attr) });
  hero.Score = WarForceFormulaUtils.heroFightCount1(hero);
  return hero as FullGrown;
}
