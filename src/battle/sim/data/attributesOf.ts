import { Conf } from '../../../framework/config/Conf';
import { PROP_NAME } from '../../../framework/util/constants';
import type { ConfigEntry } from './StartRecord';

type Who = Pick<ConfigEntry, 'heroId' | 'rare' | 'grade' | 'attri'>;

/** The attributes that the tables give to a hero or monster of that level and star rank. */
export function attributesOf({ heroId, rare, grade, attri }: Who, attrSkills: readonly number[] = []): number[] {
  const base = Conf.HeroBaseAttr[heroId]?.[rare] ?? {}, level = Conf.HeroGrade[grade] ?? {};
  const sum = (name: string) => attrSkills.reduce((all, id) => all + (Conf.AttrSkillData[id]?.[name] ?? 0), 0);
  return PROP_NAME.map((name) => {
    if (attri?.[name]) return attri[name];
    const value = ((base[name] ?? 0) * (level[`${name}Rate`] || 10000)) / 10000 + sum(name);
    return value + (value * sum(`${name}Rate`)) / 10000;
  });
}
