/*
 * Checks the battle formulas against numbers worked out by hand. Each case builds a field with one
 * fighter a side, sets attributes, buffs or passive variables on them and calls the formulas
 * directly, so no battle time passes. The expected numbers rest on the factors below, which are
 * filled in again before each test, and on an attack of 2000 against a defence of 0 unless a case
 * says otherwise.
 */
import { beforeEach, expect, test } from 'vitest';
import { Attr } from '../attributes';
import type { EntityInfo } from '../entity/EntityInfo';
import { field, fillTables } from '../field';
import { Formula } from './Formula';

/**
 * These are the rows that Formula reads; changing one changes the expected numbers.
 */
const factors = { 1: 0.0002, 6: 0.5, 7: 1, 8: 0.5, 9: 0.3, 10: 40, 11: 600 };

beforeEach(() => {
  fillTables({ FactorData: Object.fromEntries(Object.entries(factors).map(([row, factor]) => [row, { factor }])) });
});

type Wish = NonNullable<NonNullable<Parameters<typeof field>[0]>['a']>[number];

/** Two who face each other: the attacker and the target. */
function pair(attacker: Wish = {}, target: Wish = {}): [EntityInfo, EntityInfo] {
  // Side a is numbered before side b, so the attacker is 1 and the target 2.
  const { entityMgr } = field({ a: [{ Ack: 2000, ...attacker }], b: [{ Def: 0, ...target }] });
  return [entityMgr.getEntityByObjID(1)!.info, entityMgr.getEntityByObjID(2)!.info];
}

// Each case strikes with 150 percent of 2000, so 3000 is the base: 4000 less 2000 makes 1.2 and
// 3600, the floor of 0.2 makes 600, and 5000 less 2000 for skill type 2 makes 1.3 and 3900.
test.each<[string, Wish, Wish, number]>([
  ['plain', {}, {}, 3000],
  ['defence grows with the level of the target', {}, { Def: 1000, grade: 10 }, 1500],
  ['bonuses less reductions', { Damage: 3000, PDB: 1000 }, { Pdrr: 1500, DefSubHurt: 500 }, 3600],
  ['no reduction leaves less than a fifth', {}, { Pdrr: 6000, DefSubHurt: 6000 }, 600],
  ['the type of the skill has its own', { SkillAddHurt: 5000, AckAddHurt: 9000 }, { SkillSubHurt: 2000 }, 3900],
  ['suppression', {}, { suppress: 20 }, 2400],
])('physical damage: %s', (_, attacker, target, damage) => {
  expect(Formula.calcPhysicDamage(...pair(attacker, target), 150, 0, 2)).toBeCloseTo(damage, 6);
});

test('magic damage has bonuses and reductions of its own, and buffs can take nearly all', () => {
  const [own, other] = pair({ MDB: 5000, PDB: 9000 }, { Mdrr: 2000, Pdrr: 9000 });
  expect(Formula.calcMagicDamage(own, other, 100)).toBeCloseTo(2600, 6);
  // 2000 times 1.3 was 2600; with this factor at 0, a ten-thousandth of that remains.
  other._buffMDrr = 0;
  expect(Formula.calcMagicDamage(own, other, 100)).toBeCloseTo(0.26, 6);
});

test('defence can be ignored, by all means together, but not turned around', () => {
  const [own, other] = pair({}, { Def: 1000 });
  other.changeBuffData(26, 50);
  // 1 - 0.2 + 0.5 makes 1.3 of the 1000.
  expect(Formula.calcRealDef(own, other, 0.2)).toBeCloseTo(1300, 6);
  own.changeBuffData(25, 60);
  own.setPassiveVar(33, { v2: new Map([[other._objectId, 80]]) });
  // Another 0.6 and 0.8 are taken off, so the share would be -0.1.
  expect(Formula.calcRealDef(own, other, 0.2)).toBe(0);
  expect(Formula.calcPhysicDamage(own, other, 100, 0.2)).toBe(2000);
});

test('weakening leaves 15 percent of the base attack', () => {
  const [own] = pair({ Ack: 500 });
  own.changeBuffData(1, -900);
  expect([Formula.calcRealAck(own), own.getAttribute_f(Attr.Ack)]).toEqual([75, 75]);
});

test.each<[Wish, Wish, number, number]>([
  [{ Hit: 500 }, {}, 0, 1],
  [{}, { Dodge: 1000 }, 0, 0.8],
  [{}, { Dodge: 9000 }, 0, 0.5],
  [{}, { Dodge: 9000 }, -9000, 0.3],
])('hit %o against %o, with %i more: %d', (attacker, target, more, rate) => {
  const [own, other] = pair(attacker, target);
  // This rate is added after the first floor, so only it can bring the result from 0.5 down to
  // 0.3.
  own._hitRate = more;
  expect(Formula.calcHitRate(own, other)).toBeCloseTo(rate, 9);
});

test('critical hits: the rate is held between 0 and 1, the factor never below 1', () => {
  const [own, other] = pair({ Crit: 3000, CriAdd: 5000 }, { Rcrit: 1000 });
  expect(Formula.calcCritRate(own, other)).toBeCloseTo(0.2, 9);
  expect(Formula.calcCritRate(own, other, 9900)).toBe(1);
  own.setPassiveVar(77, { v2: new Map([[other._objectId, 6000]]) });
  // The passive lifts 3000 to 6000 against this target; less 1000 that is 0.5.
  expect(Formula.calcCritRate(own, other)).toBeCloseTo(0.5, 9);
  other.changeBuffData(44, 70);
  // The buff of 70 counts as 7000, and with the 1000 it outweighs 6000.
  expect(Formula.calcCritRate(own, other)).toBe(0);
  expect(Formula.calcCritDamageRate(own, other)).toBe(2);
  expect(Formula.calcCritDamageRate(...pair({}, { CriRecude: 10000 }))).toBe(1);
});

test.each([[120, 1.8], [-100, 0.2], [40, 1.4]])('haste %i acts at %d', (Haste, speed) => {
  expect(pair({ Haste })[0].getActionSpeed()).toBeCloseTo(speed, 9);
});

// Camps 5 and 6 beat each other, so both factors apply: 100 * 1.1 * 0.9 is 99.
test.each([[1, 2, 110], [2, 1, 90], [1, 3, 100], [5, 6, 99]])('camp %i strikes camp %i: %i', (own, other, damage) => {
  expect(Formula.calcCampRestraint(...pair({ camp: own }, { camp: other }), 100)).toBeCloseTo(damage, 9);
});

test('heals grow with both sides, and a critical one with critical damage', () => {
  const [own, other] = pair({ HealEff: 1000, CriAdd: 2000 }, { ReHealEff: 1000 });
  other.changeBuffData(37, 50);
  own.setPassiveVar(46, { v2: new Map([[other._objectId, 10]]) });
  // 2000 times 1.2 from both attributes, 1.5 from the buff and 1.1 from the passive.
  expect(Formula.calcHealkHP(own, other, 100)).toEqual({ value: expect.closeTo(3960, 6), isCrit: false });
  own.setAttribute(Attr.Crit, 10000);
  expect(Formula.calcHealkHP(own, other, 100)).toEqual({ value: expect.closeTo(3960 * 1.6, 6), isCrit: true });
});

test('no heal does damage, however strong what holds it back', () => {
  const [own, other] = pair({ HealEff: -9000 }, { ReHealEff: -9000 });
  expect(Formula.calcHealEx(own, other, 100)).toBe(0);
  const [healer, healed] = pair();
  // This would make a factor of -0.5, which is held at 0.
  healed.getBuff60Val = () => -150;
  expect([Formula.calcHealEx(healer, healed, 100), Formula.calcHealkHP(healer, healed, 100).value]).toEqual([0, 0]);
});

test('the heal of a magic ware is never critical, but draws as any other', () => {
  const [own, other] = pair({ Crit: 90000 }), { random } = own._owner.battle, before = random.state;
  Object.defineProperty(own, '_isMagic', { value: true });
  expect(Formula.calcHealkHP(own, other, 100).isCrit).toBe(false);
  // A changed state proves the draw: without it, later draws of the battle would shift.
  expect(random.state).not.toBe(before);
});
