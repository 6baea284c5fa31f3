/*
 * Checks whom the target lists pick, on a small battle whose fighters stand at fixed places. The
 * setup builds a new battle before each test, and the tests ask through one helper, which chooses
 * as fighter 1 and gives back ids. The closing test looks at memory instead of at a choice.
 */
import { setTimeout } from 'node:timers/promises';
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { beforeEach, expect, test } from 'vitest';
import type { Battle } from '../Battle';
import { field, fillTables } from '../field';
import { skillRows } from '../rows/SkillRow';

let battle: Battle;

/** A skill that reaches a rectangle ahead. */
const REACH = {
  ShowConf: 'slash', DamageType: 1, ReleaseScope: -1, SkillTarget: [5], AiTarget: [4], ModType: 3, ModScope: [350, 200],
};

/** Side A 1 to 3 at the positions 1, 3, 4; side B 4 to 7 at 1 to 4. */
const PLACES = [[250, 650], [130, 570], [90, 740], [470, 650], [470, 830], [590, 570], [630, 740]] as const;

beforeEach(() => {
  fillTables({ HeroSkillData: { 90: REACH } });
  battle = field({
    a: [{ power: 30 }, { posId: 3, power: 10, Ack: 2000 }, { posId: 4, power: 30, career: 1 }],
    b: [{ career: 3, curHP: 5000 }, { career: 1 }, { curRage: 900, camp: 5 }, { career: 3, curHP: 10 }],
  });
  // Ids start again from 1 in each field(), side A before side B, so index 0 is fighter 1 and
  // index 3 is the first of side B.
  PLACES.forEach(([x, y], i) => {
    const one = battle.entityMgr.getEntityByObjID(i + 1)!;
    one._x = x;
    one._ry = y;
  });
});

function choose(list: number[], skill = 0, skillType = 0) {
  const { entityMgr } = battle, caster = entityMgr.getEntityByObjID(1)!;
  return entityMgr.targets.byType(caster, list, skill ? skillRows.get(skill) : null, skillType)
    .map(({ info }) => Number(info._objectId));
}

// Doubled heights decide the third row: 5 is 220² + 360² = 178000 away and 7 is 380² + 180² =
// 176800, while with plain heights 7 would be the farther one.
test.each([
  ['the nearest enemy', [2, 0], [4]],
  ['the nearest friend', [2, 1], [2]],
  ['the farthest enemy, heights count double', [14], [5]],
  ['himself', [7], [1]],
  ['the weakest two by hit points', [10, 1, 2, 2], [7, 4]],
  ['the strongest attacker of his side', [6, 2, 1, 1], [2]],
  ['the most rage', [38, 2, 2, 1], [6]],
  ['all of his side by power, equal ones by position', [41, 2, 1], [1, 3, 2]],
  ['the others of his side', [27], [2, 3]],
  ['a career of side B', [20, 3, 2], [4, 7]],
  ['a camp of side B', [19, 5, 2], [6]],
  ['who stands opposite', [33, 7], [4]],
  ['nobody: an unknown type', [32], []],
  ['nobody: a count of 0', [41, 2, 1, 0], []],
])('%s', (_, list, found) => {
  expect(choose(list)).toEqual(found);
});

test('random choices take each once and draw from their own stream', () => {
  const { random } = battle, before = random.state;
  expect(choose([12, 99]).sort()).toEqual([4, 5, 6, 7]);
  expect(choose([1, 0, 1, 99]).sort()).toEqual([4, 5]);
  // Fighters 4 and 7 have career 3; the third place is drawn from 5 and 6, so it is cut off before
  // comparing.
  expect(choose([36, 3, 3]).slice(0, 2)).toEqual([4, 7]);
  expect(random.state).toBe(before);
  choose([28, 1, 3, 0]);
  expect(random.state).not.toBe(before);
});

test('a skill reaches those in its area, and the spared only when nobody else is there', () => {
  // The rectangle spans x 250 to 600 and y 550 to 750, which leaves out 5 at y 830 and 7 at x 630.
  expect(choose([5], 90)).toEqual([4, 6]);
  battle.entityMgr.getEntityByObjID(4)!.info._isSelect4Skill = false;
  expect([choose([2, 0], 90), choose([2, 0])]).toEqual([[6], [4]]);
  for (const one of battle.entityMgr.getOneSide(true)) one.info._isSelect4Skill = false;
  expect(choose([2, 0], 90)).toEqual([4]);
});

test('the last choice does not keep its battle', async () => {
  choose([2, 0]);
  const over = new WeakRef(battle);
  battle = field({});
  setFlagsFromString('--expose-gc');
  // A new WeakRef holds its target until the running job ends, so the collection has to wait for a
  // later one.
  await setTimeout();
  runInNewContext('gc')();
  expect(over.deref()).toBeUndefined();
});
