import { beforeEach, expect, test } from 'vitest';
import { Conf } from '../../../framework/config/Conf';
import type { Battle } from '../Battle';
import { BUFF_NAME } from '../buff/buffClasses';
import { field, type Field, fillTables, pass } from '../field';
import { PassSkillFuncX } from '../passive/PassSkillFuncX';
import { buffRows, End } from '../rows/BuffRow';
import { passiveFxRows } from '../rows/PassiveFxRow';

beforeEach(() => fillTables());

/** The hero casts nothing but this skill; the others only bear it. */
function cast(heroId: number, skillId: number, { a = [], b = [{}] }: Field = {}, more = {}) {
  const idle = { ackMode: [], MaxHp: 1e9, Def: 0, camp: 9 };
  const own = { ...idle, heroId, model: `${heroId}`, Hit: 1e6, ackMode: [skillId], skillList: [skillId], ...more };
  return field({ a: [own, ...a.map((one) => ({ ...idle, ...one }))], b: b.map((one) => ({ ...idle, ...one })) });
}

const find = (battle: Battle, id: string) => battle.entityMgr.getEntityByObjID(id)!;

test('battles know each effect that a buff or a passive of the tables has, and each end of a buff', () => {
  const ends: readonly number[] = Object.values(End);
  const isBuff = (id: number) => {
    const { fxType, endType1, endType2 } = buffRows.get(id)!;
    return fxType in BUFF_NAME && [endType1, endType2].every((end) => !end || ends.includes(end));
  };
  const isPassive = (id: number) => passiveFxRows.get(id)!.fx[0]! in PassSkillFuncX;
  const strange = (table: object, isKnown: (id: number) => boolean) => Object.keys(table).filter((id) => !isKnown(Number(id)));
  expect([strange(Conf.BuffData, isBuff), strange(Conf.PassiveFxData, isPassive)]).toEqual([[], []]);
});

test('又着了: 150 % in all', () => {
  fillTables({ BuffData: { 3: { Type: 2, Fx: '6', EndPoint: '2,3000' } } }); // without the fire
  const battle = cast(1009, 100902);
  pass(battle, 1900);
  expect(battle.stat.get('2')!.BeHit).toBe(1500);
});

test('食云: three enemies', () => {
  const battle = cast(5009, 500902, { b: [{}, {}, {}, {}, {}] }), { skill } = find(battle, '1');
  while (!skill.IsRunSkill()) battle.step();
  expect(skill.getBeHitEntitys()).toHaveLength(3);
});

test('the healed friend gets the crit, though another is weaker afterwards', () => {
  const friends = [{ MaxHp: 10000, curHP: 2000 }, { MaxHp: 10000, curHP: 5000 }];
  const battle = cast(1018, 101802, { a: friends }, { Ack: 3000, passiveSkill: [101811] });
  pass(battle, 900);
  expect(['2', '3'].map((id) => find(battle, id).buff.isExistBuffById(17))).toEqual([true, false]);
});

test('海域: the aura of a fallen hero ends', () => {
  const battle = cast(1023, 102301, { a: [{}] }, { passiveSkill: [102312] }), friend = find(battle, '2').info;
  expect(friend._buffAllDrr).toBe(0.9);
  find(battle, '1').onHPChange(-1e9);
  pass(battle, 100);
  expect(friend._buffAllDrr).toBe(1);
});

test('a hero in a fashion that has no shows of its own fights as without it', () => {
  const battle = cast(1001, 100101, {}, { fashionNo: 1 });
  pass(battle, 5000);
  expect(battle.stat.get('1')!.OutPut).toBeGreaterThan(0);
});

test.each([['天道·裂空', 9020012, 8], ['天劫', 9020136, 25]])('%s: critical blows hurt so much more of a blow', (_, id, percent) => {
  const dealt = (...extraPassskills: number[]) => {
    const battle = field({ a: [{ Crit: 1e6, Hit: 1e6, extraPassskills }], b: [{ ackMode: [], MaxHp: 1e9, Def: 0, camp: 9 }] });
    pass(battle, 5000);
    return battle.stat.get('1')!.OutPut;
  };
  expect(dealt(id) / dealt()).toBeCloseTo((150 + percent) / 150, 3);
});
