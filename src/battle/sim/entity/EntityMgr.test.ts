import { beforeEach, expect, test } from 'vitest';
import { eActType } from '../record/eActType';
import { field, fighter, fillTables, pass } from '../field';
import { Hurt } from './BaseEntity';

beforeEach(() => fillTables());

const ids = (list: readonly { info: { _objectId: string } }[]) => list.map(({ info }) => info._objectId).join(' ');

test('a side lists whole numbers first, rising, then the other ids as they came', () => {
  const battle = field({ a: ['b', 12, 'a', 3, '007', 4294967295].map((objectId) => ({ objectId })) });
  expect(ids(battle.entityMgr.getOneSide(false))).toBe('3 12 b a 007 4294967295');
  expect(battle.entityMgr.getEntityByObjID('12')).toBe(battle.entityMgr.getEntityByObjID(12));
});

test('an assist takes the place of the first who falls, and the battle goes on', () => {
  const assist = fighter({ objectId: 'help', posId: 6, isAssist: true });
  const battle = field({ a: [{ posId: 4 }, { posId: 2 }], assistA: [assist] }), { entityMgr } = battle;
  const [fallen, other] = entityMgr.getOneSide(false);
  fallen!.onHPChange(-1e6);
  pass(battle, 2000);
  const joined = entityMgr.getEntityByObjID('help')!;
  expect(joined.info._posId).toBe(4);
  expect(ids(entityMgr.getOneSide(false))).toBe('2 help');
  entityMgr.onEntityRelive(fallen!, 100, 0, '2');
  expect(fallen!.info._isDied).toBe(true);

  other!.onHPChange(-1e6);
  joined.onHPChange(-1e6);
  pass(battle, 5000);
  expect([battle.isEnd, battle.result]).toEqual([true, 0]);
  expect(entityMgr.getStateInfos(1)).toMatchObject({ 1: { hp: 0 }, 2: { hp: 0 }, help: { hp: 0 } });
});

test('a fallen fighter comes back with both parts of hit points, credited to who brought him back', () => {
  const battle = field({ a: [{ posId: 1 }, { posId: 2 }] }), { entityMgr, stat } = battle;
  const fallen = entityMgr.getEntityByObjID(1)!;
  fallen.onHPChange(-1e6);
  pass(battle, 2000);
  expect(ids(entityMgr.getOneSide(false))).toBe('2');
  entityMgr.onEntityRelive(fallen, 300, 200, '2');
  expect(ids(entityMgr.getOneSide(false))).toBe('1 2');
  expect([fallen.info._com._curHp, fallen.info._isDied, fallen._isHidden]).toEqual([500, false, false]);
  expect(stat.get('2')!.Heal).toBe(500);
});

test('damage is counted whole, rounded away from 0 and capped; a kill gives rage', () => {
  const battle = field(), { entityMgr, stat } = battle;
  const [own] = entityMgr.getOneSide(false), [other] = entityMgr.getOneSide(true);
  expect(other!.reduceHP(own!.info, 10.2, Hurt.SKILL)).toBe(false);
  expect(other!.info._com._curHp).toBe(9989);
  other!.info._limitHurt = 300;
  other!.reduceHP(own!.info, 1000, Hurt.SKILL);
  expect(other!.info._com._curHp).toBe(9689);
  other!.reduceHP(own!.info, 100.0000000001, Hurt.SKILL);
  expect(other!.info._com._curHp).toBe(9589);
  expect([stat.get('1')!.OutPut, stat.get('2')!.BeHit]).toEqual([1111, 1111]);
  other!.info._limitHurt = 0;
  expect(other!.reduceHP(own!.info, 1e6, Hurt.SKILL)).toBe(true);
  expect([other!.info._com._curHp, own!.info._com._curRage]).toEqual([0, 200]);
});

test('the densest place is between those who stand together', () => {
  const battle = field({ b: [{ posId: 1 }, { posId: 2 }, { posId: 3 }] }), { entityMgr } = battle;
  const [own] = entityMgr.getOneSide(false), [a, b, c] = entityMgr.getOneSide(true);
  for (const [one, x, y] of [[a, 500, 700], [b, 560, 700], [c, 300, 1200]] as const) {
    one!._x = x;
    one!._y = one!._ry = y;
  }
  // Both crossings of the circles around them; the one nearer to the fighter.
  own!._y = 900;
  expect(entityMgr.getDensePos(own!, 50)).toMatchObject({ x: 530, y: 740, count: 2 });
  expect(entityMgr.getDensePos(own!, 10)).toEqual({ x: a!._x, y: a!._y });
});

test('records name fighters by short keys, but an assist that joins by its id', () => {
  const assist = fighter({ objectId: 'help', posId: 6, isAssist: true });
  const battle = field({ assistA: [assist], a: [{ posId: 5 }] });
  battle.entityMgr.getEntityByObjID(1)!.onHPChange(-1e6);
  pass(battle, 2000);
  const report = battle.record.createReport(false)!, acts = report.cmd.flatMap((entry) => entry.a);
  expect(report.s2lMap).toEqual({ a50: '1', b10: '2', xa60: 'help' });
  expect(acts).toContainEqual([eActType.HP, 'a50', 0, 0, 10000]);
  expect(acts).toContainEqual([eActType.ASSIST, false, 5, 'help']);
});

test('an assist who is left alone joins at the start, and can be beaten', () => {
  const assist = fighter({ objectId: 'help', isMonster: true, posId: 6, isAssist: true, MaxHp: 100 });
  const battle = field({ b: [], assistB: [assist] });
  expect(ids(battle.entityMgr.getOneSide(true))).toBe('help');
  battle.play();
  expect(battle.result).toBe(1);
});

test('two bodies with the same hit points are killed once', () => {
  const battle = field({ b: [{ objectId: 't', twin: 1, MaxHp: 900 }, { objectId: 't_vice', twin: 2, MaxHp: 900 }] });
  const { info } = battle.entityMgr.getEntityByObjID(1)!;
  const kills = battle.entityMgr.getOneSideList(true).map((body) => body.reduceHP(info, 1000, Hurt.SKILL));
  expect(kills).toEqual([true, false]);
});

test('the last one of a side who is saved while he falls fights on', () => {
  fillTables({ BuffData: { 900: { Type: 1, Fx: '38,2,1,0', EndPoint: '2,3000' } } });
  const battle = field({ a: [{ MaxHp: 500 }], b: [{ Ack: 2000 }] }), [hero] = battle.entityMgr.getOneSide(false);
  while (!battle.entityMgr.isOneSideAllDie()) battle.step();
  hero!.buff.addBuff(hero!, 900);
  battle.play();
  expect(battle.isFinish).toBe(true);
});
