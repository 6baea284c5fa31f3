/*
 * Puts buffs on fighters in a small battle and checks what they change while they hold and what is
 * left when they go. A test hands effect texts to `fight`, which makes a table row of each and
 * returns the battle with short helpers; `add` then puts on the text at a given position. Buffs
 * end by `removeBuff`, by `pass` letting their time run out, or by what they do themselves. Some
 * texts name others by id, and ids follow the order of the texts within one test, so the shared
 * list has to start empty.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Attr } from '../attributes';
import { Hurt } from '../entity/BaseEntity';
import type { EntityInfo } from '../entity/EntityInfo';
import { type Field, field, fillTables, pass } from '../field';
import { Formula } from '../skill/Formula';
import { BUFF_NAME } from './buffClasses';

/**
 * Object ids run through side a and then side b, so 3 is the enemy only while side a has two
 * fighters. A test that passes its own `a` and needs the giver must keep two in it.
 */
const OWNER = 1, ALLY = 2, GIVER = 3;
const texts: string[] = [];

/** The row of a buff by its effect text. */
function idOf(fx: string): number {
  // A text that comes twice keeps one id. In `['59,100,901,300', '0']` the first becomes 900 and
  // the second 901, which is the buff that the first one names.
  if (!texts.includes(fx)) texts.push(fx);
  return 900 + texts.indexOf(fx);
}

/** Fighters who do nothing by themselves. Buffs come from the enemy, and stack. */
function fight(fx: readonly string[], { a = [{}, {}], b = [{}], ...more }: Field = {}, row: object = {}) {
  // The row ends its buff after 5000 ms, which tests with `pass(battle, 5000)` count on. `row` is
  // spread last, so a test can switch off the stacking with `IsAdd: 0`.
  const ids = fx.map(idOf), rows = ids.map((id, i) => {
    return [id, { Type: 2, Fx: fx[i]!, EndPoint: '2,5000', IsAdd: 1, IsBreak: 1, ...row }] as const;
  });
  fillTables({ BuffData: Object.fromEntries(rows) });
  const battle = field({
    ...more,
    a: a.map((one) => ({ ackMode: [], Dodge: 500, ...one })),
    b: b.map((one) => ({ ackMode: [], Ack: 500, MaxHp: 4000, ...one })),
  });
  const find = (id: number) => battle.entityMgr.getEntityByObjID(id)!, owner = find(OWNER), giver = find(GIVER);
  return {
    battle, find, owner, giver, ally: find(ALLY), ids,
    add: (i = 0, to = owner) => to.buff.addBuff(giver, ids[i]!)!,
    hp: (id = OWNER) => find(id).info._com._curHp,
    rage: (id = OWNER) => find(id).info._com._curRage,
  };
}

// Cleared in place, so that the first text gets 900 again; otherwise the 901 inside a text would
// name a buff of an earlier test.
beforeEach(() => void texts.splice(0));

const FIELDS = [
  '_buffPDrr', '_buffMDrr', '_buffAllDrr', '_hitRate', '_dodgeRate', '_isSelect4Skill', '_isDisorderBuff',
  '_isBanRageBuff', '_slienceSkillCnt', '_slienceRageCnt', '_sleepBuffCnt', '_shareHurtBuffCnt', '_buff64Cnt',
  '_limitHurt',
] as const;

/** All that buffs can change: buff values by number, fields, attributes, hit points. */
function stateOf(info: EntityInfo): Record<string, unknown> {
  // Buff values sit under their numbers, so an expected `{ 1: 200 }` spread over an earlier
  // snapshot replaces just that value. A change to anything else in here then fails the
  // comparison.
  return {
    ...Object.fromEntries(Array.from({ length: 65 }, (_, i) => [i + 1, info.getBuffData(i + 1)])),
    ...Object.fromEntries(FIELDS.map((name) => [name, info[name]])),
    haste: info.getAttribute_use(Attr.Haste), speed: info.getActionSpeed(), ack: info.getAttribute_use(Attr.Ack),
    hp: info._com._curHp, maxHp: info.getAttribute_f(Attr.MaxHp), asleep: info._owner._isSleep,
  };
}

// The owner has an attack of 1000, a defence of 300, a dodge of 500 and 10000 hit points, the giver 500 and 4000.
test.each<[fx: string, state: object, notice?: string]>([
  ['1,1,20', { 1: 200 }, '1 up'],
  ['1,2,-20', { 1: -100 }, '1 down'],
  ['2,1,2000', { _buffPDrr: 0.8 }],
  ['2,2,10000', { _buffMDrr: 0 }],
  ['2,3,2000', { _buffAllDrr: 0.8 }],
  ['3,1,30', { 1: -300 }, '1 down'],
  ['3,2,30', { 11: -90 }, '3 down'],
  ['3,1,60,40', { 1: -200 }, '1 down'],
  ['7,50', { haste: -50, speed: 0.5 }, '2 down'],
  ['8,50', { haste: 50, speed: 1.5 }, '2 up'],
  ['11,10', { 11: 30 }, '3 up'],
  ['13,-20', { 13: -20 }],
  ['14', { 14: 1, _isDisorderBuff: true }],
  ['15', { 15: 1, _isBanRageBuff: true }],
  ['16,10', { 16: 10 }, '5 up'],
  ['20', { 20: 1, _slienceSkillCnt: 1, _slienceRageCnt: 1 }],
  ['20,1', { 20: 1, _slienceRageCnt: 1 }],
  ['20,2', { 20: 1, _slienceSkillCnt: 1 }],
  ['21,10', { 21: 10 }],
  ['23,-10', { 23: -10 }, '6 down'],
  ['24,10', { 24: 10 }, '7 up'],
  ['25,10', { 25: 10 }],
  ['26,15', { 26: 15, _sleepBuffCnt: 1, asleep: true }, '3 up'],
  ['27,10,5', { 27: 15 }],
  ['29', { 29: 1, _isSelect4Skill: false }],
  ['34,10,1', { 34: 50 }, '11 up'],
  ['34,10', { 34: 10 }, '11 up'],
  ['35', { 35: 1, _shareHurtBuffCnt: 1 }],
  ['37,-30', { 37: -30 }, '13 down'],
  ['40,1,500', { _hitRate: 500 }, '6 up'],
  ['40,2,-500', { _dodgeRate: -500 }, '11 down'],
  ['41,10', { 41: 10 }],
  ['42,40,50', { 42: 40 }],
  ['43,10', { 43: 10 }],
  ['44,10', { 44: 10 }],
  ['46,1,10', { 46: 50 }],
  ['46,2,10', { 46: 400 }],
  ['47,10,1,100', { 47: 1 }],
  ['48', { 48: 1 }],
  ['49', { 49: 1 }],
  ['50,300', { _limitHurt: 300 }],
  ['50,5,1', { _limitHurt: 500 }],
  ['51,20', { maxHp: 12000, hp: 12000 }],
  ['51,-20', { maxHp: 8000, hp: 8000 }],
  ['52,0,1000', { maxHp: 11000, hp: 11000 }],
  ['52,1,50,1', { ack: 1250 }],
  ['52,1,500,2,10', { ack: 1100 }],
  ['52,1,500,2,0', { ack: 1000 }],
  ['64,1,50', { _buff64Cnt: 1 }],
  ['65,10', { 65: 10 }],
])('buff %s changes its owner until the last one has left', (fx, state, notice) => {
  // The snapshot has to come before the first buff. For '3,1,60,40', 60 percent of an attack of
  // 1000 is 600, but the cap is 40 percent of the giver's 500: 200 are stolen, and buff value 1
  // falls to -200.
  const { battle, owner, ally, giver, add } = fight([fx]), before = stateOf(owner.info);
  const ofGiver = stateOf(giver.info), float = vi.spyOn(battle.floats, 'floatFontMsg');
  // One target makes '27,10,5' come to 10 + 5 * 1 = 15.
  owner.skill.addSkillTargets([ally]);
  const first = add(), one = stateOf(owner.info);
  expect(one).toEqual({ ...before, ...state });
  // Stealing also raises a notice over the giver, so the owner's own is picked out. Without one
  // `said` is undefined, like the `notice` that its table row lacks.
  const said = float.mock.calls.find(([, entity]) => entity === owner);
  expect(said && `${said[0]} ${said[2] === 1 ? 'up' : 'down'}`).toBe(notice);
  const second = add();
  // The older of two leaves first. A buff that put back what it had found, instead of taking away
  // its own share, would fail here, and sleep must go on while one is left.
  owner.buff.removeBuff(first);
  expect(stateOf(owner.info)).toEqual(one);
  owner.buff.removeBuff(second);
  expect(stateOf(owner.info)).toEqual(before);
  expect(stateOf(giver.info)).toEqual(ofGiver);
});

test('each effect type has its class', () => {
  for (let type = 0; type <= 65; type++) expect(BUFF_NAME[type], `${type}`).toBeDefined();
});

test('sums that come and go leave nothing behind', () => {
  // An attack of 333 gives shares of 2.331 and 0.0666, which binary fractions cannot hold.
  // `ValueBuff` rounds them to multiples of 1 / 2 ** 20, so the sums are exact and `toBe(0)` can
  // be asked for.
  const { owner, add } = fight(['46,1,0.7', '46,1,0.02'], { b: [{ Ack: 333 }] });
  const curses = [add(), add(1), add()];
  for (const one of curses) owner.buff.removeBuff(one);
  expect(owner.info.getBuffData(46)).toBe(0);
});

test('what takes all damage away leaves normal damage when it ends', () => {
  const { owner, giver, add } = fight(['2,3,10000', '2,3,2000']), { info } = owner;
  // `usual` is measured before `add` runs in the same statement. The first buff brings the factor
  // to 0, and a product that has become 0 could not be divided back to the 0.8 expected at the
  // end.
  const hurt = () => Formula.calcPhysicDamage(giver.info, info, 100), usual = hurt(), whole = add();
  expect(hurt()).toBeLessThan(1);
  add(1);
  owner.buff.removeBuff(whole);
  expect(hurt()).toBeCloseTo(0.8 * usual);
});

test('attack or defence that is stolen is the giver\'s; nothing else can be', () => {
  const { giver, add, owner } = fight(['3,1,30', '3,7,30']);
  add();
  expect(giver.info.getBuffData(1)).toBe(300);
  expect(add(1)).toBe(null);
  expect(owner.buff.getBuffNumByFxType(3)).toBe(1);
});

test('hit points stay below a ceiling and above a floor, whatever the most of them is', () => {
  const { owner, giver, add, hp } = fight(['38,1,50,1', '38,2,100', '38,2,1', '51,20', '38,2,6000']);
  const ceiling = add();
  expect(hp()).toBe(5000);
  const floor = add(1);
  // Of two floors the higher holds: he stops at 100, and can fall to 50 once that one has left,
  // with the floor of 1 still below.
  add(2);
  owner.reduceHP(giver.info, 1e6, Hurt.BUFF);
  expect([hp(), owner.info._isDied]).toEqual([100, false]);
  owner.buff.removeBuff(floor);
  owner.onHPChange(-50);
  expect(hp()).toBe(50);
  // Above the ceiling: the floor holds.
  const high = add(4);
  owner.onHeal(owner.info, 100);
  expect(hp()).toBe(6100);
  owner.buff.removeBuff(high);
  owner.buff.removeBuff(ceiling);
  const more = add(3);
  add(2);
  owner.onHeal(owner.info, 1e6);
  expect(hp()).toBe(12000);
  owner.buff.removeBuff(more);
  expect(hp()).toBe(10000);
});

test('who dies with fewer hit points than usual stays dead when they come back', () => {
  const { battle, owner, add, hp } = fight(['51,-50']);
  add();
  owner.onHPChange(-1e6);
  // The buff would last 5000, so after 2000 it is his death that has ended it and brought the
  // maximum back to 10000.
  pass(battle, 2000);
  expect([hp(), owner._isHidden, owner.info.getAttribute_f(Attr.MaxHp)]).toEqual([0, true, 10000]);
});

test('a twin loses no hit points in either body', () => {
  const twins = [{ twin: 1 as const }, { twin: 2 as const, objectId: '1_vice' }];
  const { battle, owner, add, hp } = fight(['49'], { a: twins }), shadow = battle.entityMgr.getTwin('1', true)!;
  const buff = add();
  // Both bodies draw on the same hit points: once the buff has gone, a loss by the shadow shows up
  // in the owner.
  shadow.onHPChange(-100);
  owner.onHPChange(-100);
  expect(hp()).toBe(10000);
  owner.buff.removeBuff(buff);
  shadow.onHPChange(-100);
  expect(hp()).toBe(9900);
});

test('stored damage bursts at the end, or at its cap and then with more', () => {
  const { battle, owner, ally, add, hp } = fight(['33,50,4', '33,50,5,40,1,100']);
  add();
  owner.buff.saveSkillHurt(100, 1);
  owner.buff.saveSkillHurt(300, 3);
  pass(battle, 5000);
  expect(hp()).toBe(10000 - 150);
  add(1, ally);
  // Half of 399 is 199.5, just under the cap of 200, so nothing bursts before the next 101 arrive.
  ally.buff.saveSkillHurt(399, 1);
  expect(hp(ALLY)).toBe(10000);
  ally.buff.saveSkillHurt(101, 2);
  // The cap of 200, and 1 percent of the hit points.
  expect(hp(ALLY)).toBe(10000 - 200 - 100);
});

test('guards take a part for their friend, and those alone who take it better', () => {
  const { owner, giver, ally, ids, hp } = fight(['42,40,50', '42,30']);
  owner.buff.addBuff(ally, ids[1]!);
  owner.reduceHPWithShare(giver.info, 1000, Hurt.SKILL);
  expect([hp(), hp(ALLY)]).toEqual([9300, 9700]);
  // Now 40 percent are taken off the owner, and the ally suffers half of those: 600 and 200. The
  // older guard of 30 percent adds nothing.
  owner.buff.addBuff(ally, ids[0]!);
  owner.reduceHPWithShare(giver.info, 1000, Hurt.SKILL);
  expect([hp(), hp(ALLY)]).toEqual([8700, 9500]);
});

test('backlash ends with its cap', () => {
  const { owner, add, hp } = fight(['47,10,1,2000']);
  add();
  owner.buff.checkBackBite(600);
  expect(hp()).toBe(9940);
  // A tenth of 600 is 60 again, but of the cap, 100 here, just 40 are left: 9940 - 40 = 9900.
  owner.buff.checkBackBite(600);
  expect([hp(), owner.buff.getBuffNumByFxType(47)]).toEqual([9900, 0]);
});

test('a drain takes rage at its end, and rewards the giver for a death', () => {
  const { battle, owner, ally, add, rage, ids } = fight(['59,100,901,300', '0'], { a: [{ curRage: 500 }, {}] });
  add();
  pass(battle, 5000);
  expect([rage(), owner.buff.isExistBuffById(ids[1]!)]).toEqual([400, true]);
  add(0, ally);
  ally.onHPChange(-1e6);
  pass(battle, 1000);
  expect([rage(GIVER), ally.buff.isExistBuffById(ids[1]!)]).toEqual([300, false]);
});

test('a heal modifier counts heals, not those at intervals, and acts on its side of a line', () => {
  const { owner, giver, ids, hp } = fight(['60,-50,2', '60,100'], { a: [{ curHP: 1000 }, {}] });
  owner.buff.addBuff(giver, ids[0]!);
  expect(owner.buff.getBuff60Val(100, true)).toBe(0);
  // Two heals are halved and the third is whole: 1000 + 50 + 50 + 100. Asking about a heal at
  // intervals has used up neither.
  for (let i = 0; i < 3; i++) owner.onHealEx(owner.info, 100);
  expect(hp()).toBe(1200);
  owner.buff.addBuff(giver, ids[1]!, false, [360]);
  owner._x = 360;
  owner.onHealEx(owner.info, 100);
  owner._x = 359;
  owner.onHealEx(owner.info, 100);
  expect(hp()).toBe(1500);
});

test('a passive that has kept back all it may takes its heal modifier along', () => {
  const { owner, add, hp } = fight(['60,-50'], { a: [{ curHP: 1000 }, {}] }), room = [10, 0], asked: number[] = [];
  // The fake passive answers 10 and then 0. Three heals of 100 bring 250, so 50 are kept back in
  // all, and after the 0 it is not asked again.
  add()._releationPassive = {
    setPassDataHeal(amount: number) {
      asked.push(amount);
      return room.shift();
    },
  } as never;
  for (let i = 0; i < 3; i++) owner.onHealEx(owner.info, 100);
  expect([hp(), asked]).toEqual([1250, [50, 50]]);
});

test('bombs explode one by one when they leave, three at once, but not when dispelled', () => {
  const { battle, owner, ally, add, hp } = fight(['61,200,20,3'], { a: [{}, {}] });
  ally._x = owner._x;
  ally._ry = owner._ry + 200;
  add();
  owner.buff.disperseBuffByType(2);
  expect(hp()).toBe(10000);
  add();
  add();
  expect(hp()).toBe(10000);
  // The third sets off all of them, each for 20 percent of the giver's 500: 3 * 100.
  add();
  expect([hp(), hp(ALLY), owner.buff.getBuffNumByFxType(61)]).toEqual([9700, 9700, 0]);
  ally._ry++;
  add();
  pass(battle, 5000);
  expect([hp(), hp(ALLY)]).toEqual([9600, 9700]);
});

test('damage becomes healing within a budget, and the rest is dropped', () => {
  const { owner, giver, add, hp } = fight(['64,1,50', '60,100'], { a: [{ curHP: 1000 }, {}] });
  add();
  add(1);
  owner.reduceHP(giver.info, 800, Hurt.SKILL);
  owner.reduceHP(giver.info, 200, Hurt.SKILL);
  expect(hp()).toBe(2000);
});

test('a field gives its buffs to who is near, looks again each second, and outlives a refresh', () => {
  const { battle, owner, ally, add, ids } = fight(['36,1,200,901,0,902', '0', '16,10'], {}, { IsAdd: 0 });
  const held = () => [ids[1]!, ids[2]!].map((id) => ally.buff.getBuffNumByID(id));
  ally._x = owner._x;
  ally._ry = owner._ry + 201;
  add();
  expect(held()).toEqual([0, 0]);
  // At 200 he is near enough, but the field has to look again first: nothing at 980, both buffs at
  // 1000.
  ally._ry--;
  pass(battle, 980);
  expect(held()).toEqual([0, 0]);
  pass(battle, 20);
  expect([held(), owner.buff.isExistBuffById(ids[1]!)]).toEqual([[1, 1], false]);
  // With `IsAdd` 0 this renews the field, and the ally must keep one of each buff, neither lost
  // nor doubled.
  add();
  expect(held()).toEqual([1, 1]);
  ally._ry++;
  pass(battle, 1000);
  expect(held()).toEqual([0, 0]);
  ally._ry--;
  pass(battle, 1000);
  expect(held()).toEqual([1, 1]);
  owner.buff.removeBuffByID(ids[0]!);
  expect(held()).toEqual([0, 0]);
});

test('an immunity to losses of rage that was never needed leaves a buff behind', () => {
  const { owner, add, ids } = fight(['53,1,901', '0']);
  // Nothing has tried to take rage before the removal, and that is why 901 appears.
  owner.buff.removeBuff(add());
  expect(owner.buff.isExistBuffById(ids[1]!)).toBe(true);
});
