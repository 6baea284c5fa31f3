/*
 * Plays short fights on a small field to pin down how interval buffs and shields behave. Each test
 * adds rows of the table below by id, lets time pass or deals a hit, and compares the change in
 * hit points or rage with numbers worked out from an attack of 1000.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Float } from '../BattlePort';
import { Hurt } from '../entity/BaseEntity';
import { type Field, field, fillTables, pass } from '../field';
import { Trigger } from '../passive/triggers';
import type { CommonShield } from './CommonShield';

/**
 * Fields in more win over the defaults, as the shorter EndPoint of 911 does.
 */
const row = (Fx: string, more: object = {}) => ({ Type: 2, Fx, EndPoint: '2,60000', ...more });
const shield = (Fx: string) => row(Fx, { IsShield: 1, IsAdd: 1 });

beforeEach(() => {
  fillTables({
    BuffData: {
      900: row('4,2000,10,2', { IsAdd: 1 }),
      901: row('54,2000,10', { IsAdd: 1 }),
      902: row('4,2000,10'),
      903: row('31,1000,2,2,10,20'),
      904: row('31,1000,2,1,10,0'),
      905: row('32'),
      906: row('17,1000,-100,0', { IsAdd: 1 }),
      907: row('17,1000,10,1'),
      908: row('18,1000,5000,1,2'),
      909: row('18,1000,1000,0,1'),
      910: row('19,1000,50'),
      911: row('4,1000,10,2', { EndPoint: '2,6000' }),
      920: shield('12,10,1,1'),
      921: shield('12,0,3,0'),
      922: shield('12,100,4,1'),
      923: shield('12,200,1,1,0,0,150'),
      924: shield('12,10,1,1,100,900'),
      925: row('0', { IsShield: 1 }),
      926: row('12,50,2,2', { IsShield: 1 }),
    },
  });
});

/** The first of side A stands still and gets buffs from the first of side B, whose attack is 1000. */
function fight({ a = [{}], b = [{}] }: Field = {}) {
  const idle = { ackMode: [], Def: 0 };
  const battle = field({ a: a.map((one) => ({ ...idle, ...one })), b: b.map((one) => ({ ...idle, ...one })) });
  const find = (id: number) => battle.entityMgr.getEntityByObjID(id)!, owner = find(1), enemy = find(2);
  let last = owner.info._com._curHp;
  return {
    battle, owner, enemy,
    // The extra numbers become the buff's params: a strength for shield 921, a line for 901.
    add: (id: number, ...params: number[]) => owner.buff.addBuff(enemy, id, false, params),
    /** The hit points that he has won since the last question. */
    won() {
      const before = last;
      last = owner.info._com._curHp;
      return last - before;
    },
  };
}

// A second stack of 900 does not tick on arrival but joins the running interval. The three ticks
// of 100, 200 and 300 make the 600 at the end; none comes after the fight is finished.
test('poison ticks at once, then every interval with the sum of its stacks', () => {
  const { battle, add, won } = fight();
  add(900);
  expect(won()).toBe(-100);
  add(900);
  expect(won()).toBe(0);
  pass(battle, 1980);
  expect(won()).toBe(0);
  pass(battle, 20);
  expect(won()).toBe(-200);
  add(900);
  pass(battle, 2000);
  expect(won()).toBe(-300);
  battle.onFightFinish(1);
  pass(battle, 2000);
  expect(battle.stat.get('2')!.OutPut).toBe(600);
});

// Unlike 900, 901 ticks on each arrival with the sum so far: 100, then 200. Although 901 came
// first, 900 ticks before it.
test('damage by attack ticks with its sum each time it comes; ids tick in their order', () => {
  const { battle, owner, add, won } = fight();
  add(901);
  add(901);
  expect(won()).toBe(-300);
  add(900);
  const ids: number[] = [];
  owner.triggerPassive = ((type: number, facts: { buffId: number }) => {
    if (type === Trigger.INTERVAL_HURT) ids.push(facts.buffId);
  }) as typeof owner.triggerPassive;
  pass(battle, 2000);
  expect(ids).toEqual([900, 901]);
});

// The 50 percent is spent on the first tick, 100 becoming 150. At 359 both buffs tick plainly, 100
// each.
test('passives make one tick stronger; beyond the line none comes', () => {
  const { battle, owner, add, won } = fight();
  owner.info.setPassiveVar(11, { v0: 50 });
  add(900);
  expect(won()).toBe(-150);
  owner._x = 360;
  add(901, 360);
  expect(won()).toBe(0);
  owner._x = 359;
  pass(battle, 2000);
  expect(won()).toBe(-200);
});

test.each([
  ['current hit points, capped by attack', 903, -200],
  ['the most hit points', 904, -500],
  ['a kind without damage', 905, 0],
  ['a wrong number of arguments', 902, 0],
  ['half of what is lacking', 908, 1000],
  ['a tenth of the giver', 909, 1000],
  ['the attack of the giver', 910, 500],
])('an interval by %s', (_, id, change) => {
  // The second tick equals the first because init fixed it: 908 took half of the 2000 lacking, and
  // still heals 1000 when only 1000 is lacking.
  const { battle, add, won } = fight({ a: [{ MaxHp: 5000, curHP: 3000 }] });
  add(id);
  expect(won()).toBe(change);
  pass(battle, 1000);
  expect(won()).toBe(change);
});

// The factor 1 - 1.5 is held at 0; unheld, it would turn the heal of 500 into a loss of 250.
test('less than no healing is none, never damage', () => {
  const { add, won } = fight({ a: [{ curHP: 3000, ReHealEff: -15000 }] });
  add(910);
  expect(won()).toBe(0);
});

test('rage at intervals: all stacks together, in percent, and who takes it is known meanwhile', () => {
  const { battle, owner, add } = fight({ a: [{ curRage: 500 }] }), { info } = owner, takers: unknown[] = [];
  const change = owner.onRageChange.bind(owner);
  // Records the reducer count during the call, then passes the change on, so that the rage really
  // moves: 500 + 100 - 100 - 200 + 100 = 400.
  owner.onRageChange = (delta) => {
    takers.push([delta, info._rageReducers.get('1') ?? 0]);
    return change(delta);
  };
  add(907);
  add(906);
  add(906);
  pass(battle, 1000);
  expect([takers, info._com._curRage]).toEqual([[[100, 0], [-100, 1], [-200, 1], [100, 0]], 400]);
  expect(info._rageReducers.get('1')).toBe(0);
});

// Six ticks of 100 in 6000 for 911, thirty in 60000 for 900.
test('what a buff does in its whole time', () => {
  const { owner, add } = fight();
  add(911);
  add(900);
  expect(owner.buff.caclIntervalBuffHurt(2, [911])).toBe(600);
  expect(owner.buff.caclIntervalBuffHurt(0, [])).toBe(600 + 3000);
});

// Of the 250, the first shield takes its 100 and breaks, and the second keeps 150 of 300. The next
// hit of 500 gets 350 through.
test('shields take a hit one after the other, and it counts as healing', () => {
  const { battle, owner, enemy, add, won } = fight(), float = vi.spyOn(battle.floats, 'floatFontMsg');
  add(920);
  const second = add(921, 300) as CommonShield;
  owner.reduceHP(enemy.info, 250, Hurt.SKILL);
  expect([won(), second._hp, owner.buff.getBuffNumByFxType(12)]).toEqual([0, 150, 1]);
  expect(battle.stat.get('2')!.Heal).toBe(250);
  expect(float.mock.calls.map(([kind]) => kind)).toEqual([Float.ABSORBED]);
  owner.reduceHP(enemy.info, 500, Hurt.SKILL);
  expect([won(), owner.buff.getBuffNumByFxType(12)]).toEqual([-350, 0]);
  add(925);
  owner.reduceHP(enemy.info, 1e6, Hurt.SKILL);
  expect(won()).toBe(0);
});

// Only mode 4 counts the strengtheners, 1.2 * 1.5 = 1.8, so 500 becomes 900. Row 923 would reach
// 2000 but stops at 150 percent of attack.
test.each([
  ['as given', 921, 700, 700],
  ['given, with what strengthens it', 922, 500, 900],
  ['by the attack of the giver', 922, 0, 1800],
  ['capped', 923, 0, 1500],
  ['by the hit points of the owner', 926, 0, 5000],
])('a shield is as strong %s', (_, id, given, strength) => {
  const { add } = fight({ a: [{ ShieldBeHeal: 5000 }], b: [{ ShieldHeal: 2000 }] });
  expect((add(id, given) as CommonShield)._hp).toBe(strength);
});

test('who breaks a shield gets its buff, but no spirit does', () => {
  const { owner, enemy, add } = fight();
  add(924);
  // The copy inherits everything else from the enemy, including its _owner, so the flag alone
  // keeps the buff away, and the enemy itself stays unchanged for the second half.
  owner.reduceHP(Object.create(enemy.info, { _isElf: { value: true } }), 200, Hurt.SKILL);
  expect(enemy.buff.isExistBuffById(900)).toBe(false);
  add(924);
  owner.reduceHP(enemy.info, 200, Hurt.SKILL);
  expect(enemy.buff.getBuffOriginerById(900)).toBe(owner);
});
