import { beforeEach, expect, test, vi } from 'vitest';
import { Float } from '../BattlePort';
import { State } from '../component/StateMachineComponent';
import { type Field, field, fillTables, pass } from '../field';
import { eActType } from '../record/eActType';
import { BaseBuff, BuffType } from './BaseBuff';

const mark = { Type: 1, Fx: '0', EndPoint: '0' };
const harm = { ...mark, Type: 2, IsBreak: 1 };
const skill = { ShowConf: 'swing900', DamageType: 1, SelfFx: '1,1', SkillTarget: [1], AiTarget: [1], ReleaseScope: -1 };

beforeEach(() => {
  fillTables({
    BuffData: {
      900: mark,
      901: { ...mark, IsAdd: 1, MaxNum: 3 },
      902: { ...mark, MaxNum: 1 },
      903: { ...mark, Group: 3, Priority: 5 },
      904: { ...mark, Group: 3, Priority: 4 },
      905: { ...mark, Group: 3, Priority: 5 },
      910: { ...harm, Fx: '10', Kind: 2, IsCrtl: 1, IsUnable: 1, EndPoint: '2,1000' },
      911: { ...harm, Kind: 4, SubKind: 4 },
      912: { ...harm, IsCrtl: 1 },
      913: { ...harm, IsUnable: 1, IsAdd: 1 },
      914: { ...harm, IsBreak: 0, Kind: 4, SubKind: 4, BreakType: 7 },
      915: { ...mark, BreakType: 7 },
      920: { ...mark, IsAvoidCtrl: 1 },
      921: { ...mark, Fx: '57,1,4,2' },
      922: { ...mark, Fx: '57,0,4' },
      923: { ...mark, Fx: '55,10' },
      924: { ...mark, Fx: '53,1,900' },
      925: { ...mark, Fx: '53,0' },
      926: { ...mark, Fx: '63,30' },
      930: { ...mark, EndPoint: '4' },
      931: { ...mark, EndPoint: '5' },
      932: { ...mark, EndPoint: '6' },
      933: { ...mark, Fx: '5' },
      934: { ...mark, EndPoint: '2,2000|2,8000' },
      935: { ...mark, Fx: '53,1,935' },
    },
    HeroSkillData: { 900: skill },
    SkillShow: { swing900: { name: 'singleattack' } },
    HeroCfgData: { CardBuffIds: [900, 930, 931, 933], CardCount: 2, CardRate: 0 },
  });
});

/** Fighters who do nothing by themselves; buffs come to the first one, from the first enemy where nothing is said. */
function fight({ a = [{}], b = [{}], ...more }: Field = {}) {
  const idle = { ackMode: [], Def: 0 };
  const battle = field({ ...more, a: a.map((one) => ({ ...idle, ...one })), b: b.map((one) => ({ ...idle, ...one })) });
  const find = (id: number) => battle.entityMgr.getEntityByObjID(id)!, owner = find(1), enemy = find(a.length + 1);
  const { buff } = owner;
  return {
    battle, find, owner, enemy, buff,
    add: (...ids: number[]) => ids.map((id) => buff.addBuff(enemy, id)),
    held: () => {
      pass(battle, 1100);
      return buff.getAllBuffId();
    },
  };
}

test.each([
  ['the same again takes the place of the first', [900, 900], [900]],
  ['stacks up to the most', [901, 901, 901, 901], [901, 901, 901]],
  ['a refreshed one with a most of 1 stays', [902, 902], [902]],
  ['a group holds the higher priority', [903, 904], [903]],
  ['a group holds the newer of equals', [903, 905], [905]],
  ['an immunity to control', [920, 910, 912, 911], [920, 911]],
  ['an immunity keeps one off and is gone', [921, 911], []],
  ['a lasting immunity is asked first', [921, 922, 911, 911], [921, 922]],
  ['control that becomes healing', [923, 912], []],
  ['no row, no class', [999999], []],
])('%s', (_, ids, held) => {
  const { add, held: now } = fight();
  add(...ids);
  expect(now()).toEqual(held);
});

test('control that is kept off heals; an immunity to control is shown and leaves that for later', () => {
  const { owner, add, buff, battle } = fight({ a: [{ curHP: 5000 }] });
  const float = vi.spyOn(battle.floats, 'floatFontMsg');
  add(923, 920, 912);
  expect([owner.info._com._curHp, buff.getBuffNumByFxType(55)]).toEqual([5000, 1]);
  expect(float.mock.calls.map(([kind]) => kind)).toEqual([Float.IMMUNE]);
  buff.removeBuffByID(920);
  add(912);
  expect([owner.info._com._curHp, buff.getBuffNumByFxType(55), buff.isCtrlBuff()]).toEqual([6000, 0, false]);
});

test('resistance to control is what the giver does not break, and must beat the draw', () => {
  const { battle, buff, add } = fight({ a: [{ CtrlResist: 3000 }], b: [{ CtrlHit: 1000 }] });
  const draws = [0.19, 0.2];
  battle.random.next = () => draws.shift()!;
  expect(add(912, 912).map(Boolean)).toEqual([false, true]);
  expect(buff.isCtrlBuff()).toBe(true);
});

test('a stunned fighter drops his skill and acts again when the stun ends', () => {
  const { battle, owner, add } = fight({ a: [{ ackMode: [1], commonSkillId: [900] }] });
  while (!owner.skill.IsRunSkill()) battle.step();
  add(910);
  expect([owner.skill.IsRunSkill(), owner.state!.current, owner.isUnable()]).toEqual([false, State.STAND, true]);
  pass(battle, 980);
  expect(owner.skill.IsRunSkill()).toBe(false);
  pass(battle, 1000);
  expect(owner.isUnable()).toBe(false);
  expect(battle.record.createReport(true)!.cmd.flatMap(({ a }) => a).filter(([code]) => code === eActType.SKILL))
    .toHaveLength(2);
});

test('a buff tells of itself in order, and comes with what passives have laid ready', () => {
  const { battle, owner, enemy, buff } = fight(), log: unknown[] = [];
  for (const one of [owner, enemy]) {
    const tell = (type: number) => void log.push(`${one.info._objectId}:${type}`);
    one.triggerPassive = tell as typeof one.triggerPassive;
  }
  owner.info.setPassiveVar(68, { v1: [4, 7] });
  owner.info.setPassiveVar(15, { v1: [900, 901] });
  const stun = buff.addBuff(enemy, 910)!;
  expect(log.splice(0)).toEqual(['1:38', '1:16', '1:17', '2:40', '1:38', '1:16', '1:17', '1:38', '1:16', '1:17']);
  // The list of kinds was for that one alone.
  expect(buff.addBuff(enemy, 911, true)).toBeTruthy();
  expect(log.splice(0)).toEqual(['1:16']);
  buff.removeBuff(stun);
  expect([log, buff.getBuffNumByID(900)]).toEqual([['1:14'], 1]);
  battle.step();
  expect([buff.isExistBuffById(900), buff.isExistBuffById(901)]).toEqual([false, false]);
});

test('a bomb takes all of its id along, not what comes with it', () => {
  const { owner, buff, enemy } = fight();
  const init = vi.spyOn(BaseBuff.prototype, 'init').mockImplementation(function (this: BaseBuff) {
    if (this.id === 901 && buff.getBuffNumByID(901) === 1) buff.setBombFlag();
    return true;
  });
  buff.addBuff(enemy, 901);
  owner.info.setPassiveVar(15, { v1: [900] });
  buff.addBuff(enemy, 901);
  init.mockRestore();
  expect([buff.getBuffNumByID(901), buff.getBuffNumByID(900)]).toEqual([0, 1]);
});

test('dispels take what stops a fighter first, then what controls him, with all of its id', () => {
  const { buff, add, battle } = fight();
  add(911, 912, 913, 913, 914, 900);
  buff.disperseRand(1, BuffType.HARM);
  expect(battle.entityMgr.getEntityByObjID(1)!.info._unableBuffCnt).toBe(0);
  expect([911, 912, 913, 914].map((id) => buff.getBuffNumByID(id))).toEqual([1, 1, 0, 1]);
  buff.disperseRand(1, BuffType.HARM);
  expect([buff.isCtrlBuff(), buff.getNegativeBuffCnt(), buff.getBuffNumByType(BuffType.HARM)]).toEqual([false, 1, 2]);
  expect([buff.disperseBuffByParams(0, 4, 0), buff.disperseBuffByType(BuffType.HARM)]).toEqual([1, 0]);
});

test('a break type leaves together, unless it is asked not to', () => {
  const { buff, add } = fight();
  add(914, 915);
  buff.removeBuffByID(914, 1, false);
  expect(buff.isExistBuffById(915)).toBe(true);
  add(914);
  buff.removeBuffByKind(4);
  expect(buff.isExistBuffById(915)).toBe(false);
});

test('what ends with the giver, with the owner, with his skill, or never', () => {
  const { battle, owner, enemy, buff, held } = fight({ a: [{}, {}], b: [{}, {}] });
  const ally = battle.entityMgr.getEntityByObjID(4)!;
  for (const id of [900, 930, 931, 932]) buff.addBuff(enemy, id);
  buff.addBuff(ally, 930);
  buff.removeKeepupSkillBuff();
  expect(held()).toEqual([900, 931, 930]);
  owner.onHPChange(-1e6);
  pass(battle, 2000);
  ally.onHPChange(-1e6);
  pass(battle, 2000);
  expect([owner.info._jessicardCnt, buff.getBuffNumByID(930)]).toEqual([3, 1]);
  buff.addBuff(enemy, 910); // falls on a corpse
  battle.entityMgr.onEntityRelive(owner, 100, 0, '2');
  expect([owner.info._unableBuffCnt, held()]).toEqual([0, [931]]);
});

test('the last who taunts and lives is the one', () => {
  const { battle, enemy, buff } = fight({ b: [{}, {}] }), other = battle.entityMgr.getEntityByObjID(3)!;
  buff.addBuff(enemy, 933);
  expect(buff.getSneer()).toBe(enemy);
  buff.addBuff(other, 933);
  expect(buff.getSneer()).toBe(other);
  other.info._isDied = true;
  expect(buff.getSneer()).toBe(null);
});

test('rage is kept once or always, and a gain is cut once', () => {
  const { owner, add, buff } = fight({ a: [{ curRage: 500 }] }), rage = () => owner.info._com._curRage;
  add(924);
  expect([owner.onRageChange(-100), owner.onRageChange(-100), rage()]).toEqual([false, true, 400]);
  expect(buff.isExistBuffById(900)).toBe(false);
  add(924, 925);
  owner.onRageChange(-100);
  expect([rage(), buff.getBuffNumByFxType(53)]).toEqual([400, 2]);
  add(926);
  owner.onRageChange(100);
  owner.onRageChange(100);
  expect(rage()).toBe(570);
});

test('two ends by time share a clock that runs for both; a second is 60 steps', () => {
  const { battle, buff, add } = fight({ a: [{ Heal: 50, curHP: 5000 }] });
  add(934);
  pass(battle, 950);
  expect(buff.isExistBuffById(934)).toBe(true);
  pass(battle, 70);
  expect(buff.isExistBuffById(934)).toBe(false);
  pass(battle, 1980);
  expect(battle.entityMgr.getEntityByObjID(1)!.info._com._curHp).toBe(5150);
});

test('cards: those that he lacks, then the final one, then one of them lasts longer', () => {
  const { buff, held } = fight();
  for (let i = 0; i < 3; i++) buff.JessicaDrawaCard(false);
  expect([...held()].sort()).toEqual([900, 930, 931]);
  buff.JessicaDrawaCard(false);
  expect(buff.isExistBuffById(933)).toBe(true);
  for (const id of [900, 930, 931, 933]) buff.getBuffById(id)!._durationSteps = 1;
  buff.JessicaDrawaCard(true);
  expect([900, 930, 931].filter((id) => !buff.getBuffById(id)!._durationSteps)).toHaveLength(1);
});

test('a battle that is closed lets nothing act; a twin\'s second body takes nothing', () => {
  const { battle, buff, add, enemy } = fight({ a: [{}, { twin: 2, objectId: '1_vice' }] });
  expect(battle.entityMgr.getEntityByObjID('1_vice')!.buff.addBuff(enemy, 900)).toBe(null);
  const [held] = add(900), stop = vi.spyOn(held!, 'stop');
  battle.stop();
  expect([stop.mock.calls.length, buff.addBuff(enemy, 900)]).toEqual([0, null]);
});

test('a buff that gives itself when it is replaced comes once', () => {
  const { buff, add } = fight();
  add(935, 935);
  expect(buff.getBuffNumByID(935)).toBe(1);
});
