/*
 * Checks when passives come, how often, and what holds them back. `fight` turns rows into passives
 * with ids from 900 on, gives them to the first fighter of side A and notes in `fired` what the
 * battle reports through its port. The tests raise events directly or change hit points, rage and
 * buffs, and then count or read those notes. Later tests add what lies between an event and its
 * effect: groups, conditions, cooldowns, timers, rolls, limits and revival.
 */
import { expect, test } from 'vitest';
import type { PassiveFxData } from '../../../../build/types/tables';
import { silent } from '../BattlePort';
import { type BaseEntity, Hurt } from '../entity/BaseEntity';
import { type Field, field, fillTables, pass } from '../field';
import { Control, Trigger } from './triggers';

const buff = (more: object = {}) => ({ Type: 2, Fx: '0', EndPoint: '5', IsAdd: 1, ...more });

/**
 * A battle in which only the test acts. The first of side A has these passives, from 900 on, on himself; `fired` counts
 * how often one came. Ids: 1 and 2 on side A, 3 and 4 on side B.
 */
function fight(rows: readonly Partial<PassiveFxData>[], { a = [{}, {}], b = [{}, {}], ...more }: Field = {}) {
  // Row `i` has the id 900 + `i` as effect and as passive skill, so the last digit of a note names
  // its row as long as there are at most ten.
  const ids = rows.map((_, i) => 900 + i), fired: string[] = [];
  // With `Fx` '0' as the default a row can do without an effect. Its coming is noted all the same,
  // because `run` reports to the port whatever the effect did.
  fillTables({
    PassiveFxData: Object.fromEntries(rows.map((row, i) => [900 + i, { Fx: '0', ...row }])),
    PassiveSkillData: Object.fromEntries(ids.map((id) => [id, { Target: [7], Fx: [id] }])),
    BuffData: {
      900: buff({ Kind: 90, SubKind: 5 }), 901: buff({ Kind: 91, SubKind: 10001 }), 902: buff({ IsCrtl: 1 }),
    },
  });
  const onTriggerPassive = ({ info }: BaseEntity, id: number) => fired.push(`${info._objectId}:${id}`);
  const port = { ...silent, onTriggerPassive };
  const idle = { ackMode: [], passiveSkill: ids };
  // The order of the spreads decides: the port made here wins over one in `more`, and what a test
  // says of a fighter wins over the defaults. That is how a test gives passives to the second
  // fighter too.
  const battle = field({
    ...more, port, a: a.map((one, i) => ({ ...idle, ...(i ? { passiveSkill: [] } : {}), ...one })),
    b: b.map((one) => ({ ...idle, passiveSkill: [], ...one })),
  });
  const find = (id: number) => battle.entityMgr.getEntityByObjID(id)!;
  // The names fit two against two. With one on each side, id 2 is the enemy and `enemy` is
  // undefined, which the `!` in `find` hides from the compiler.
  return { battle, fired, owner: find(1), ally: find(2), enemy: find(3), find };
}

type Fight = ReturnType<typeof fight>;

/**
 * Sets the hit points to a percentage, downwards as well: from 40 to 30 it is a change of -1000.
 * It counts on a maximum of 10000.
 */
const heal = (one: BaseEntity, percent: number) => one.onHPChange(percent * 100 - one.info._com._curHp);
/**
 * Raises just the event; no skill runs and nobody is hurt.
 */
const cast = (one: BaseEntity, skillType: number, targets: readonly BaseEntity[] = []) => {
  one.triggerPassive(Trigger.CAST, { skillType, targets, ackType: 1 });
};
const kill = (one: BaseEntity, target: BaseEntity, skillType: number, isSkillHit = true) => {
  one.triggerPassive(Trigger.KILL, { skillType, target, isSkillHit });
};

/** How often a passive comes: event, `Condition`, what happens, times. */
const events: [string, number, number[] | undefined, (f: Fight) => void, number][] = [
  ['a friend falls', 1, [0], ({ ally }) => ally.triggerPassive(Trigger.DIE), 1],
  ['an enemy falls, but a friend is waited for', 1, [0], ({ enemy }) => enemy.triggerPassive(Trigger.DIE), 0],
  ['without a condition it never comes', 1, undefined, ({ ally }) => ally.triggerPassive(Trigger.DIE), 0],
  ['he is hit critically', 6, [0, 0, 0, 0, 1], ({ owner, enemy }) => {
    for (const isCrit of [true, false]) {
      owner.triggerPassive(Trigger.ATTACKED, { skillType: 1, targets: [enemy], ackType: 0, isCrit });
    }
  }, 1],
  ['he falls below 50 %, rises and falls again', 7, [50], ({ owner }) => {
    // 40 counts, 30 does not because he is below already, 70 makes him ready again, and 45 counts.
    for (const percent of [60, 40, 30, 70, 45]) heal(owner, percent);
  }, 2],
  ['he rises to 80 %', 7, [80, 2], ({ owner }) => {
    // 90 and 95 together count once, as he stays above 80 between them; after the drop to 60, the
    // 85 counts again.
    for (const percent of [90, 95, 60, 85]) heal(owner, percent);
  }, 2],
  ['all but his normal attacks', 9, [4], ({ owner, ally }) => {
    for (const type of [1, 2, 3]) cast(owner, type);
    cast(ally, 2);
  }, 2],
  ['casts of his side', 9, [0, 0, 0, 0, 0, 2], ({ owner, ally, enemy }) => {
    for (const one of [owner, ally, enemy]) cast(one, 2);
  }, 2],
  ['casts on two, one of whom has a buff', 9, [0, 90, 0, 0, 0, 0, 2], ({ owner, ally, enemy }) => {
    // The first cast finds no buff, the second has one target instead of two, and the third meets
    // both demands.
    cast(owner, 1, [ally, enemy]);
    enemy.buff.addBuff(owner, 900);
    cast(owner, 1, [enemy]);
    cast(owner, 1, [ally, enemy]);
  }, 1],
  ['he has no hit points left', 11, undefined, ({ owner, ally }) => {
    ally.onHPChange(-1e6);
    owner.onHPChange(-1e6);
  }, 1],
  ['an enemy falls to 30 %, not again until all are above it', 13, [30, 2], ({ enemy, find }) => {
    // 20 counts and 10 does not. Once both enemies are above 30, the other one counts by reaching
    // exactly 30.
    heal(enemy, 20);
    heal(enemy, 10);
    heal(enemy, 90);
    heal(enemy, 80);
    heal(find(4), 30);
  }, 2],
  ['he loses a buff of a kind', 14, [1, 90], ({ owner, ally }) => {
    // Of the four buffs lost, one is both his own and of kind 90.
    for (const one of [owner, ally]) {
      for (const id of [900, 901]) one.buff.addBuff(one, id);
      for (const id of [900, 901]) one.buff.removeBuffByID(id);
    }
  }, 1],
  ['he kills with a small skill', 15, [2], ({ owner, enemy }) => {
    for (const type of [1, 2, 3]) kill(owner, enemy, type);
    kill(owner, enemy, 2, false);
  }, 1],
  ['he gets a third stack', 16, [3, 900], ({ owner, ally }) => {
    for (const one of [ally, ally, ally, owner, owner, owner]) one.buff.addBuff(ally, 900);
  }, 1],
  ['an enemy is controlled', 17, [3, 0, 0, 4], ({ owner, enemy }) => {
    for (const id of [900, 902]) for (const one of [owner, enemy]) one.buff.addBuff(owner, id);
  }, 1],
  ['every third time he is aimed at by a small skill', 21, [2, 3], ({ owner }) => {
    // Six of the eight are of type 2; the third and the sixth of them count.
    for (const skillType of [2, 1, 2, 1, 2, 2, 2, 2]) owner.triggerPassive(Trigger.TARGETED, { skillType });
  }, 2],
  ['his rage passes 500 upwards', 36, [1, 500], ({ owner }) => {
    // The rage runs 400, 600, 400, 450, 550 and so passes 500 upwards twice.
    for (const rage of [400, 200, -200, 50, 100]) owner.onRageChange(rage);
  }, 2],
  ['he has lost 300 rage in all', 39, [300], ({ owner }) => {
    // The gain is ignored. The losses add up to 200, 300 and 500; the next step would be 600.
    for (const rage of [1000, -200, -100, -200]) owner.onRageChange(rage);
  }, 1],
  ['he throws an enemy up', 40, [1, 1, 0, 0, 0, 0, 0, 1], ({ owner, ally, enemy }) => {
    for (const one of [owner, ally]) {
      one.triggerPassive(Trigger.CONTROL, { target: enemy, action: Control.FLY });
      one.triggerPassive(Trigger.CONTROL, { target: enemy, action: Control.BACK });
    }
  }, 1],
  ['a friend is controlled', 40, [0, 0, 0, 0, 1, 1, 0, 0], ({ owner, ally, enemy }) => {
    for (const target of [owner, ally]) enemy.triggerPassive(Trigger.CONTROL, { target, action: Control.BUFF });
  }, 1],
];

// An undefined `Condition` is left out of the row rather than stored as undefined.
test.each(events)('%s', (_name, TriggerType, Condition, happen, times) => {
  const fighting = fight([{ TriggerType, ...(Condition && { Condition }) }]);
  happen(fighting);
  expect(fighting.fired).toHaveLength(times);
});

test('hit points lost in one blow count for each step', () => {
  const { owner } = fight([{ TriggerType: 8, Condition: [-10], Fx: '5,1' }]);
  const after = [75, 71, 69, 95, 84].map((percent) => {
    heal(owner, percent);
    return owner.info._com._curRage;
  });
  // The blow from 100 to 75 gives two at once, 71 none, 69 the third; the rise to 95 gives nothing
  // and the fall to 84 the fourth.
  expect(after).toEqual([2, 2, 3, 3, 4]);
});

test('some come once at an event, whoever has them; of a group only one', () => {
  const both = { a: [{}, { passiveSkill: [900, 901, 902] }] };
  const rows = [{ Condition: [2] }, { Condition: [2], Group: 5 }, { Condition: [2], Group: 5 }];
  const { owner, fired } = fight(rows.map((row) => ({ TriggerType: 17, ...row })), both);
  // Six passives hear this one event. Row 900 comes once and the two rows of group 5 once between
  // them, which makes 2; the next buff is a new event.
  owner.buff.addBuff(owner, 900);
  expect(fired).toHaveLength(2);
  owner.buff.addBuff(owner, 900);
  expect(fired).toHaveLength(4);
});

test.each([
  ['1,900|901', true], ['1,901', false], ['2,90', true], ['3,2', true], ['3,1', false], ['4,50,1', false],
  ['4,50,2', true], ['5,40,1', true], ['6,2,900', true], ['6,3,900', false], ['7,1', true], ['8,1', true],
  ['8,4', false], ['9,100', true], ['10,1', false], ['10,0', true], ['11,3|1', true], ['11,2', false], ['13', false],
  ['14,0', true], ['15,1', false], ['15,2', true], ['16', false], ['17', true], ['18,0', false], ['19,900,3', true],
  ['19,900', false], ['20', false], ['3,2&7,2', false], ['3,2&7,1', true],
])('condition %s on its owner: %s', (SelfCondition, holds) => {
  const own = { career: 2, camp: 1, Shield: 100, curHP: 4000, curRage: 500 };
  const { owner, fired } = fight([{ TriggerType: 35, SelfCondition }], { a: [own, { Ack: 2000 }] });
  // Two stacks, so '6,2,900' holds and '6,3,900' does not. Parts joined by & must hold together:
  // '3,2&7,1' does, '3,2&7,2' does not.
  for (let i = 0; i < 2; i++) owner.buff.addBuff(owner, 900);
  owner.triggerPassive(Trigger.PARRY);
  expect(fired.length > 0).toBe(holds);
});

test('with a cooldown of 5 s a passive comes at most every 5 s, and a window is shared by its suit', () => {
  const shared = { TriggerType: 35, SelfCondition: '12,4000,2', Suit: 7 };
  const { owner, fired, battle } = fight([{ TriggerType: 35, Interval: 5000 }, shared, shared]), seen: string[] = [];
  for (let second = 0; second < 11; second++) {
    owner.triggerPassive(Trigger.PARRY);
    // Emptying `fired` each time keeps the seconds apart; the entry tells which rows came in that
    // second.
    seen.push(fired.splice(0).map((one) => one.slice(-1)).join(''));
    pass(battle, 1000);
  }
  // Row 0 returns at 5 and 10 s. Rows 1 and 2 use up the two places of their common window at
  // once, and it opens again at 4 and 8 s.
  expect(seen).toEqual(['012', '', '', '', '12', '0', '', '', '12', '', '0']);
});

test('a timer has its own first delay, which lasts until it has come once', () => {
  const { fired, battle, owner } = fight([{ TriggerType: 2, Condition: [1000, 300] }]);
  const times: number[] = [];
  for (let ms = 0; ms < 3400; ms += 100) {
    // The pause lasts from 400 to 700. The second coming, due at 300 + 1000, therefore moves by
    // 300 to 1600, and the third follows at 2600.
    if (ms === 400) owner.pause();
    pass(battle, 100);
    if (ms === 600) owner.resume();
    if (fired.splice(0).length) times.push(ms + 100);
  }
  expect(times).toEqual([300, 1600, 2600]);
});

test('the roll is made whether or not there is a rate, but only where the conditions on the owner hold', () => {
  const draws = [{ Rate: 100 }, {}, { SelfCondition: '3,9' }, { Rate: 0 }].map((row) => {
    // The state is read after the battle has been built, so draws made while building do not
    // count.
    const { battle, owner, fired } = fight([{ TriggerType: 35, ...row }]), before = battle.random.state;
    owner.triggerPassive(Trigger.PARRY);
    return [battle.random.state !== before, fired.length];
  });
  expect(draws).toEqual([[true, 1], [true, 1], [false, 0], [true, 0]]);
});

test.each([1, 30])('a passive of event %i that revives once keeps the battle going', (TriggerType) => {
  const once = { TriggerType, Condition: [3], MaxNum: 1, Fx: '70,50' };
  // Id 2 is the only enemy here, hence the new name.
  const { battle, owner, ally: foe } = fight([once], { a: [{}], b: [{}] });
  owner.reduceHP(foe.info, 1e6, Hurt.SKILL);
  pass(battle, 5000);
  expect([owner.info._com._curHp, battle.isFinish, battle.entityMgr.isOneSideAllDie()]).toEqual([5000, false, false]);
  expect(owner.state!.isCanBreak()).toBe(true);
  // The single revival allowed by `MaxNum` is spent, so the same blow now ends the battle.
  owner.reduceHP(foe.info, 1e6, Hurt.SKILL);
  pass(battle, 5000);
  expect([battle.isEnd, battle.result]).toEqual([true, 0]);
});

test('what comes back with a revived fighter takes the place of what he had given before', () => {
  const giver = { passiveSkill: [910] };
  const { battle, owner, ally, fired } = fight([], { a: [{}, giver] });
  fillTables({
    PassiveFxData: { 900: { TriggerType: 35, Fx: '0' } },
    PassiveSkillData: { 910: { Target: [1, 1, 0, 9], Fx: [900], Relive: 1 } },
  });
  // The rows were filled once, before both calls: `addFx` recognises an earlier passive by giver,
  // skill id and the same row object. Were the second one added instead of replacing the first,
  // the note would appear twice.
  for (let i = 0; i < 2; i++) battle.entityMgr.allocPassiveSkll(ally, true);
  owner.triggerPassive(Trigger.PARRY);
  expect(fired).toEqual(['1:910']);
});

test('passives that feed each other come to an end', () => {
  // Who gets the buff gives it to all friends.
  const { owner, fired } = fight([{ TriggerType: 17, Condition: [2, 0, 900], Fx: '25,0,900', Target: [13, 5] }], {
    a: [{}, { passiveSkill: [900] }],
  });
  // Both friends have the passive, so each buff given can raise the next. A chain without an end
  // would not even reach the check below.
  owner.buff.addBuff(owner, 900);
  expect(fired.length).toBeLessThan(2000);
});
