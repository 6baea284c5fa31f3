/*
 * Checks the destiny skills in the battle simulation, without any window. One fighter with given
 * passive skills strikes an idle one for some time; fight returns the damage done and a way to ask
 * for the striker's buffs.
 */
import { beforeEach, expect, test } from 'vitest';
import { field, fillTables, pass } from '../../battle/sim/field';
import { Conf } from '../../framework/config/Conf';

beforeEach(() => fillTables());

const idle = { ackMode: [], Ack: 1000, MaxHp: 1e6, Def: 0, camp: 9 };
/**
 * The striker is the idle one with a skill to use, and with hit and crit set very high.
 */
const strike = { ...idle, ackMode: [100101], skillList: [100101], heroId: 1001, model: '1001', Hit: 1e6, Crit: 1e6 };

/** One with these skills strikes another one: the damage of some time, and what the first one has on him. */
function fight(skills: number[], ms = 20_000) {
  const battle = field({ a: [{ ...strike, passiveSkill: skills }], b: [idle] });
  pass(battle, ms);
  const { buff } = battle.entityMgr.getEntityByObjID('1')!;
  return { hurt: battle.stat.get('2')?.BeHit ?? 0, has: (no: number) => buff.isExistBuffById(no) };
}

const passives = (skill: number) => Object.values(Conf.DestinySkillLv[skill]!).map(({ PassiveNo }) => PassiveNo);

test('a higher grade makes each skill stronger', () => {
  for (const skill of [9090101, 9090102, 9090103]) {
    const hurt = [fight([]).hurt, ...passives(skill).map((no) => fight([no]).hurt)];
    // The damage without the skill comes first, then that of each grade. Being equal to its own
    // sorted set means it rises strictly: a grade that adds nothing would drop out of the set.
    expect(hurt, `${skill}`).toEqual([...new Set(hurt)].sort((a, b) => a - b));
  }
  // These two are not measured by damage; their buff has to be on the striker after half a second.
  for (const no of [9090104, 9090105].flatMap(passives)) expect(fight([no], 500).has(no)).toBe(true);
});

test('four values of the highest grade: a shield from the start on', () => {
  expect([fight([9090106], 500).has(21), fight([], 500).has(21)]).toEqual([true, false]);
});
