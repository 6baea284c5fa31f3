/*
 * Runs short simulated battles and checks what six exclusive items change in them. Each case gives
 * three expected values and a function that fights at a grade and reads one figure from the
 * finished battle.
 */
import { beforeEach, expect, test } from 'vitest';
import { Fx } from '../../../battle/sim/buff/fxTypes';
import { genAllSkill } from '../../../battle/sim/data/skills';
import { field, fillTables, pass } from '../../../battle/sim/field';

beforeEach(() => fillTables());

/**
 * Without skills of its own a fighter only stands there, so what is measured comes from the hero.
 */
const idle = { ackMode: [], Ack: 1000, MaxHp: 1e6, Def: 0, camp: 9 };

/** A hero with his item at a grade casts some skills beside two friends; the first one is wounded. */
function fight(heroId: number, grade: number, skills: number[], more = {}, ms = 6000, seed = 7) {
  // The grade enters the fight only through these passive skills.
  const { passiveSkill } = genAllSkill(heroId, grade, undefined, 0, 6);
  const own = { ...idle, heroId, model: `${heroId}`, Hit: 1e6, ackMode: skills, skillList: skills, passiveSkill, ...more };
  const battle = field({ a: [own, { ...idle, curHP: 1e5 }, idle], b: [idle, idle], seed });
  // The battle is advanced by this many milliseconds before anything is read.
  pass(battle, ms);
  const one = (id: string) => battle.entityMgr.getEntityByObjID(id)!;
  // Side a holds ids 1 to 3 and side b 4 and 5, so this adds up the damage that both enemies took.
  return { one, hurt: ['4', '5'].reduce((sum, id) => sum + (battle.stat.get(id)?.BeHit ?? 0), 0) };
}

/**
 * Spread last into the hero, this gives him the rage to cast at once.
 */
const star = { rageSkillId: [100603], curRage: 1000 };

test.each([
  ['each layer of sword intent adds attack', [0, 150, 600], (grade: number) =>
    fight(1001, grade, [100101]).one('1').info.getBuffData(Fx.ATTACK)],
  ['the wave heals the weakest friend', [1e5, 1.8e5, 4.2e5], (grade: number) =>
    fight(1002, grade, [100202]).one('2').info._com._curHp],
  ['who burns is hurt more', [0, 5, 20], (grade: number) =>
    fight(1003, grade, [100301], {}, 30_000).one('4').info.getBuffData(Fx.HURT_TAKEN)],
  ['the star falls again by chance', [6450, 6450, 19_000], (grade: number) => fight(1006, grade, [], star, 8000, 6).hurt],
  ['who shares damage takes less of it', [1, 0.94, 0.76], (grade: number) => fight(1010, grade, [101002]).one('1').info._buffAllDrr],
  ['each song gives rage to all', [0, 40, 160], (grade: number) => fight(1012, grade, [101202]).one('3').info._com._curRage],
])('%s: without the item, with it, at its last level', (_, seen, look) => {
  // Grade -1 stands for no item, 0 for a freshly activated one, and 30 for the last level.
  expect([-1, 0, 30].map(look)).toEqual(seen);
});
