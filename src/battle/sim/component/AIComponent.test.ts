/*
 * Runs small battles and reads from their record which skills the fighters chose by themselves,
 * and when. A test builds a field, sets its fighters on exact spots with `at`, changes rage, buffs
 * or flags, lets time pass, and compares what `casts` finds. Distances decide much of it: a
 * fighter out of reach walks first, so the spots are part of each expectation that names a first
 * skill.
 */
import { beforeEach, expect, test } from 'vitest';
import { trouble } from '../../../engine/core/Clock';
import type { Battle } from '../Battle';
import { eActType } from '../record/eActType';
import { field, fighter, fillTables, pass } from '../field';
import { State } from './StateMachineComponent';

const skill = {
  ShowConf: 'cut900', DamageType: 1, ReleaseScope: 100, AttBlank: 100, SkillTarget: [4], AiTarget: [2, 0],
};

beforeEach(() => {
  // An error handed to `trouble` is thrown on, so that it fails the test instead of being merely
  // reported.
  trouble.report = (error) => { throw error; };
  // 901 reaches 100 and 904 reaches 150, which the spots in the tests rely on. 905 names 911 as
  // the stack it counts, two as the number it needs, and 901 as what it then becomes.
  fillTables({
    SkillShow: { cut900: { name: 'singleattack' }, spin900: { name: 'attack' }, big900: { name: 'bigskill' } },
    HeroSkillData: {
      901: skill,
      902: { ...skill, ShowConf: 'spin900' },
      903: { ...skill, ShowConf: 'big900', NeedRage: 1000, ReleaseScope: -1, IsBreak: 1 },
      904: { ...skill, ShowConf: 'big900', NeedRage: 1000, ReleaseScope: 150 },
      905: { ...skill, ShowConf: 'spin900', SpecialFx: '1,2,0,911,0,901' },
    },
    SkillHitEff: { 901: { HitEff1: [[2, 1]] }, 902: { HitEff1: [[2, 1]] }, 903: { HitEff1: [[2, 1]] } },
    BuffData: {
      910: { Type: 2, Kind: 910, Fx: '5', EndPoint: '2,60000' },
      911: { Type: 1, Kind: 911, Fx: '0', EndPoint: '2,60000', IsAdd: 1 },
    },
  });
});

/**
 * With so many hit points nobody dies halfway. The rotation holds 901 twice, so its wrap shows as
 * two of them in a row.
 */
const hero = { MaxHp: 1e9, ackMode: [901, 902, 901], skillList: [902, 905], commonSkillId: [901], rageSkillId: [903] };
/** Somebody who does nothing. */
const dummy = { MaxHp: 1e9, ackMode: [], commonSkillId: [] };

/** The skills that a fighter has begun, with their types. */
const casts = (battle: Battle, key = 'a10') => {
  // An act lists its type, the fighter's key and the skill id. The key 'a20' is the fighter of
  // side a with `posId` 2.
  const acts = battle.record.createReport(true)!.cmd.flatMap(({ a }) => a);
  return acts.filter((act) => act[0] === eActType.SKILL && act[1] === key).map((act) => act[2]);
};

const at = (battle: Battle, id: number, x: number, y: number) => {
  const one = battle.entityMgr.getEntityByObjID(id)!;
  one._x = x;
  one._y = one._ry = y;
  return one;
};

test('he walks into range, casts his rotation in order, and his rage skill while all others stand still', () => {
  // A rage of 900 is 100 short of what 903 costs, so the first part sees the rotation alone. He
  // stops at 300, the reach of 100 before the enemy at 400.
  const battle = field({ a: [{ ...hero, curRage: 900 }], b: [dummy, { ...dummy, ackMode: [901] }] });
  const own = at(battle, 1, 100, 700), walker = at(battle, 3, 700, 700);
  at(battle, 2, 400, 700);
  pass(battle, 100);
  expect([own.state!.current, casts(battle)]).toEqual([State.MOVE, []]);
  pass(battle, 3900);
  expect(own._x).toBe(300);
  expect(casts(battle).slice(0, 5)).toEqual([901, 902, 901, 901, 902]);

  own.onRageChange(100);
  // The walker is set back so that he has a way to go again; otherwise his standing still would
  // prove nothing about the pause.
  at(battle, 3, 700, 700);
  pass(battle, 50);
  const { _x: x } = walker, count = casts(battle).length;
  expect(casts(battle).at(-1)).toBe(903);
  expect(own.info._com._curRage).toBe(0);
  pass(battle, 300);
  expect([walker._x, battle.isPause]).toEqual([x, true]);
  pass(battle, 3000);
  expect(battle.isPause).toBe(false);
  expect(walker._x).not.toBe(x);
  // The rotation goes on where it was.
  const all = casts(battle).filter((id) => id !== 903);
  // `count` includes the 903 that is filtered out here, so at least two more skills of the
  // rotation must have followed.
  expect(all.length).toBeGreaterThan(count);
  expect(all).toEqual(all.map((_, i) => hero.ackMode[i % 3]));
});

test.each<[string, object, (battle: Battle) => void, unknown[]]>([
  ['a monster or an auto battle casts at full rage', {}, () => {}, [903]],
  ['a player taps when he likes', { isAuto: false }, () => {}, [901]],
  ['silence leaves the normal attack', {}, ({ entityMgr }) => {
    // Both counters are set, since one alone would silence just one kind of skill. The inserted
    // 902 must be passed over too.
    const { info } = entityMgr.getEntityByObjID(1)!;
    info._slienceRageCnt = info._slienceSkillCnt = 1;
    info._insertSkills.push(902);
  }, [901]],
  ['an inserted skill comes before the rotation', { isAuto: false }, ({ entityMgr }) => {
    entityMgr.getEntityByObjID(1)!.info._insertSkills.push(902);
  }, [902]],
  ['an inserted skill that does not exist holds nobody up', { isAuto: false }, ({ entityMgr }) => {
    entityMgr.getEntityByObjID(1)!.info._insertSkills.push(999);
  }, [901]],
  ['a taunted fighter forgets his rage', {}, ({ entityMgr }) => {
    entityMgr.getEntityByObjID(1)!.buff.addBuff(entityMgr.getEntityByObjID(2)!, 910);
  }, [901]],
])('%s', (_, options, prepare, expected) => {
  const battle = field({ a: [{ ...hero, curRage: 1000 }], b: [dummy], ...options });
  at(battle, 1, 300, 700);
  at(battle, 2, 400, 700);
  prepare(battle);
  pass(battle, 100);
  expect(casts(battle)).toEqual(expected);
});

test('a tap casts at once, and costs the rage', () => {
  const battle = field({ a: [{ ...hero, curRage: 1000 }], b: [dummy], isAuto: false });
  pass(battle, 1000);
  expect(battle.entityMgr.getEntityByObjID(1)!.info._isRunRageState).toBe(true);
  battle.command({ do: 'rage', objectId: '1' });
  // The second tap comes before any step has run, and must not lead to a second cast.
  battle.command({ do: 'rage', objectId: '1' });
  pass(battle, 20);
  expect(casts(battle).filter((id) => id === 903)).toEqual([903]);
});

test('a rage skill out of reach is not ready, and he walks on', () => {
  const battle = field({ a: [{ ...hero, curRage: 1000, rageSkillId: [904] }], b: [dummy] });
  const own = at(battle, 1, 100, 700);
  at(battle, 2, 400, 700);
  pass(battle, 100);
  // The enemy is 300 away and 904 reaches 150, so full rage alone does not make him ready. Later
  // 904 is his first cast, because he comes within 150 before he comes within 100.
  expect([own.info._isRunRageState, own.state!.current]).toEqual([false, State.MOVE]);
  pass(battle, 2000);
  expect(casts(battle)[0]).toBe(904);
});

test('two whose rage is full in the same step both cast, the one who has waited longer first', () => {
  const battle = field({ a: [hero, { ...hero, posId: 2 }], b: [dummy], isAuto: false });
  const [one, other] = battle.entityMgr.getOneSide(false);
  pass(battle, 100);
  other!.onRageChange(1000);
  pass(battle, 100);
  one!.onRageChange(1000);
  // Without auto both have held their full rage back. Switching it on makes them due in the same
  // step, and the last entry of the record shows their order.
  battle.command({ do: 'auto', on: true });
  battle.step();
  const acts = battle.record.createReport(true)!.cmd.at(-1)!.a;
  expect(acts.filter((act) => act[0] === eActType.SKILL)).toEqual([
    [eActType.SKILL, 'a20', 903, 3], [eActType.SKILL, 'a10', 903, 3],
  ]);
  pass(battle, 5000);
  expect(battle.isPause).toBe(false);
});

test('a confused fighter attacks the nearest friend whom skills may choose', () => {
  const friends = [2, 3, 4].map((posId) => ({ ...dummy, posId })), battle = field({ a: [hero, ...friends], b: [dummy] });
  // He is the nearest, 10 away, but skills may not choose him. Of the others, 50 and 200 away, the
  // one at 250 is expected.
  at(battle, 4, 290, 700).info._isSelect4Skill = false;
  const own = at(battle, 1, 300, 700);
  at(battle, 2, 100, 700);
  const friend = at(battle, 3, 250, 700);
  own.info._isDisorderBuff = true;
  pass(battle, 500);
  expect([casts(battle), own.skill.getBeHitEntitys()]).toEqual([[901], [friend]]);
});

test('with enough stacks a skill becomes another one, but not for who is taunted', () => {
  const battle = field({ a: [{ ...hero, ackMode: [905], commonSkillId: [905] }], b: [dummy] });
  const own = at(battle, 1, 300, 700);
  at(battle, 2, 400, 700);
  own.buff.addBuff(own, 911);
  pass(battle, 50);
  expect(casts(battle)).toEqual([905]);
  // The second stack completes the two that 905 asks for. The `slice` below skips the 905 cast
  // with a single stack.
  own.buff.addBuff(own, 911);
  pass(battle, 2000);
  expect(casts(battle).slice(1, 3)).toEqual([901, 901]);
  own.buff.addBuff(battle.entityMgr.getEntityByObjID(2)!, 910);
  pass(battle, 2000);
  expect(casts(battle).at(-1)).toBe(905);
});

test('who finds a friend in his place casts from a little too far away', () => {
  const battle = field({ a: [hero, { ...hero, posId: 2 }], b: [dummy] });
  at(battle, 3, 400, 700);
  at(battle, 1, 300, 700);
  pass(battle, 20);
  // He is 130 away from the enemy, beyond the reach of 100, and must cast without a step because
  // his friend already stands at 300.
  const second = at(battle, 2, 270, 700);
  pass(battle, 50);
  expect([casts(battle, 'a20'), second._x]).toEqual([[901], 270]);
});

test('some monsters jump to their first target instead of walking', () => {
  const battle = field({ a: [dummy], b: [{ ...hero, jumpFront: 1 }] });
  at(battle, 1, 100, 700);
  const own = at(battle, 2, 600, 800);
  pass(battle, 200);
  // Halfway through the jump `_y` is smaller than at either end, 800 and 700. He lands at 200, one
  // reach from the target and on its line.
  expect([own.state!.current, own._y < 700]).toEqual([State.JUMP, true]);
  pass(battle, 250);
  expect([own._x, own._y, own._ry]).toEqual([200, 700, 700]);
  expect(casts(battle, 'b10')).toEqual([901]);
});

test('an assist who waits casts nothing, whoever orders it', () => {
  const assist = fighter({ ...hero, objectId: 'help', posId: 6, isAssist: true, curRage: 1000 });
  const battle = field({ a: [dummy], b: [dummy], assistA: [assist], isAuto: false });
  // His rage is full and the order is given, so the empty list shows that waiting itself holds him
  // back.
  battle.command({ do: 'rage', objectId: 'help' });
  pass(battle, 100);
  expect(casts(battle, 'xa60')).toEqual([]);
});
