import { beforeEach, expect, test } from 'vitest';
import { Float } from '../BattlePort';
import { State } from '../component/StateMachineComponent';
import type { BaseEntity } from '../entity/BaseEntity';
import { field, type Field, fillTables } from '../field';
import { Control, Trigger } from '../passive/triggers';
import { skillRows } from '../rows/SkillRow';
import { dealHitPoint } from './hitPoint';

const plain = {
  ShowConf: 'hit900', DamageType: 1, SelfFx: '1,100', SkillTarget: [12, 9], AiTarget: [4], ReleaseScope: -1,
};
const skills = {
  900: plain,
  901: { ...plain, SpecialFx: '2,5000,50' },
  902: { ...plain, SelfFx: '1,100|3,10|7,50|8,20', RageBehit: 100 },
  903: { ...plain, SelfFx: '11,300' },
  904: { ...plain, RageBehit: 100 },
};
const show = { name: 'singleattack', fly: { width: 100, height: 200, time: 500 }, back: { width: 60, time: 300 } };
const factors = [1, 6, 7, 8, 9, 10, 11].map((row) => [row, { factor: 0 }]);

beforeEach(() => {
  fillTables({
    HeroSkillData: skills, SkillShow: { hit900: show }, FactorData: Object.fromEntries(factors),
    SkillHitEff: { 902: { HitEff1: [[2, 100]] }, 904: { HitEff1: [[4], [2, 100], [7, 12, 9]] } },
  });
});

/**
 * A battle in which only the test acts: the first of side A strikes, 1000 each time. All draws are 0.5, so what is
 * likelier than that happens.
 */
function fight({ a = [{}], b = [{}], ...more }: Field = {}) {
  const idle = { ackMode: [], Def: 0, MaxHp: 100000 }, log: string[] = [];
  const all = (side: typeof a) => side.map((one) => ({ ...idle, ...one }));
  const battle = field({ ...more, a: all(a), b: all(b) });
  const find = (id: number) => battle.entityMgr.getEntityByObjID(id)!, caster = find(1);
  battle.random.next = () => {
    log.push('draw');
    return 0.5;
  };
  return {
    battle, log, find, caster,
    lost: (id: number) => 100000 - find(id).info._com._curHp,
    strike(events: readonly (readonly number[])[] = [[2, 100]], targets = [2], skillId = 900, type = 1) {
      const { data } = caster.skill, conf = data.setConf(skillRows.get(skillId)!, type);
      data.beHitEntitys = targets.map(find);
      dealHitPoint(caster.skill, conf, events);
    },
  };
}

/** Writes down what they raise, with the changes of hit points as "hp". */
function listen(log: string[], ...entities: BaseEntity[]) {
  for (const one of entities) {
    one.triggerPassive = ((type: number) => {
      const { _objectId: id } = one.info;
      if (type === Trigger.HP) log.push(`${id}:hp`);
      else if (type !== Trigger.HP_STEP && type !== Trigger.ENEMY_HP) log.push(`${id}:${type}`);
    }) as typeof one.triggerPassive;
  }
}

const perOne = (id: number, value: number) => ({ v2: new Map([[`${id}`, value]]) });

test('draws and events come target by target, splashes land at once, the hits themselves at the end', () => {
  const { battle, log, find, caster, strike } = fight({ b: [{}, {}, {}] });
  battle.passiveCount[Trigger.LANDED] = 1;
  listen(log, caster, find(2), find(3));
  find(4).info._isDied = true;
  strike([[2, 100]], [4, 2, 3], 901);
  expect(log.filter((line) => !/^[23]:25$/.test(line)).join(' ')).toBe([
    '1:5',
    'draw 2:6 2:21 draw 1:25 draw draw draw 3:hp',
    'draw 3:6 3:21 draw 1:25 draw draw draw 2:hp',
    '1:31 2:hp 3:hp',
  ].join(' '));
  log.length = 0;
  strike([[2, 100]], [2], 901);
  expect(log).not.toContain('1:25');
});

type Fight = ReturnType<typeof fight>;
const CRIT = { a: [{ Crit: 9000 }] }, PARRY = { b: [{ Parry: 9000 }] };

test.each<[string, Field, number, (fight: Fight) => void]>([
  ['alone', {}, 1000, () => {}],
  ['against a parry is halved and rounded up', { ...PARRY, a: [{ Ack: 1001 }] }, 501, () => {}],
  ['critically, against a parry', { ...CRIT, ...PARRY }, 750, () => {}],
  ['critically, with more from passives', CRIT, 1700, ({ caster: { info } }) => {
    info.setPassiveVar(59, perOne(2, 2000));
    info.setPassiveVar(48, { v0: 50 }); // for rage skills only
  }],
  ['with the percentages of buffs and passives of both', {}, 1500, ({ caster: { info }, find }) => {
    for (const n of [1, 19, 42]) info.setPassiveVar(n, perOne(2, 10));
    info.setPassiveVar(66, { v0: 10 });
    info.setPassiveVar(76, { v1: [900, 10] });
    info.changeBuffData(43, 10);
    find(2).info.changeBuffData(27, 10);
    find(2).info.setPassiveVar(1, perOne(2, -30));
    find(2).info._fxBuffHurt = 10;
  }],
  ['with amounts, some of them capped', {}, 3077, ({ caster: { info } }) => {
    const entries = [[1, 10, 1, 50, 1], [2, 1, 1, 0, 1], [3, 1, 1, 0, 2], [4, 77, 1, 0, 1]];
    info.setPassiveVar(14, { v4: new Map([['2', entries]]) });
    info.setPassiveVar(71, { v1: [1, 500] });
  }],
  ['that is worth nothing still takes a point', { a: [{ Ack: 0 }] }, 1, () => {}],
])('a hit %s', (_, more, damage, prepare) => {
  const all = fight(more);
  prepare(all);
  all.strike();
  expect(all.lost(2)).toBe(damage);
});

test('a percentage for all is shared by the targets', () => {
  const { strike, lost } = fight({ b: [{}, {}, {}] });
  strike([[2, 100]], [2, 3, 4], 903);
  expect([lost(2), lost(3), lost(4)]).toEqual([1000, 1000, 1000]);
});

test('who dodges gains the rage of the hit, monsters many times of it, and is not knocked back', () => {
  const { find, strike, lost } = fight({ b: [{}, {}], rageMulti: 2 });
  find(2).info._dodgeRate = 9000;
  // New targets come first, then damage, whatever the order of the table.
  strike(skillRows.get(904)!.hits[1], [], 904);
  expect([lost(2), lost(3)]).toEqual([0, 1000]);
  expect([find(2), find(3)].map(({ info }) => info._com._curRage)).toEqual([200, 200]);
  expect([find(2), find(3)].map(({ state }) => state!.current)).toEqual([State.STAND, State.BACK]);
});

test('a part goes on to who is linked, and a part of all to who is named', () => {
  const { find, caster, strike, lost } = fight({ b: [{}, {}, {}, {}] });
  find(2).info.setPassiveVar(2, { v3: new Map([['3', [50, 0]], ['4', [50, 20]], ['5', [20, 0]]]) });
  find(4).info.changeBuffData(65, 25);
  find(5).info.changeBuffData(65, 20);
  caster.info.setPassiveVar(23, { v2: new Map([['2', 10], ['5', 30], ['99', 50]]) });
  strike();
  expect([lost(2), lost(3), lost(4), lost(5)]).toEqual([1100, 500, 100, 300]);
  strike();
  expect([lost(2), lost(3), lost(4), lost(5)]).toEqual([2100, 500, 100, 300]);
});

test('a kill strengthens and heals, and stolen life comes after all hits', () => {
  const { caster, find, strike } = fight({ b: [{ Ack: 400, MaxHp: 500 }, {}] });
  caster.info._com._curHp = 1000;
  strike([[2, 100]], [2, 3], 902);
  expect(find(2).info._com._curRage).toBe(0);
  expect(caster.info._killATK).toBe(200);
  // 20 percent of 100000 for the kill, 10 percent of both hits.
  expect(caster.info._com._curHp).toBe(1000 + 20000 + 200);
  expect(caster.info._com._curRage).toBe(200);
});

test('knocks lead away from the caster and are told once a cast; a boss stands firm', () => {
  const { battle, caster, find, strike, log } = fight({ b: [{}, { isBoss: true }, {}] }), floats: number[] = [];
  battle.floats.floatFontMsg = (kind) => floats.push(kind);
  const told: unknown[] = [];
  caster.triggerPassive = ((type: number, facts: { action: number }) => {
    if (type === Trigger.CONTROL) told.push(facts.action);
  }) as typeof caster.triggerPassive;
  caster._x = 300;
  find(2)._x = 400;
  find(4)._x = 200;
  strike([[3, 0]], [2, 3, 4]);
  expect([2, 3, 4].map((id) => find(id).state!.current)).toEqual([State.FLY, State.STAND, State.FLY]);
  expect([find(2), find(4)].map(({ state }) => [state!.args[4], state!.args[7]])).toEqual([[500, 1], [100, 0]]);
  expect([floats, told]).toEqual([[Float.IMMUNE], [Control.FLY, Control.FLY]]);
  strike([[3, 0]], [2]);
  expect([told, log]).toEqual([[Control.FLY, Control.FLY], []]);
});
