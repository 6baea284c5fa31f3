/*
 * Tries suits from two sides: what their skills do in a battle played to its end, and which steps
 * a set of pieces makes active. The first steps through a fight and keeps the highest values met
 * on the way; the second needs item numbers only.
 */
import { beforeAll, expect, test } from 'vitest';
import { Attr } from '../../src/battle/sim/attributes';
import { suitBonuses } from '../../src/hero/equip/god/suits';
import { begin, setupOf } from '../battle/fight';
import { ready } from '../battle/ready';

beforeAll(ready);

const RISING_ATTACK = 9018, HEALING = 9028, AFTER_CONTROL = 9038;

/** A long battle of one hero who has that skill; answers what was seen of it. */
function seen(no: number, skill: number) {
  const fighter = { no, pos: 1, grade: 60, rare: 8 };
  const setup = setupOf({ fighters: [fighter] }, { fighters: [{ ...fighter, no: 1004, pos: 1, grade: 80 }] }, 3);
  const battle = begin({ ...setup, heroes: setup.heroes.map((hero) => ({ ...hero, ExtraPassSkills: skill ? [skill] : [] })) });
  const hero = battle.entityMgr.getOneSide(false)[0]!;
  // With Infinity as the health before, the first step gives minus infinity and cannot pass for
  // healing.
  let [most, healed, last] = [0, 0, Infinity];
  while (!battle.isEnd) {
    battle.step();
    const { _curHp: hp } = hero.info._com;
    most = Math.max(most, hero.buff.getBuffNumByID(skill));
    // This is the largest rise within one step, less any damage taken in it.
    healed = Math.max(healed, hp - last);
    last = hp;
  }
  return { most, healed: healed / hero.info.getAttribute(Attr.MaxHp) };
}

test('the skills of suits do in battle what they say', () => {
  expect(seen(1001, RISING_ATTACK).most).toBe(5);
  expect(seen(1006, AFTER_CONTROL).most).toBe(1);
  // A blow comes with it.
  expect([seen(1001, 0).healed, seen(1001, HEALING).healed > 0.1]).toEqual([0, true]);
});

test('of a mixed suit each number of pieces counts at the rarity that so many have reached', () => {
  const [HIGH_RING, PENDANT, MASK, BRACELET, HIGH_MASK] = [90011, 90002, 90003, 90004, 90013];
  const active = (...nos: number[]) =>
    suitBonuses(nos.map((ItemNo) => ({ ItemNo }))).flatMap(({ isActive, suitNum, rare }) => (isActive ? [[suitNum, rare]] : []));
  expect(active(HIGH_RING)).toEqual([]);
  expect(active(HIGH_RING, PENDANT)).toEqual([[2, 6]]);
  // Two pieces reach rarity 8, so the pair counts at 8, while all four together reach only 6.
  expect(active(PENDANT, HIGH_RING, BRACELET, HIGH_MASK)).toEqual([[2, 8], [4, 6]]);
  // The last piece does not make the four complete, so just the pair counts.
  expect(active(HIGH_RING, PENDANT, MASK, 90104)).toEqual([[2, 6]]);
});
