import { beforeEach, expect, test } from 'vitest';
import { trouble } from '../../../engine/core/Clock';
import type { Battle } from '../Battle';
import { silent } from '../BattlePort';
import { field, fillTables, pass } from '../field';
import { eActType } from '../record/eActType';
import { DBConfig } from '../rows/DBConfig';
import { State } from './StateMachineComponent';

const skill = {
  ShowConf: 'cut900', DamageType: 0, ReleaseScope: -1, AttBlank: 9000, SkillTarget: [4], AiTarget: [2, 0],
};
/** Hit points that say their number by shaking the screen. */
const shakes = (count: number) => {
  return Object.fromEntries(Array.from({ length: count }, (_, i) => [`HitEff${i + 1}`, [[5, i + 1]]]));
};

const still = { duration: 60, events: [] };
const events = (all: Record<string, number>) => Object.entries(all).map(([name, frame]) => ({ name, frame }));

beforeEach(() => {
  trouble.report = (error) => { throw error; };
  fillTables({
    SkillShow: {
      cut900: { name: 'singleattack', fly: { width: 100, height: 80, time: 500 } },
      spin900: { name: 'attack', attack: [{ res: 'spin' }] },
      bow900: { name: 'attack1', attack: [{ res: 'arrow', time: 1000 }] },
    },
    HeroSkillData: {
      901: skill,
      902: { ...skill, ShowConf: 'spin900', SpecialFx: '3,911,2,3' },
      903: { ...skill, ShowConf: 'spin900', SpecialFx: '7' },
      904: { ...skill, ShowConf: 'bow900' },
      905: skill,
      906: { ...skill, AttBlank: 100 },
      907: { ...skill, SpecialFx: '4,1200,0,0,100' },
      908: { ...skill, SpecialFx: '5,60,300,0' },
    },
    SkillHitEff: {
      901: shakes(1), 902: shakes(8), 903: { ...shakes(1), LoopTime: 400 }, 904: shakes(1), 905: { HitEff1: [[3, 0]] },
      906: shakes(1),
    },
    BuffData: {
      910: { Type: 2, Kind: 910, Fx: '10', EndPoint: '2,1000', IsUnable: 1, IsCrtl: 1 },
      911: { Type: 1, Kind: 911, Fx: '0', EndPoint: '2,60000', IsAdd: 1 },
    },
  });
  const common = { loading: still, run: still, dead: { duration: 30, events: [] }, up1: still, up2: still };
  DBConfig.init({
    900: {
      ...common,
      singleattack: { duration: 30, events: events({ hit1: 18 }) },
      attack: { duration: 60, events: events({ hit1: 10, hit2: 15, hit3: 20, s4: 25, hit4: 30, e4: 35, hit5: 50 }) },
      attack1: { duration: 30, events: [] },
    },
    901: { ...common, attack: { duration: 60, events: events({ c1: 10, hit1: 15, c2: 20 }) } },
  }, {});
});

const dummy = { model: '900', ackMode: [], commonSkillId: [] };

/** A hero at 300|700 who has one skill, and somebody at 400|700 who does nothing. */
function duel(skillId: number, more: object = {}, other: object = {}, port = silent) {
  const battle = field({ a: [{ model: '900', ackMode: [skillId], ...more }], b: [{ ...dummy, ...other }], port });
  const [own, target] = [1, 2].map((id) => battle.entityMgr.getEntityByObjID(id)!);
  own!._x = 300;
  target!._x = 400;
  for (const one of [own!, target!]) one._y = one._ry = 700;
  return { battle, own: own!, target: target! };
}

const struck = (battle: Battle) => {
  const acts = battle.record.createReport(true)!.cmd.flatMap(({ a }) => a);
  return acts.filter(([code]) => code === eActType.SHAKE).map(([, kind]) => kind);
};

test('a stunned hero drops his skill, and acts again when the stun ends', () => {
  const { battle, own, target } = duel(906);
  pass(battle, 200);
  expect(own.state!.current).toBe(State.ATTACK);
  own.buff.addBuff(target, 910);
  pass(battle, 900);
  expect([own.skill.IsRunSkill(), own.state!.current, struck(battle)]).toEqual([false, State.STAND, []]);
  pass(battle, 500);
  expect(struck(battle)).toEqual([1]);
});

test('a knock-up leads through its highest point to the ground, and leaves a boss where he is', () => {
  const { battle, target } = duel(905);
  pass(battle, 300 + 250);
  expect([target.state!.current, target._x, target._y, target._ry]).toEqual([State.FLY, 450, 620, 700]);
  pass(battle, 270);
  expect([target.state!.current, target._x, target._y, target._ry]).toEqual([State.STAND, 500, 700, 700]);

  const { battle: other, target: boss } = duel(905, {}, { isBoss: true });
  pass(other, 600);
  expect([boss.state!.current, boss._x, boss._y]).toEqual([State.STAND, 400, 700]);
});

test('who is killed in the air dies where he lands, and only once', () => {
  let deaths = 0;
  const { battle, own, target } = duel(905, {}, {}, { ...silent, onEntityDie: () => deaths++ });
  pass(battle, 400);
  target.reduceHP(own.info, 1e9, 0);
  target.state!.changeState(State.STAND);
  pass(battle, 200);
  expect([target.info._isDied, target.state!.current, deaths]).toEqual([true, State.FLY, 0]);
  pass(battle, 250);
  expect([target.state!.current, target._x, target._y, deaths]).toEqual([State.DIE, 500, 700, 1]);
  target.state!.changeState(State.STAND);
  pass(battle, 2000);
  expect([battle.isEnd, deaths]).toEqual([true, 1]);
});

test('who is killed asleep dies too', () => {
  const { battle, own, target } = duel(901);
  target.setSleepState(true);
  pass(battle, 100);
  expect(target.body!.isPaused).toBe(true);
  target.reduceHP(own.info, 1e9, 0);
  pass(battle, 1000);
  expect([battle.isEnd, battle.result]).toEqual([true, 1]);
});

test('pulls lift a target from his place and back to it, or bring him to the caster', () => {
  const { battle, target } = duel(907);
  pass(battle, 100 + 600);
  expect([target.state!.current, target._y < 500, target._ry]).toEqual([State.PULL_UP, true, 700]);
  pass(battle, 650);
  expect([target.state!.current, target._x, target._y]).toEqual([State.STAND, 400, 700]);

  const { battle: other, own, target: pulled } = duel(908);
  own._y = own._ry = 650;
  pass(other, 350);
  expect([pulled.state!.current, pulled._x, pulled._ry]).toEqual([State.STAND, 360, 650]);
});

test.each([[0, [1, 2, 3, 4, 8]], [7, [1, 2, 3, 4, 5, 6, 7, 8]]])('%i stacks make a cast of hits %o', (stacks, hits) => {
  const { battle, own } = duel(902);
  for (let i = 0; i < stacks; i++) own.buff.addBuff(own, 911);
  pass(battle, 3000);
  expect(struck(battle)).toEqual(hits);
});

test('a part of an action comes again until its time is over', () => {
  const { battle, own } = duel(903, { model: '901' });
  pass(battle, 1300);
  expect([struck(battle), own.skill.IsRunSkill()]).toEqual([[1, 1, 1], true]);
  pass(battle, 100);
  expect(own.skill.IsRunSkill()).toBe(false);
});

test('a projectile strikes when it arrives, and is gone with who is interrupted', () => {
  const { battle } = duel(904);
  pass(battle, 950);
  expect(struck(battle)).toEqual([]);
  pass(battle, 100);
  expect(struck(battle)).toEqual([1]);

  const { battle: other, own, target } = duel(904);
  pass(other, 300);
  own.buff.addBuff(target, 910);
  pass(other, 900);
  expect(struck(other)).toEqual([]);
});
