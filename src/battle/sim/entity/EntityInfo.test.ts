import { beforeEach, expect, test } from 'vitest';
import { Attr } from '../attributes';
import { field, fillTables } from '../field';

beforeEach(() => fillTables());

const hero = (wish = {}) => field({ a: [wish] }).entityMgr.getEntityByObjID(1)!;

test.each([
  { shield: 300, damage: 1000, passes: 700, left: 0 },
  { shield: 800, damage: 1000, passes: 500, left: 300 },
  { shield: 0, damage: 1000, passes: 1000, left: 0 },
])('a shield of $shield takes at most half of a hit of $damage', ({ shield, damage, passes, left }) => {
  const { info } = hero({ Shield: shield });
  expect(info.checkShieldValue(damage)).toBe(passes);
  expect(info._com._lShieldHp).toBe(left);
});

test.each([
  { wish: { curHP: 5000, MaxHp: 2000 }, hp: 2000 },
  { wish: { curHP: 500, MaxHp: 2000 }, hp: 500 },
  { wish: { MaxHp: 2000 }, hp: 2000 },
])('hit points brought along stay below the maximum: $hp', ({ wish, hp }) => {
  expect(hero(wish).info._com._curHp).toBe(hp);
});

test('rage stays between 0 and the maximum with its attribute; own actions multiply what they bring', () => {
  const { info } = hero({ curRage: 200, RageEx: 100, multiRage: 2 });
  info.onRageChange(-300);
  expect(info._com._curRage).toBe(0);
  info.onRageChange(300, true);
  expect(info._com._curRage).toBe(600);
  info.onRageChange(900);
  expect(info._com._curRage).toBe(1100);
});

test('both bodies of a twin have one bar of hit points, and die and come back together', () => {
  const battle = field({ a: [{ objectId: 'x', twin: 1 }, { objectId: 'x_vice', twin: 2, posId: 1 }, { posId: 2 }] });
  const { entityMgr } = battle, main = entityMgr.getEntityByObjID('x')!, shadow = entityMgr.getTwin('x', true)!;
  shadow.onHPChange(-4000);
  expect(main.info._com._curHp).toBe(6000);
  main.info.changeMaxHp(-5000);
  expect([shadow.info._com._curHp, shadow.info.getAttribute_f(Attr.MaxHp)]).toEqual([3000, 5000]);
  main.onHPChange(-3000);
  expect([main.checkDie(), shadow.checkDie()]).toEqual([true, true]);
});

test('the nearest of a career is hated most, and of two as near whoever struck first', () => {
  const battle = field({ b: [{ career: 1, posId: 1 }, { career: 1, posId: 4 }, { career: 3, posId: 2 }] });
  const { targets, getOneSide } = battle.entityMgr, [own] = battle.entityMgr.getOneSide(false);
  const [near, far, mage] = getOneSide.call(battle.entityMgr, true);
  expect(targets.first(own!, [3], null, 0)).toBe(near);
  near!.info._isDied = true;
  own!.info.setAckHateValue(far!);
  // The only guard left is now the nearest one.
  expect(targets.first(own!, [3], null, 0)).toBe(far);
  far!.info._isDied = true;
  expect(targets.first(own!, [3], null, 0)).toBe(mage);
  mage!.info._isDied = true;
  expect(targets.first(own!, [3], null, 0)).toBeNull();
});
