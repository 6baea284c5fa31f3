/*
 * Plays skills in a simulated battle with tables of its own and checks when they strike, pause the
 * battle, end or are broken off. Before each test the tables and actions are filled; arena then
 * sets up fighters who do nothing by themselves, the test casts through their skill component, and
 * pass lets milliseconds go by. Results are read from lost health, states, the pause and the
 * recorded acts. The times in the tests follow from the frames, GodTime and AttBlank below, so
 * changing one of these moves the moments at which the tests look.
 */
import { beforeEach, expect, test } from 'vitest';
import { trouble } from '../../../engine/core/Clock';
import type { Battle } from '../Battle';
import { State } from '../component/StateMachineComponent';
import { BaseEntity } from '../entity/BaseEntity';
import { field, type Field, fighter, fillTables, pass } from '../field';
import { Trigger } from '../passive/triggers';
import { eActType } from '../record/eActType';
import { DBConfig } from '../rows/DBConfig';

const plain = {
  ShowConf: 'a900', DamageType: 1, SelfFx: '1,100', SkillTarget: [2, 0], AiTarget: [2, 0], ReleaseScope: -1,
};
/**
 * Effect 4 gives 50 rage back to the caster, so a paid cast costs 550 in the end.
 */
const rage = { ...plain, ShowConf: 'r900', NeedRage: 600, SelfFx: '1,100|4,50' };
const hit = { HitEff1: [[2, 100]] };
const hits = { HitEff1: [[2, 100]], HitEff2: [[2, 100]] };

/** In frames: an attack that strikes twice, and a rage skill that winds up for one second. */
const actions = {
  singleattack: { duration: 60, events: [{ name: 'hit1', frame: 10 }, { name: 'hit2', frame: 30 }] },
  attack1: { duration: 120, events: [{ name: 'jump', frame: 5 }, { name: 'hit1', frame: 100 }] },
  attack: { duration: 30, events: [{ name: 'hit1', frame: 10 }] },
  bigskill: { duration: 90, events: [{ name: 'shake1', frame: 60 }, { name: 'hit1', frame: 62 }] },
};
/**
 * The milliseconds of the 30 frames of "baoqi" below; they pass before the action of a rage skill
 * begins.
 */
const BURST = 500;

beforeEach(() => {
  // Whatever is reported as trouble is thrown instead, so that it fails the test.
  trouble.report = (error) => { throw error; };
  fillTables({
    SkillShow: {
      a900: { name: 'singleattack' }, s900: { name: 'attack', attack: [{ res: 'x' }] }, r900: { name: 'bigskill' },
      again900: { name: 'bigskill', headType: 1, headCircleTimes: 2 },
      shot900: { name: 'attack', attack: [{ res: 'x', time: 400 }] },
      still900: {}, j900: { name: 'attack1' },
    },
    HeroSkillData: {
      900: { ...plain, AttBlank: 700 },
      901: { ...plain, ShowConf: 's900' },
      902: rage,
      903: { ...rage, ShowConf: 'again900' },
      904: { ...plain, IsBreak: 1 },
      905: { ...plain, ShowConf: 's900', SpecialFx: '3,900,2,3' },
      906: { ...plain, ShowConf: 'shot900' },
      907: { ...plain, ShowConf: 'still900' },
      908: {
        ...plain, IsHeal: 1, FxTarget: [27], Fx: '2,100|3,0,1,2,900|4,0,1,1,900|8,0,900,1|9,10,0,5',
        Buff1: 900, BuffChance1: 100, BuffTarget1: [7], Buff2: 900, BuffChance2: 100, BuffTarget2: [2, 0], BuffTime2: 2,
      },
      910: { ...plain, ReleaseScope: 120, SelfFx: '1,1|4,60' },
      911: { ...plain, ShowConf: 'j900', SpecialFx: '11,1000,50' },
      909: { ...plain, FxTarget: [25, 9], Fx: '7,0,10,100,0,0' },
    },
    SkillHitEff: {
      900: hits, 901: hit, 902: hit, 903: hit, 904: hits, 905: hits, 906: hit,
      907: { ...hits, GodTime: [100, 200] }, 908: hits, 909: hits, 910: hits, 911: hits,
    },
    BuffData: { 900: { Type: 1, Fx: '0', EndPoint: '2,100000', IsAdd: 1 } },
  });
  const ofEffects = { baoqi: { baoqi: { duration: 30, events: [] } } };
  // Skeleton 901 has an attack without events, so its hits must come from something other than the
  // action.
  DBConfig.init({ 900: actions, 901: { attack: { duration: 30, events: [] } } }, ofEffects);
});

/** A battle in which only the test casts. Who is struck loses 1000. */
function arena({ a = [{}], b = [{}], ...more }: Field = {}) {
  // An empty ackMode leaves the fighters without a rotation, and the large health lets them
  // outlive the hits.
  const idle = { model: '900', ackMode: [], Def: 0, MaxHp: 100000, RageEx: 9000 };
  const all = (side: typeof a) => side.map((one) => ({ ...idle, ...one }));
  const battle = field({ ...more, a: all(a), b: all(b) });
  const find = (id: number) => battle.entityMgr.getEntityByObjID(id)!;
  // This holds only for fighters who start with the full 100000, so a test must not give another
  // MaxHp.
  return { battle, find, caster: find(1), lost: (id: number) => 100000 - find(id).info._com._curHp };
}

const acts = (battle: Battle, code: number) => {
  return battle.record.createReport(true)!.cmd.flatMap(({ a }) => a).filter(([one]) => one === code);
};

test('a rage skill is paid, winds up while all others stand still, and strikes when they go on', () => {
  // Numbers run through side a first, so with two fighters there the enemy is 3.
  const { battle, caster, find, lost } = arena({ a: [{ curRage: 1000 }, {}] });
  // Its hits are due at about 167 and 500 ms, and the pause begins at 100, so both must wait for
  // the wind-up to end.
  find(2).skill.runSkill(900, 1, false);
  pass(battle, 100);
  caster.skill.runSkill(902, 3, false);
  expect(caster.info._com._curRage).toBe(1000 - 600 + 50);
  const left = battle._realTime;
  // The burst and 60 frames up to "shake1" take 1500 ms; this looks 50 ms before their end, and
  // the next step goes 100 ms past it.
  pass(battle, BURST + 950);
  expect([battle.isPause, caster.state!.current, lost(3), battle._realTime]).toEqual([true, State.RAGE, 0, left]);
  pass(battle, 150);
  expect([battle.isPause, lost(3) > 0]).toEqual([false, true]);
  pass(battle, 1000);
  // Two hits of the friend and one of the rage skill, 1000 each.
  expect([lost(3), caster.skill.IsRunSkill(), caster.state!.current]).toEqual([3000, false, State.STAND]);
  expect(acts(battle, eActType.MASK).map(([, on]) => on)).toEqual([true, false]);
});

test('of two who wind up the second one ends it, and an inserted rage skill is free', () => {
  const { battle, caster, find, lost } = arena({ a: [{ curRage: 700 }, { curRage: 700 }] });
  caster.skill.runSkill(902, 3, true);
  pass(battle, 300);
  find(2).skill.runSkill(902, 3, false);
  expect([caster, find(2)].map(({ info }) => info._com._curRage)).toEqual([750, 150]);
  // This is 1700 ms after the first cast: the first wind-up ended at 1500, the second lasts until
  // 1800, and the first skill may not strike before that.
  pass(battle, BURST + 900);
  expect([battle.isPause, caster.info._isWindup, lost(3)]).toEqual([true, false, 0]);
  pass(battle, 500);
  expect([battle.isPause, lost(3)]).toEqual([false, 2000]);
});

test('an opening can play again; then the wind-up lasts as long as the action, and its hits come after it', () => {
  const { battle, caster, lost } = arena();
  caster.skill.runSkill(903, 3, true);
  // The burst takes 500 ms, the repeated opening 1000 and the whole action 1500, so the pause ends
  // at 3000; this looks at 2900 and then at 3100.
  pass(battle, BURST + 1000 + 1400);
  expect([battle.isPause, lost(2)]).toEqual([true, 0]);
  pass(battle, 200);
  expect([battle.isPause, lost(2), caster.skill.IsRunSkill()]).toEqual([false, 1000, false]);
});

// The first time falls within the burst, the second within the action that follows it.
test.each([200, BURST + 300])('who is interrupted or struck dead after %i ms of winding up holds nobody up', (ms) => {
  const { battle, caster, find, lost } = arena({ a: [{}, {}] });
  caster.skill.runSkill(902, 3, true);
  pass(battle, ms);
  expect(caster.skill.interrCurSkill()).toBe(true);
  expect([battle.isPause, battle.entityMgr.isWinguping()]).toEqual([false, false]);
  find(2).skill.runSkill(902, 3, true);
  pass(battle, ms);
  // More than all the health, so he dies in the middle of his wind-up and his hit must never come.
  find(2).onHPChange(-1e6);
  pass(battle, 3000);
  expect([battle.isPause, battle.entityMgr.isWinguping(), lost(3)]).toEqual([false, false, 0]);
});

test('the next skill waits for its time at the speed of the fighter; some skills cannot be interrupted', () => {
  const { battle, caster, lost } = arena({ a: [{ Haste: 40 }] }), { skill } = caster;
  skill.runSkill(900, 1, false);
  pass(battle, 300);
  expect([skill.interrCurSkill(), skill.IsRunSkill(), skill.IsSkillCD()]).toEqual([true, false, true]);
  // The 700 of AttBlank lasts 500 ms at speed 1.4 and counts from the interruption at 300, so it
  // is over at 800. This looks at 780, then at 820.
  pass(battle, 480);
  expect(skill.IsSkillCD()).toBe(true);
  pass(battle, 40);
  // Only the first hit came, at about 119 ms; the second was due at about 357, after the
  // interruption.
  expect([skill.IsSkillCD(), lost(2)]).toEqual([false, 1000]);
  skill.runSkill(904, 1, false);
  expect([skill.interrCurSkill(), skill.IsRunSkill()]).toEqual([false, true]);
});

test('stacks of a buff add hits and are spent', () => {
  const { battle, caster } = arena(), { skill, buff } = caster;
  for (let i = 0; i < 5; i++) buff.addBuff(caster, 900);
  skill.runSkill(905, 2, false);
  // Five stacks raise the 2 hit points of the table to 7, and casting has already used them up.
  expect([skill.getHitPointCnt(), buff.getBuffNumByID(900)]).toEqual([7, 0]);
  pass(battle, 20);
  expect(acts(battle, eActType.HITPOINT)).toEqual([[eActType.HITPOINT, '1', 7]]);
});

test('the first hit heals, dispels, removes and gives in this order, the last one gives the rest', () => {
  const { battle, caster, find } = arena({ a: [{}, {}] }), log: string[] = [], other = find(2), target = find(3);
  const spy = (who: string, object: object, ...names: string[]) => {
    for (const name of names) {
      const fn = (object as Record<string, (...args: unknown[]) => unknown>)[name]!;
      // The wrapper becomes the object's own method and logs before it calls the real one, so
      // calls that the object makes on itself are logged too, in the order in which they begin.
      Object.assign(object, { [name]: (...args: unknown[]) => (log.push(`${who} ${name}`), fn.apply(object, args)) });
    }
  };
  for (const [who, one] of [['caster', caster], ['friend', other], ['enemy', target]] as const) {
    spy(who, one, 'onHeal', 'onHealEx', 'reduceHP');
    spy(who, one.buff, 'addBuff', 'disperseRand', 'removeBuffByID');
    const raise = one.triggerPassive;
    // Triggers arrive as numbers, so the name is looked up by value; only those that tell the
    // order of a skill are logged, as others would clutter the list.
    one.triggerPassive = ((type: number, ...facts: never[]) => {
      const name = Object.entries(Trigger).find(([, value]) => value === type)![0];
      if (/CAST|HEAL|ATTACK$|SKILL_END/.test(name)) log.push(`${who} ${name}`);
      (raise as (type: number, ...facts: never[]) => void).call(one, type, ...facts);
    }) as typeof one.triggerPassive;
  }
  caster.skill.runSkill(908, 1, false);
  pass(battle, 1000);
  // Everything up to the first "caster addBuff" belongs to the first hit. The second deals damage
  // again and gives the enemy the buff whose BuffTime is 2.
  expect(log).toEqual([
    'caster CAST', 'friend onHeal', 'friend HEALED', 'caster HEAL_SKILL', 'friend disperseRand', 'friend addBuff',
    'friend removeBuffByID', 'friend onHealEx', 'friend onHeal', 'caster ATTACK', 'enemy reduceHP', 'caster addBuff',
    'caster ATTACK', 'enemy reduceHP', 'enemy addBuff', 'caster SKILL_END',
  ]);
});

test('a skill brings the dead back, but not who has come back meanwhile', () => {
  const { battle, caster, find } = arena({ a: [{}, {}, {}] }), [, second, third] = [1, 2, 3].map(find);
  for (const one of [second!, third!]) one.onHPChange(-1e6);
  pass(battle, 2000);
  caster.skill.runSkill(909, 1, false);
  // He comes back between the cast and the first hit at about 167 ms, so the skill finds him alive
  // when it strikes.
  battle.entityMgr.onEntityRelive(third!, 50000, 0, '1');
  pass(battle, 300);
  // 11000 is 10 percent of 100000 and 1000 more; the other keeps the 50000 with which he came
  // back.
  expect([second, third].map((one) => one!.info._com._curHp)).toEqual([11000, 50000]);
});

test('a projectile is a whole hit point when it arrives; a skill without an action strikes at once', () => {
  const { battle, caster, lost } = arena({ a: [{ model: '901' }] });
  caster.skill.runSkill(906, 2, false);
  // The projectile flies for 400 ms, so nothing may be lost yet.
  pass(battle, 350);
  expect(lost(2)).toBe(0);
  pass(battle, 250);
  expect(lost(2)).toBe(1000);
  caster.skill.runSkill(907, 1, false);
  // Without a name in its show there is no action to wait for: both hits land within the call and
  // the skill is over.
  expect([lost(2), caster.skill.IsRunSkill()]).toEqual([3000, false]);
});

test('he leaps to where most stand, in replays too, where no hit counts', () => {
  for (const isRecordFight of [false, true]) {
    // The state of the random numbers is kept from before the leap, to show later that a replay
    // draws none.
    const { battle, caster, find, lost } = arena({ b: [{}, {}, {}], isRecordFight }), { state: draws } = battle.random;
    [[150, 700], [600, 700], [660, 700]].forEach(([x, y], i) => Object.assign(find(i + 2), { _x: x, _y: y, _ry: y }));
    Object.assign(caster, { _x: 100, _y: 720, _ry: 720 });
    // In a replay the skill is only set and its state entered, without runSkill, which would cast
    // it for real.
    if (isRecordFight) {
      caster.skill.setSkillConf(911, 1);
      caster.state!.changeState(State.SKILL, ['attack1']);
    } else caster.skill.runSkill(911, 1, false);
    pass(battle, 300);
    expect(caster._x).toBeGreaterThan(250);
    expect(caster._x).toBeLessThan(500);
    pass(battle, 1500);
    // 630 is the middle between 600 and 660, where two stand; the one at 150 stands alone and is
    // not struck.
    expect([caster._x, caster._y, caster._ry]).toEqual([630, 740, 740]);
    expect([lost(2), lost(3)]).toEqual([0, isRecordFight ? 0 : 1000]);
    if (isRecordFight) expect(battle.random.state).toBe(draws);
  }
});

test('a spirit strikes at the times of the table, but waits while somebody winds up', () => {
  const { battle, caster, lost } = arena();
  const elf = new BaseEntity(battle, {
    ...fighter({ objectId: 'elf', Ack: 500 }), isElf: true, elfCmnSkill: [907], elfAwakeSkill: [], isLock: false,
  });
  expect(elf.skill.runElfSkill(907)).toBe(true);
  // GodTime gives 100 and 200 ms from the cast, so one hit of 500 has landed and the other is 50
  // ms away.
  pass(battle, 150);
  expect(lost(2)).toBe(500);
  caster.skill.runSkill(902, 3, true);
  pass(battle, 1000);
  expect(lost(2)).toBe(500);
  // The wind-up ends after 1500 ms; then the second hit of 500 and the rage hit of 1000 join the
  // first 500.
  pass(battle, 550);
  expect(lost(2)).toBe(2000);
  expect(elf.skill.runElfSkill(900)).toBe(false);
});

test('a hero walks into range and casts his rotation in order, and his rage skill as soon as he can pay', () => {
  const { battle, caster, find } = arena({
    a: [{ ackMode: [910, 901], skillList: [901], rageSkillId: [902], curRage: 490 }], b: [{ ackMode: [910], posId: 4 }],
  });
  const start = caster._x, other = find(2);
  // Runs until the first pause, which is the wind-up of the hero's rage skill.
  while (!battle.isPause) battle.step();
  // While the hero winds up, the enemy's place, state and own clock must all stand still.
  const place = [other._x, other.state!.current, other.timer!.time];
  while (battle.isPause) {
    expect([other._x, other.state!.current, other.timer!.time]).toEqual(place);
    battle.step();
  }
  pass(battle, 3000);
  expect(caster._x).toBeGreaterThan(start);
  const cast = acts(battle, eActType.SKILL).filter(([, who]) => who === 'a10').map(([, , id]) => id);
  // 910 gives 60 rage: 490 becomes 550 and, the second time, 610, which pays the 600 of 902. The
  // rotation then goes on with 901, where it was broken off.
  expect(cast.slice(0, 6)).toEqual([910, 901, 910, 902, 901, 910]);
});
