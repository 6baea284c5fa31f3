/*
 * Plays short simulated battles and checks what the passive skill of each holy weapon does.
 * `fight` sets one hero against three idle enemies, lets the given milliseconds pass and returns
 * the damage each enemy took, with a way to ask for buffs.
 */
import { beforeEach, expect, test } from 'vitest';
import { field, fillTables, pass } from '../../battle/sim/field';

// Each test starts with freshly filled tables, which the simulation reads.
beforeEach(() => fillTables());

/**
 * An empty `ackMode` gives them no attack to use, and a million life keeps them standing through
 * the damage that is measured.
 */
const idle = { ackMode: [], Ack: 1000, MaxHp: 1e6, Def: 0, camp: 9 };

/** One with the skill of a holy weapon against three who only bear it. */
function fight(skill: number, ms: number, more = {}) {
  // Skill 0 means no passive at all, which serves as the baseline for a comparison. `more` is
  // spread last, so it can override what stands before it.
  const own = { ...idle, heroId: 1001, model: '1001', Hit: 1e6, passiveSkill: skill ? [skill] : [], ...more };
  const battle = field({ a: [own], b: [idle, idle, idle] });
  pass(battle, ms);
  // The hero has the id 1 and the enemies 2 to 4. One who was never hit may have no entry and
  // counts as 0.
  const hurt = ['2', '3', '4'].map((id) => battle.stat.get(id)?.BeHit ?? 0);
  return { hurt, buff: (id: string, no: number) => battle.entityMgr.getEntityByObjID(id)!.buff.isExistBuffById(no) };
}

test('龙吟: all enemies share a wave at the start', () => {
  expect(fight(9214, 500).hurt).toEqual([200, 200, 200]);
});

test('镇岳: a shield from the start on', () => {
  expect(fight(9234, 500).buff('1', 21)).toBe(true);
});

test('焚羽: who is struck by a rage skill burns, by another one not', () => {
  // Both fights start with 1000 rage and differ only in `rageSkillId`, so a difference in burning
  // comes from the rage skill.
  const burns = (rageSkillId: number[]) => {
    const { buff } = fight(9228, 6000, { ackMode: [100101], skillList: [100101], rageSkillId, curRage: 1000 });
    return ['2', '3', '4'].some((id) => buff(id, 9228));
  };
  expect([burns([100103]), burns([])]).toEqual([true, false]);
});

test('裁云: some critical hits bring another arrow', () => {
  const strike = { ackMode: [100101], skillList: [100101], Crit: 1e6 };
  const sum = (skill: number) => fight(skill, 20_000, strike).hurt.reduce((all, one) => all + one);
  // The extra arrow comes only now and then, so the test compares two totals over 20 seconds and
  // expects no exact number.
  expect(sum(9248)).toBeGreaterThan(sum(0));
});
