/*
 * Checks the fully grown hero against a second calculation made straight from the tables, and the
 * adding up of attribute skills against two rows made up for the purpose. Both tests read Conf, so
 * a game is started once before them.
 */
import { beforeAll, expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { Conf } from '../../framework/config/Conf';
import { attrSkillBonus, fullGrown } from './fullGrown';

beforeAll(async () => void (await play()));

test('a hero is shown at his last star rank and level, with what his skills add', () => {
  const hero = fullGrown(1001), { MaxRare, Camp } = Conf.HeroData[1001]!, grade = Conf.HeroUpRare[MaxRare]![Camp]!.GradeMax;
  expect([hero.HeroNo, hero.Name, hero.Rare, hero.Grade]).toEqual([1001, '青衣剑客', MaxRare, grade]);
  // Rates count in ten-thousandths: 15000 would make one and a half times the base.
  const base = Conf.HeroBaseAttr[1001]![MaxRare]!, raw = (base.Ack! * Conf.HeroGrade[grade]!.AckRate!) / 10000;
  const bonus = attrSkillBonus([1], 'Ack');
  expect(hero.attr.Ack).toBe(bonus ? Math.ceil((raw + bonus.base) * (1 + bonus.rate / 10000)) : raw);
  expect(hero.Score).toBeGreaterThan(0);
});

test('attribute skills add up, unless one of them leaves the attribute alone', () => {
  const rows = Conf.AttrSkillData as Record<number, Record<string, number>>;
  // Ack gives 10 + 5 = 15, and the rate stays 500 because -200 counts as 0. Def is missing in
  // 9001, so the whole bonus is undefined.
  Object.assign(rows, { 9001: { Ack: 10, AckRate: 500 }, 9002: { Ack: 5, AckRate: -200, Def: 1 } });
  expect([attrSkillBonus([9001, 9002], 'Ack'), attrSkillBonus([9001, 9002], 'Def')]).toEqual([{ base: 15, rate: 500 }, undefined]);
  delete rows[9001];
  delete rows[9002];
});
